import { LoggerService } from '@/core/loggerService'
import { useLatestRead } from '@/core/useLatestRead'
import type { StreakData } from '@/learner/streakTypes'
import { ReviewStatsService, type TotalLearningStats } from '@/vocabulary/reviewStatsService'
import { buildWeekDays, getMaxValue, type WeeklyLearningDay } from '../model/weekDays'

/** Days and counts are of one read, so no day shows as empty because its count is still on its way. */
export type LearningFigures = { totalStats: TotalLearningStats; days: WeeklyLearningDay[]; maxValue: number }

async function readFigures(userId: string, streak: StreakData | null): Promise<LearningFigures> {
  try {
    const [weeklyStats, totalStats] = await Promise.all([
      ReviewStatsService.getWeeklyLearningStats(
        userId,
        streak?.currentStreak,
        streak?.lastActivityDate || null,
      ),
      ReviewStatsService.getTotalLearningStats(userId),
    ])
    return { totalStats, days: buildWeekDays(weeklyStats, streak), maxValue: getMaxValue(weeklyStats) }
  } catch (error) {
    LoggerService.error('useReviewStats', 'Failed to fetch review stats', error)
    throw error
  }
}

export function useReviewStats(userId: string | undefined, streakData: StreakData | null) {
  const { value, hasFailed, refresh } = useLatestRead(userId, (id) => readFigures(id, streakData))
  return { figures: value, hasFailed, refreshStats: refresh }
}
