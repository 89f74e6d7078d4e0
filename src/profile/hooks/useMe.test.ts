import { act, renderHook } from '@testing-library/react'
import { ReviewQueueService } from '@/vocabulary/reviewQueueService'
import { useMe } from './useMe'

const mockPush = jest.fn()
jest.mock('expo-router', () => ({ useIsFocused: () => true, useRouter: () => ({ push: mockPush }) }))
jest.mock('@/learner/useResolvedAuthUserId', () => ({ useResolvedAuthUserId: () => 'mina' }))
jest.mock('@/learner/useStreak', () => ({ useStreak: () => ({ refreshStreakData() {} }) }))
jest.mock('./useReviewStats', () => ({ useReviewStats: () => ({ refreshStats() {} }) }))

test.each<[string, () => Promise<number>, boolean]>([
  ['are due', async () => 3, true],
  ['can’t be counted', () => Promise.reject(new Error('offline')), true],
  ['are slow to be counted', () => new Promise(() => {}), true],
  ['were done on another device', async () => 0, false],
])(
  'reviews that %s: the press on their card opens them, or says that none are left',
  async (_, count, opens) => {
    jest.useFakeTimers()
    mockPush.mockClear()
    jest.spyOn(ReviewQueueService, 'getDueReviewCount').mockImplementation(count)
    const { result } = renderHook(useMe)
    await act(async () => {
      void result.current.startReview()
      await jest.advanceTimersByTimeAsync(1500)
    })
    expect([mockPush.mock.calls.length, result.current.isNothingDueShown]).toEqual(
      opens ? [1, false] : [0, true],
    )
    jest.useRealTimers()
  },
)
