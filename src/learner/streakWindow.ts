import { getWeekdayNames } from '@/core/dateNames'
import { formatLocalDateYYYYMMDD } from '@/core/localDate'
import { learnerToday } from './learnerClock'

export interface StreakWindowDay {
  date: Date
  dateStr: string
  label: string
  isInStreak: boolean
  isToday: boolean
}

const daysAfter = (day: Date, count: number) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate() + count)

const atMidnight = (dateStr: string) => new Date(`${dateStr}T00:00:00`)

/** Seven days that tell the current streak: its beginning, or its last six days, and what comes next. */
export function calculate7DayWindow(
  currentStreak: number,
  lastActivityDate: string | null,
  now = learnerToday(),
): StreakWindowDay[] {
  const weekdays = getWeekdayNames(1)
  const today = daysAfter(now, 0)
  const anchor = lastActivityDate ? atMidnight(lastActivityDate) : daysAfter(today, -1)
  const shown = Math.min(currentStreak, 6)
  const first = shown === 0 ? today : daysAfter(anchor, 1 - shown)
  return Array.from({ length: 7 }, (_, place) => {
    const date = daysAfter(first, place)
    const dateStr = formatLocalDateYYYYMMDD(date)
    return {
      date,
      dateStr,
      label: weekdays[date.getDay()] ?? '',
      isInStreak: place < shown,
      isToday: dateStr === formatLocalDateYYYYMMDD(today),
    }
  })
}
