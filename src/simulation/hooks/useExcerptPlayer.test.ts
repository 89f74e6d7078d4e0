/*
 * Drives the player's hook with a fake audio player, whose clock and stalling the test sets by
 * hand. The mocked `fetch` finds no copy, so the given address is played.
 */
import { act, renderHook } from '@testing-library/react'
import { players } from '@/platform/audio/fake'
import { useExcerptPlayer } from './useExcerptPlayer'

jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
jest.mock('../services/simulationAudioFiles', () => ({ mainAudioFiles: { fetch: async () => null } }))

test('a passage stops at its end, and a sound that doesn’t come frees its button', async () => {
  jest.useFakeTimers()
  const { result, unmount } = renderHook(() => useExcerptPlayer('test'))
  const [player] = players
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  const press = async (id: string) => {
    act(() => result.current.toggle({ id, uri: 'film.mp3', startTime: 2, endTime: 4 }))
    await pass(100)
    return result.current.playingId
  }
  expect(await press('a')).toBe('a')
  // Puts the clock at `endTime`; 100 ms cover several rounds of the 30 ms watch.
  player!.status = { ...player!.status, currentTime: 4 }
  await pass(100)
  expect([result.current.playingId, player!.status.playing]).toEqual([null, false])

  player!.isStalled = true
  expect(await press('b')).toBe('b')
  // Longer than the stall limit of 6000 ms, so the watch gives up.
  await pass(7000)
  expect(result.current.playingId).toBeNull()
  player!.isStalled = false
  // Giving up has cleared the held excerpt, so the same row starts and isn't taken for a second
  // press.
  expect(await press('b')).toBe('b')
  unmount()
  jest.useRealTimers()
})
