import { getWeekdayNames } from '@/core/dateNames'
import { addDays, formatLocalDateYYYYMMDD } from '@/core/localDate'
import { learnerToday } from './learnerClock'

export interface StreakWindowDay {
  date: Date
  dateStr: string
  label: string
  isInStreak: boolean
  isToday: boolean
}

/** Seven days that tell the current streak: its beginning, or its last six days, and what comes next. */
export function calculate7DayWindow(
  currentStreak: number,
  lastActivityDate: string | null,
  now = learnerToday(),
  skippedDays: readonly string[] = [],
): StreakWindowDay[] {
  const weekdays = getWeekdayNames(1)
  const today = formatLocalDateYYYYMMDD(now)
  const shown = Math.min(currentStreak, 6)
  const first = shown === 0 ? today : addDays(lastActivityDate ?? addDays(today, -1), 1 - shown, skippedDays)
  return Array.from({ length: 7 }, (_, place) => {
    const dateStr = addDays(first, place, skippedDays)
    const date = new Date(`${dateStr}T00:00:00`)
    return {
      date,
      dateStr,
      label: weekdays[date.getDay()] ?? '',
      isInStreak: place < shown,
      isToday: dateStr === today,
    }
  })
}
