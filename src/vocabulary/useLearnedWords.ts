import { useFocusEffect } from 'expo-router'
import { useCallback, useMemo, useSyncExternalStore } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useLatestRead } from '@/core/useLatestRead'
import { countEndingChanges, finishedLately, getLatelyTaught, onEnding } from '@/learner/endings'
import { addFinishedWords, countNew, type LearnedWords } from './model/learnedWords'
import { ReviewStatsService, type TotalLearningStats } from './reviewStatsService'

/** `new_words` and `new_phrases` are the part that was added by what was finished last. */
export type LearnedTotals = TotalLearningStats & ReturnType<typeof countNew>

/**
 * How much a learner has learned, the same on every screen: what the backend has told, with everything that was
 * finished since. Read by `refresh`, and again when something finished has arrived there.
 */
export function useLearnedWords(
  userId: string | undefined,
  read: (userId: string) => Promise<LearnedWords> = ReviewStatsService.getTotalLearningStats,
) {
  const { value, hasFailed, refresh } = useLatestRead(userId, (id) =>
    read(id).catch((error: unknown) => {
      LoggerService.error('useLearnedWords', 'Failed to fetch stats', error)
      throw error
    }),
  )
  // The answer names every word. A screen that lies beneath reads it when it is in front again, not at each attempt.
  useFocusEffect(
    useCallback(
      () =>
        onEnding((learner, taught) => {
          if (learner === userId && taught) void refresh()
        }),
      [userId, refresh],
    ),
  )
  useSyncExternalStore(onEnding, countEndingChanges)
  const recalled = useMemo(() => (userId ? ReviewStatsService.recall(userId) : null), [userId])
  const told = value ?? recalled
  if (!userId || !told) return { learned: null, totals: null, hasFailed, refresh }
  const finished = finishedLately(userId)
  const learned = addFinishedWords(told, finished)
  /** Null while nobody knows them. */
  const totals: LearnedTotals | null = finished.hasUnknownWords
    ? null
    : { ...learned, ...countNew(told, getLatelyTaught(userId)) }
  return { learned, totals, hasFailed, refresh }
}
