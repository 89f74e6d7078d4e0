import type { StreakData } from '@/learner/streakTypes'
import { ReviewStatsService, type TotalLearningStats } from '@/vocabulary/reviewStatsService'
import { useLearnedWords } from '@/vocabulary/useLearnedWords'
import { buildWeekDays, getMaxValue, type WeeklyLearningDay } from '../model/weekDays'

/** Totals are null while nobody knows them. */
export type LearningFigures = {
  totalStats: TotalLearningStats | null
  days: WeeklyLearningDay[]
  maxValue: number
}

export function useReviewStats(userId: string | undefined, streakData: StreakData | null) {
  const { learned, totals, hasFailed, refresh } = useLearnedWords(userId, (id) =>
    ReviewStatsService.getWeeklyLearningStats(id, streakData),
  )
  const days = learned ? buildWeekDays(learned.daily_stats, streakData, learned.streak ?? streakData) : []
  const figures: LearningFigures | null = learned && { totalStats: totals, days, maxValue: getMaxValue(days) }
  return { figures, hasFailed, refreshStats: refresh }
}
