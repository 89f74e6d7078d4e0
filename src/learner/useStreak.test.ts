import { act, renderHook } from '@testing-library/react'
import { network } from '@/platform/network'
import { recordEnding } from './endings'
import { hasBegunIdle, publishStreakData } from './services/sharedStreaks'
import type { StreakData } from './streakTypes'
import { useStreak } from './useStreak'

const mockRead = jest.fn<Promise<number>, [string]>()
jest.mock('./streakService', () => ({
  StreakService: { getInstance: () => mockService },
}))
const mockService = {
  getUserStreakData: (id: string) => mockRead(id).then((count) => publishStreakData(id, streakOf(count))),
}

const streakOf = (currentStreak: number): StreakData => ({
  currentStreak,
  longestStreak: currentStreak,
  lastActivityDate: daysAgo(1),
  todayHasActivity: false,
  weeklyActivity: {},
})
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString().slice(0, 10)
const shownBy = (screen: { result: { current: ReturnType<typeof useStreak> } }) =>
  screen.result.current.streakData?.currentStreak

test('all screens of a learner show the same streak, and one read serves them', async () => {
  mockRead.mockResolvedValueOnce(3)
  const first = renderHook(() => useStreak('a'))
  expect(first.result.current.isLoading).toBe(true)
  await act(async () => {})
  expect([shownBy(first), first.result.current.isLoading]).toEqual([3, false])

  const second = renderHook(() => useStreak('a'))
  expect([shownBy(second), second.result.current.isLoading]).toEqual([3, false])
  expect(mockRead).toHaveBeenCalledTimes(1)

  mockRead.mockResolvedValueOnce(4)
  await act(() => second.result.current.refreshStreakData())
  expect([shownBy(first), shownBy(second)]).toEqual([4, 4])

  mockRead.mockRejectedValueOnce(new Error('offline'))
  await act(() => second.result.current.refreshStreakData())
  expect([shownBy(first), second.result.current.isLoading]).toEqual([4, false])

  // Nobody has to ask the backend for what has just been finished.
  act(() => recordEnding('a'))
  expect([shownBy(first), second.result.current.streakData?.todayHasActivity]).toEqual([5, true])
})

test('another learner never sees the streak of the one before, nobody has none', async () => {
  mockRead.mockImplementation(async (id) => (id === 'b' ? 7 : 1))
  const screen = renderHook(({ id }) => useStreak(id), { initialProps: { id: 'b' } })
  await act(async () => {})
  expect(shownBy(screen)).toBe(7)

  screen.rerender({ id: 'c' })
  expect(screen.result.current).toMatchObject({ streakData: null, isLoading: true })
  await act(async () => {})
  expect(shownBy(screen)).toBe(1)

  mockRead.mockClear()
  screen.rerender({ id: '' })
  await act(() => screen.result.current.refreshStreakData())
  expect(screen.result.current).toMatchObject({ streakData: null, isLoading: false })
  expect(mockRead).not.toHaveBeenCalled()
})

test('a streak that only the backend can know any more is read anew; what it has unlocked stays', async () => {
  const now = Date.now()
  mockRead.mockReset().mockResolvedValueOnce(7)
  const screen = renderHook(() => useStreak('e'))
  await act(async () => {})

  // Nothing was finished on this device since, and another one may have been used.
  jest.spyOn(Date, 'now').mockReturnValue(now + 2 * 86_400_000)
  mockRead.mockRejectedValueOnce(new Error('offline'))
  const next = renderHook(() => useStreak('e'))
  await act(async () => {})
  expect(next.result.current).toMatchObject({ streakData: null, longestStreak: 7, isLoading: false })

  mockRead.mockResolvedValueOnce(9)
  screen.rerender()
  await act(async () => {})
  expect([shownBy(screen), shownBy(next)]).toEqual([9, 9])
  jest.mocked(Date.now).mockRestore()
})

test('a streak that a busy backend has refused comes by itself once it is answered', async () => {
  mockRead.mockReset().mockRejectedValueOnce(new Error('busy'))
  const screen = renderHook(() => useStreak('g'))
  await act(async () => {})
  expect(shownBy(screen)).toBeUndefined()
  mockRead.mockResolvedValue(6)
  await act(async () => network.tellReconnect())
  expect(shownBy(screen)).toBe(6)
})

test('a device knows of each day whether it has begun without activity', () => {
  const idle = streakOf(2)
  const active = { ...idle, todayHasActivity: true }
  publishStreakData('f', active)
  expect(hasBegunIdle('f')).toBe(false)
  publishStreakData('f', idle)
  publishStreakData('f', active)
  expect(hasBegunIdle('f')).toBe(true)
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 86_400_000)
  expect(hasBegunIdle('f')).toBe(false)
  // Without a connection nobody answers before the day's first ending.
  recordEnding('f')
  expect(hasBegunIdle('f')).toBe(true)
  jest.mocked(Date.now).mockRestore()
})

test('a start without a connection shows the streak as it was, with what was finished since', () => {
  publishStreakData('d', streakOf(30))
  recordEnding('d')
  jest.isolateModules(() => {
    const { getStreak } = require('./services/sharedStreaks') as typeof import('./services/sharedStreaks')
    expect(getStreak('d')).toMatchObject({ currentStreak: 31, todayHasActivity: true })
  })
})
