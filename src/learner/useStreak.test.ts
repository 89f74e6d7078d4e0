import { act, renderHook } from '@testing-library/react'
import { publishStreakData, recallStreak } from './services/sharedStreaks'
import type { StreakData } from './streakTypes'
import { useStreak } from './useStreak'

const mockRead = jest.fn<Promise<Partial<StreakData>>, [string, object?]>()
jest.mock('./streakService', () => ({
  StreakService: { getInstance: () => mockService },
}))
const mockService = { getUserStreakData: (id: string, options?: object) => mockRead(id, options) }

const streakOf = (currentStreak: number) => Promise.resolve({ currentStreak })
const shownBy = (screen: { result: { current: ReturnType<typeof useStreak> } }) =>
  screen.result.current.streakData?.currentStreak

test('all screens of a learner show the same streak, and one read serves them', async () => {
  mockRead.mockReturnValueOnce(streakOf(3))
  const first = renderHook(() => useStreak('a'))
  expect(first.result.current.isLoading).toBe(true)
  await act(async () => {})
  expect([shownBy(first), first.result.current.isLoading]).toEqual([3, false])

  const second = renderHook(() => useStreak('a'))
  expect([shownBy(second), second.result.current.isLoading]).toEqual([3, false])
  expect(mockRead).toHaveBeenCalledTimes(1)

  mockRead.mockReturnValueOnce(streakOf(4))
  await act(() => second.result.current.refreshStreakData())
  expect([shownBy(first), shownBy(second)]).toEqual([4, 4])

  mockRead.mockRejectedValueOnce(new Error('offline'))
  await act(() => second.result.current.refreshStreakData())
  expect([shownBy(first), second.result.current.isLoading]).toEqual([4, false])
})

test('another learner never sees the streak of the one before, nobody has none', async () => {
  mockRead.mockImplementation((id) => streakOf(id === 'b' ? 7 : 1))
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

test.each([
  ['the same day', 5, { currentStreak: 30, todayHasActivity: true }],
  ['the day after', 6, { currentStreak: 30, todayHasActivity: false }],
  ['after a missed day', 7, null],
])('a device without a connection remembers the streak: %s', (_, day, expected) => {
  publishStreakData('d', {
    currentStreak: 30,
    longestStreak: 30,
    lastActivityDate: '2026-03-05',
    todayHasActivity: true,
    weeklyActivity: {},
  })
  const recalled = recallStreak('d', new Date(2026, 2, day, 9))
  if (expected) expect(recalled).toMatchObject(expected)
  else expect(recalled).toBeNull()
})
