import type { StreakData } from '@/learner/streakTypes'
import { calculate7DayWindow, type StreakWindowDay } from '@/learner/streakWindow'

export type WeeklyLearningDay = StreakWindowDay & { words_count: number; phrases_count: number }

/** The chart's days are those of the streak card above it; without a streak there are none. */
export const buildWeekDays = (
  daily: Record<string, { words_count: number; phrases_count: number }>,
  streak: Pick<StreakData, 'currentStreak' | 'lastActivityDate'> | null,
  now?: Date,
): WeeklyLearningDay[] =>
  streak
    ? calculate7DayWindow(streak.currentStreak, streak.lastActivityDate, now).map((day) => ({
        ...day,
        ...(daily[day.dateStr] ?? { words_count: 0, phrases_count: 0 }),
      }))
    : []

/** What a bar of full height stands for. */
export const getMaxValue = (days: WeeklyLearningDay[]): number =>
  Math.max(1, ...days.map((day) => day.words_count + day.phrases_count))
