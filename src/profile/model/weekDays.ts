import type { StreakData } from '@/learner/streakTypes'
import { calculate7DayWindow, type StreakWindowDay } from '@/learner/streakWindow'

export type WeeklyLearningDay = StreakWindowDay & { words_count: number; phrases_count: number }

type Streak = Pick<StreakData, 'currentStreak' | 'lastActivityDate' | 'skippedDays'>

/**
 * The chart's days are those of the streak card above it; without a streak there are none. The counts were read for the
 * week of `readFor`: where the card's reaches further back, that one stays until they have been read anew.
 */
export function buildWeekDays(
  daily: Record<string, { words_count: number; phrases_count: number }>,
  streak: Streak | null,
  readFor: Streak | null = streak,
  now?: Date,
): WeeklyLearningDay[] {
  const weekOf = (one: Streak | null) =>
    one ? calculate7DayWindow(one.currentStreak, one.lastActivityDate, now, one.skippedDays) : []
  const [shown, read] = [weekOf(streak), weekOf(readFor)]
  const isRead = (shown[0]?.dateStr ?? '') >= (read[0]?.dateStr ?? '')
  return (isRead ? shown : read).map((day) => ({
    ...day,
    ...(daily[day.dateStr] ?? { words_count: 0, phrases_count: 0 }),
  }))
}

/** What a bar of full height stands for. */
export const getMaxValue = (days: WeeklyLearningDay[]): number =>
  Math.max(1, ...days.map((day) => day.words_count + day.phrases_count))
