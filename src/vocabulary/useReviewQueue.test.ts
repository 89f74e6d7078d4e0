import { act, renderHook } from '@testing-library/react'
import { ReviewQueueService } from './reviewQueueService'
import { advanceReviews } from './reviewSteps'
import { useReviewQueue } from './useReviewQueue'

test('without a connection nothing is left to review once all that was due is done', async () => {
  const read = jest.spyOn(ReviewQueueService, 'getDueReviewCount').mockResolvedValue(3)
  const { result } = renderHook(() => useReviewQueue('me'))
  const refresh = async () => {
    await act(() => result.current.refresh())
    const { dueCount, hasFailed } = result.current
    return { dueCount, hasFailed }
  }
  expect(await refresh()).toEqual({ dueCount: 3, hasFailed: false })

  read.mockRejectedValue(new Error('offline'))
  expect(await refresh()).toEqual({ dueCount: null, hasFailed: true })
  advanceReviews('me', ['a', 'b'])
  expect(await refresh()).toEqual({ dueCount: null, hasFailed: true })
  advanceReviews('me', ['c'])
  expect(await refresh()).toEqual({ dueCount: 0, hasFailed: false })
})
