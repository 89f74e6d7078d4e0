import { getWeekdayNames } from '@/core/dateNames'
import { addDays, formatLocalDateYYYYMMDD } from '@/core/localDate'
import { learnerToday } from '@/learner/learnerClock'
import type { StreakData } from '@/learner/streakTypes'

/**
 * The streak that the celebration shows: what the finished lesson promises, until the backend counts today.
 */
export function getShownStreak(data: StreakData | null, optimistic: number | undefined): number {
  const current = data?.currentStreak ?? 0
  if (data?.todayHasActivity || optimistic === undefined) return current
  return Math.max(current, optimistic)
}

export interface StreakMilestoneDay {
  /** Day of the streak, from 1. */
  dayNum: number
  isActive: boolean
  isToday: boolean
  weekday: string
}

/** Seven days of the streak around today; none once it is two weeks long. */
export function getMilestoneDays(
  streak: number,
  now = learnerToday(),
  skippedDays: readonly string[] = [],
): StreakMilestoneDay[] {
  if (streak >= 14) return []
  const weekdays = getWeekdayNames(2)
  const today = formatLocalDateYYYYMMDD(now)
  const start = streak <= 7 ? 1 : 7
  return Array.from({ length: 7 }, (_, place) => {
    const dayNum = start + place
    const date = new Date(`${addDays(today, dayNum - streak, skippedDays)}T12:00:00`)
    return {
      dayNum,
      isActive: streak >= dayNum,
      isToday: streak === dayNum,
      weekday: weekdays[date.getDay()] ?? '',
    }
  })
}

export const getStreakShareCardSize = (windowWidth: number) => {
  const width = windowWidth - 64
  return { width, height: (width * 16) / 9 }
}
