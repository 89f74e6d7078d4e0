import { act, renderHook } from '@testing-library/react'
import { players } from '@/platform/audio/fake'
import { useSpokenLines } from './useSpokenLines'

const mockSpeech: Record<string, () => void> = {}
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
jest.mock('@/speech/chatTtsService', () => ({
  ChatTtsService: {
    fetchTtsAudio: ({ text }: { text: string }) =>
      new Promise((resolve) => {
        mockSpeech[text] = () => resolve(`${text}.mp3`)
      }),
  },
  getCharacterVoiceId() {},
}))

test('the line asked for last is heard, and none once the room is left', async () => {
  const { result, rerender } = renderHook((isSilenced) => useSpokenLines('min_ji', isSilenced, () => {}), {
    initialProps: false,
  })
  const ask = (text: string) => act(async () => void result.current.speak(text))
  const come = async (text: string) => {
    await act(async () => mockSpeech[text]?.())
    const [player] = players
    return player?.status.playing && player.source
  }
  await ask('네')
  await ask('좋아요')
  expect(await come('좋아요')).toEqual({ uri: '좋아요.mp3' })
  expect(await come('네')).toEqual({ uri: '좋아요.mp3' })

  await ask('고마워요')
  rerender(true)
  expect(result.current.loadingText).toBeNull()
  expect(await come('고마워요')).toBe(false)
})
