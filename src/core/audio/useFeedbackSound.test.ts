import { act, renderHook } from '@testing-library/react'
import { players } from '@/platform/audio/fake'
import { useFeedbackSound } from './useFeedbackSound'

jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
beforeEach(() => {
  jest.useFakeTimers()
  players.length = 0
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

function start() {
  const { result, unmount } = renderHook(() => useFeedbackSound())
  const ended: string[] = []
  const play = (isCorrect: boolean, name: string) =>
    void result.current.playFeedbackAndWait(isCorrect).then(() => ended.push(name))
  const [correct, wrong] = players
  if (!correct || !wrong) throw new Error('no players')
  return { ended, play, correct, wrong, unmount }
}

test('a wait ends with its sound, with a newer sound, at a refusal or after two seconds', async () => {
  const { ended, play, correct, wrong } = start()
  play(true, 'heard')
  await pass(300)
  expect(correct.status.playing).toBe(true)
  expect(ended).toEqual([])
  correct.finish()
  await pass(100)
  expect(ended).toEqual(['heard'])

  play(true, 'replaced')
  await pass(50)
  play(false, 'never ends')
  await pass(50)
  expect(ended).toEqual(['heard', 'replaced'])
  expect([correct.status.playing, wrong.status.playing]).toEqual([false, true])
  await pass(1900)
  expect(ended).toHaveLength(2)
  await pass(100)
  expect(ended[2]).toBe('never ends')

  correct.refusals = 1
  play(true, 'refused')
  await pass(1)
  expect(ended[3]).toBe('refused')
})

test('the end of the screen ends the wait and gives the players back', async () => {
  const { ended, play, correct, wrong, unmount } = start()
  play(true, 'left')
  await pass(50)
  unmount()
  await pass(1)
  expect(ended).toEqual(['left'])
  expect([correct.released, wrong.released]).toEqual([true, true])
})
