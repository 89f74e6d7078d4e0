import { addDays } from '@/core/localDate'
import type { StreakData } from '@/learner/streakTypes'

/** How many of the seven days up to the learner's today were active. */
export function countActiveDays(
  { weeklyActivity }: Pick<StreakData, 'weeklyActivity'>,
  today: string,
): number {
  return Array.from({ length: 7 }, (_, back) => weeklyActivity[addDays(today, -back)]).filter(
    (day) => (day?.lesson_count ?? 0) > 0 || (day?.pronunciation_count ?? 0) > 0,
  ).length
}
