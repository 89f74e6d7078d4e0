import type { StreakData } from '@/learner/streakTypes'
import { calculate7DayWindow, type StreakWindowDay } from '@/learner/streakWindow'
import type { WeeklyLearningStats } from '@/vocabulary/reviewStatsService'

export type WeeklyLearningDay = StreakWindowDay & { words_count: number; phrases_count: number }

/** The chart's days are those of the streak card above it; without a streak there are none. */
export const buildWeekDays = (
  stats: WeeklyLearningStats,
  streak: Pick<StreakData, 'currentStreak' | 'lastActivityDate'> | null,
  now = new Date(),
): WeeklyLearningDay[] =>
  streak
    ? calculate7DayWindow(streak.currentStreak, streak.lastActivityDate, now).map((day) => ({
        ...day,
        ...(stats.daily_stats[day.dateStr] ?? { words_count: 0, phrases_count: 0 }),
      }))
    : []

/** What a bar of full height stands for. */
export const getMaxValue = (stats: WeeklyLearningStats): number =>
  Math.max(1, ...Object.values(stats.daily_stats).map((day) => day.words_count + day.phrases_count))
