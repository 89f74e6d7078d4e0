import { act, renderHook } from '@testing-library/react'
import type { StreakData } from '@/learner/streakTypes'
import { StreakCelebrationService } from './streakCelebrationService'
import { useStreakBefore } from './useStreakBefore'

test('the teaching of a scene leaves the day’s celebration to its conversation', async () => {
  const read = jest.spyOn(StreakCelebrationService, 'captureBefore')
  const open = async (todayHasActivity: boolean) => {
    read.mockResolvedValue({ todayHasActivity } as StreakData)
    const { result } = renderHook(() => useStreakBefore('learner'))
    await act(async () => {})
    return result.current()
  }
  expect(await open(false)).toEqual({ todayHasActivity: false })
  expect(await open(true)).toEqual({ todayHasActivity: false })
})
