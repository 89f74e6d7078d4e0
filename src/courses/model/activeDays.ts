import { dateInTimeZone } from '@/core/localDate'

type Activity = Record<string, { lesson_count?: number; pronunciation_count?: number }>

const DAY_MS = 86_400_000

/**
 * How many of the last seven days were active, in the time zone in which activity is dated. Today counts: the
 * learner has just finished something.
 */
export function countActiveDays(
  weeklyActivity: Activity | undefined,
  timeZone: string,
  now = new Date(),
): number {
  const today = Date.parse(`${dateInTimeZone(timeZone, now)}T00:00:00Z`)
  return Array.from({ length: 7 }, (_, back) => {
    const day = weeklyActivity?.[new Date(today - back * DAY_MS).toISOString().slice(0, 10)]
    return back === 0 || (day?.lesson_count ?? 0) > 0 || (day?.pronunciation_count ?? 0) > 0
  }).filter(Boolean).length
}
