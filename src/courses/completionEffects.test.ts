import { act, renderHook, waitFor } from '@testing-library/react'
import { recordEnding } from '@/learner/endings'
import { ReviewStatsService } from '@/vocabulary/reviewStatsService'
import { useLearnedTotals } from './completionEffects'

jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}))

const totals = (total_words: number, total_phrases: number) => ({ total_words, total_phrases })

test('the totals hold what was just finished, and a start without a connection knows them', async () => {
  const told = { ...totals(1, 0), daily_stats: {}, word_media_keys: ['old'] }
  const read = jest.spyOn(ReviewStatsService, 'getTotalLearningStats').mockResolvedValue(told)
  const recall = jest.spyOn(ReviewStatsService, 'recall').mockReturnValue(null)
  const { result } = renderHook(() => useLearnedTotals('me'))
  expect(result.current).toBeNull()
  await waitFor(() => expect(result.current).toMatchObject(totals(1, 0)))
  const words = [
    { key: 'old', isWord: true },
    { key: 'new', isWord: true },
    { key: 'phrase', isWord: false },
  ]
  act(() => recordEnding('me', { words }))
  expect(result.current).toMatchObject({ ...totals(2, 1), new_words: 1, new_phrases: 1 })
  // A replay brings nothing new, nor does an attempt to speak take back what a lesson has brought.
  act(() => recordEnding('me', { words: [...words, { key: 'newer', isWord: true }] }))
  act(() => recordEnding('me', { activityType: 'pronunciation' }))
  expect(result.current).toMatchObject({ ...totals(3, 1), new_words: 1, new_phrases: 0 })

  read.mockRejectedValue(new Error('offline'))
  recall.mockImplementation((userId) => (userId === 'me' ? told : null))
  const [own, other] = ['me', 'another'].map((id) => renderHook(() => useLearnedTotals(id)))
  await act(async () => {})
  expect([own?.result.current, other?.result.current]).toMatchObject([totals(3, 1), null])

  // Only the backend knows which words these are.
  act(() => recordEnding('me', { sceneId: 'scene' }))
  expect(result.current).toBeNull()
})
