import { addDays } from '@/core/localDate'
import type { StreakData, StreakDay } from '../streakTypes'

/** What the backend has told of a streak, and on which of the learner's days. */
export type ToldStreak = { data: StreakData; readOn: string }

const isActiveDay = (day: StreakDay | undefined): boolean =>
  (day?.lesson_count ?? 0) > 0 || (day?.pronunciation_count ?? 0) > 0

/** Adds days on which something was finished. One that counts already stays as it is. */
export function markActiveDays(data: StreakData, days: Iterable<string>): StreakData {
  const weeklyActivity = { ...data.weeklyActivity }
  for (const day of days) {
    if (!isActiveDay(weeklyActivity[day])) weeklyActivity[day] = { ...weeklyActivity[day], lesson_count: 1 }
  }
  return { ...data, weeklyActivity }
}

/**
 * The streak as the backend will tell it today, once it also knows these days. Null where only the backend can know:
 * after its last answer, another device may have filled the day on which the streak seems to end.
 */
export function countDays({ data, readOn }: ToldStreak, days: Iterable<string>, today: string) {
  const { weeklyActivity } = markActiveDays(data, days)
  const { currentStreak: run, lastActivityDate: last } = data
  const isActive = (day: string) =>
    isActiveDay(weeklyActivity[day]) || (last !== null && day <= last && day > addDays(last, -run))

  const todayHasActivity = isActive(today)
  let currentStreak = 0
  let day = todayHasActivity ? today : addDays(today, -1)
  while (isActive(day)) {
    currentStreak += 1
    day = addDays(day, -1)
  }
  if (day >= readOn) return null

  const activeDays = Object.keys(weeklyActivity).filter((one) => one <= today && isActive(one))
  const lastActivityDate = [last ?? '', ...activeDays].sort().at(-1) || null
  const longestStreak = Math.max(data.longestStreak, currentStreak)
  return { currentStreak, longestStreak, lastActivityDate, todayHasActivity, weeklyActivity }
}
