import { act, renderHook } from '@testing-library/react'
import type { StreakData } from '@/learner/streakTypes'
import { useStreakBefore } from './useStreakBefore'

let mockDay = '2027-01-04'
const mockRead = jest.fn<Promise<StreakData>, [string]>()
jest.mock('@/learner/learnerClock', () => ({ learnerDay: () => mockDay }))
jest.mock('./streakCelebrationService', () => ({
  StreakCelebrationService: { captureBefore: (userId: string) => mockRead(userId) },
}))

test('the streak before is that of the learner who is there, and of today', async () => {
  const streak = { currentStreak: 3 } as StreakData
  mockRead.mockResolvedValueOnce(streak)
  const { result, rerender } = renderHook(({ id }) => useStreakBefore(id), { initialProps: { id: 'mina' } })
  await act(async () => {})
  expect(result.current()).toBe(streak)
  mockDay = '2027-01-05'
  expect(result.current()).toBeNull()
  mockDay = '2027-01-04'

  let tellLate = (_: StreakData) => {}
  mockRead.mockReturnValueOnce(new Promise((resolve) => (tellLate = resolve)))
  rerender({ id: 'juno' })
  expect(result.current()).toBeNull()

  const own = { currentStreak: 1 } as StreakData
  mockRead.mockResolvedValueOnce(own)
  rerender({ id: 'sora' })
  await act(async () => {})
  await act(async () => tellLate(streak))
  expect(result.current()).toBe(own)
})
