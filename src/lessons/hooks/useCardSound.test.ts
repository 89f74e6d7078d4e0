import { act, renderHook } from '@testing-library/react'
import { setListening } from '@/core/audio/listening'
import type { LessonItem } from '@/core/records/lesson'
import { players } from '@/platform/audio/fake'
import { onSoundMissing } from '@/speech/missingSound'
import { useCardSound } from './useCardSound'

jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))

const card = { screenType: 'letter_pronunciation', korean: '가', voice: 'ga' } as LessonItem
const learner = { end() {} }

test.each([100, 1000])(
  'a recording cut short by the microphone after %s ms can be heard again',
  async (ms) => {
    jest.useFakeTimers()
    const { result, unmount } = renderHook(() => useCardSound(() => 'ga.mp3', jest.fn()))
    const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
    const replay = () => act(async () => result.current.replay(card, 1))

    act(() => result.current.start(card, 1))
    await pass(ms)
    expect(await replay()).toBe(false)
    setListening(learner, true)
    await pass(1000)
    setListening(learner, false)
    expect(await replay()).toBe(true)
    expect(await replay()).toBe(false)
    await pass(1000)
    expect(players.at(-1)?.status.playing).toBe(true)
    unmount()
    jest.useRealTimers()
  },
)

test('each recording counts as heard at its own end, not at that of the one before', async () => {
  jest.useFakeTimers()
  const onOver = jest.fn()
  const { result, unmount } = renderHook(() => useCardSound(() => 'ga.mp3', onOver))
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
  for (const showing of [1, 2]) {
    act(() => result.current.start(card, showing))
    await pass(240)
    expect(onOver).toHaveBeenCalledTimes(showing - 1)
    players.at(-1)!.finish()
    await pass(100)
    expect(onOver).toHaveBeenLastCalledWith(showing)
  }
  unmount()
  jest.useRealTimers()
})

test.each([
  ['refused, as before the first touch in a browser, is not called missing', 'ga.mp3', false],
  ['nowhere to be found is called missing', 'gone.mp3', true],
])('a recording %s', async (_, preloaded, isMissing) => {
  jest.useFakeTimers()
  const tell = jest.fn()
  const stopListening = onSoundMissing(tell)
  const onOver = jest.fn()
  const { result, unmount } = renderHook(() => useCardSound(() => preloaded, onOver))
  const player = players.at(-1)!
  const { replace } = player
  player.replace = (source) => {
    replace(source)
    player.status = { ...player.status, playbackState: source === 'ga.mp3' ? 'ready' : 'error' }
  }
  player.refusals = 9
  act(() => result.current.start({ ...card, voice: 'https://sounds.example/also-gone.mp3' } as LessonItem, 1))
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(onOver).toHaveBeenCalledWith(1)
  expect(tell).toHaveBeenCalledTimes(isMissing ? 1 : 0)
  stopListening()
  unmount()
  jest.useRealTimers()
})

test('a lesson can be left while a recording is on its way', async () => {
  jest.useFakeTimers()
  const { result, unmount } = renderHook(() => useCardSound(() => 'ga.mp3', jest.fn()))
  players.at(-1)!.status.isLoaded = false
  act(() => result.current.start(card, 1))
  await act(() => jest.advanceTimersByTimeAsync(1000))
  unmount()
  await jest.advanceTimersByTimeAsync(1000)
  jest.useRealTimers()
})
