import { renderHook, waitFor } from '@testing-library/react'
import { ReviewStatsService } from '@/vocabulary/reviewStatsService'
import { useLearnedTotals } from './completionEffects'

jest.mock('@/vocabulary/reviewStatsService', () => ({
  ReviewStatsService: { getTotalLearningStats: jest.fn() },
}))

test('without a connection the learner’s totals are the last known ones, and nobody else’s', async () => {
  const read = jest.mocked(ReviewStatsService.getTotalLearningStats)
  const known = { total_words: 12, total_phrases: 3 }
  read.mockResolvedValue(known)
  const online = renderHook(() => useLearnedTotals(undefined, 'me'))
  await waitFor(() => expect(online.result.current).toEqual(known))
  online.unmount()

  read.mockRejectedValue(new Error('offline'))
  expect(renderHook(() => useLearnedTotals(undefined, 'me')).result.current).toEqual(known)
  expect(renderHook(() => useLearnedTotals(undefined, 'another')).result.current).toBeNull()
})
