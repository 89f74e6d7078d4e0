import { act, renderHook } from '@testing-library/react'
import type { StreakData } from './types'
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
