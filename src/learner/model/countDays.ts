import { addDays, timeInTimeZone } from '@/core/localDate'
import type { StreakData, StreakDay } from '../streakTypes'

/** What the backend has told of a streak, and on which of the learner's days. */
export type ToldStreak = { data: StreakData; readOn: string }

type Days = Record<string, StreakDay>
type Zone = string | null | undefined

const isActiveDay = (day: StreakDay | undefined): boolean =>
  (day?.lesson_count ?? 0) > 0 || (day?.pronunciation_count ?? 0) > 0

/** Adds days on which something was finished, with their time zones. One that counts already stays as it is. */
export function markActiveDays(days: Days, finished: Iterable<[day: string, zone: Zone]>): Days {
  const marked = { ...days }
  for (const [day, time_zone] of finished) {
    if (!isActiveDay(marked[day])) marked[day] = { ...marked[day], lesson_count: 1, time_zone }
  }
  return marked
}

/** Whether a journey has put the learner's clock forward. Summer time moves both clocks, and is none. */
function wentEast(from: Zone, to: Zone, day: string): boolean {
  const noon = new Date(`${day}T12:00:00Z`)
  return Boolean(from && to && from !== to) && timeInTimeZone(to!, noon) > timeInTimeZone(from!, noon)
}

/** The active day before this one, over an empty day if a flight east took it. */
function dayBefore(day: string, days: Days, zone = days[day]?.time_zone): string | null {
  const [yesterday, before] = [addDays(day, -1), addDays(day, -2)]
  if (isActiveDay(days[yesterday])) return yesterday
  return isActiveDay(days[before]) && wentEast(days[before]?.time_zone, zone, day) ? before : null
}

/** The active days that lead up to this one, the latest first. */
function runUntil(day: string | null, days: Days): string[] {
  const run: string[] = []
  for (let one = day; one; one = dayBefore(one, days)) run.push(one)
  return run
}

/**
 * The streak as the backend will tell it today, once it also knows these days (`public.learner_streak`). Null where only
 * the backend can know: after its last answer, another device may have filled the day on which the streak seems to end.
 */
export function countDays(
  { data, readOn }: ToldStreak,
  finished: Iterable<[day: string, zone: Zone]>,
  { day: today, zone }: { day: string; zone: string },
): StreakData | null {
  const { currentStreak: toldRun, lastActivityDate: last } = data
  const toldDays = markActiveDays(data.weeklyActivity, last && toldRun > 0 ? [[last, null]] : [])
  const weeklyActivity = markActiveDays(toldDays, finished)
  const isActive = (day: string) => isActiveDay(weeklyActivity[day])

  // Whoever has flown west may have done tomorrow already.
  const latest = isActive(addDays(today, 1)) ? addDays(today, 1) : today
  const run = runUntil(isActive(latest) ? latest : dayBefore(latest, weeklyActivity, zone), weeklyActivity)
  if (addDays(run.at(-1) ?? today, -1) >= readOn) return null

  // The backend names the days of two weeks; of a longer streak it tells the length.
  const toldFrom = toldRun > 0 ? runUntil(last, toldDays) : []
  const isLonger = toldFrom.length > 0 && run.includes(toldFrom.at(-1)!)
  const currentStreak = run.length + (isLonger ? Math.max(0, toldRun - toldFrom.length) : 0)
  const skippedDays = [...new Set([latest, ...run])]
    .map((day) => addDays(day, -1))
    .filter((day) => !isActive(day) && day > (run.at(-1) ?? today))

  const activeDays = Object.keys(weeklyActivity).filter((one) => one <= latest && isActive(one))
  return {
    currentStreak,
    longestStreak: Math.max(data.longestStreak, currentStreak),
    lastActivityDate: [last ?? '', ...activeDays].sort().at(-1) || null,
    todayHasActivity: isActive(today),
    weeklyActivity,
    ...(skippedDays.length > 0 && { skippedDays }),
  }
}
