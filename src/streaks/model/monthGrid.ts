import { getMonthName } from '@/core/dateNames'
import { formatLocalDateYYYYMMDD } from '@/core/localDate'
import type { MonthlyActivityCalendar } from '@/learner/streakTypes'

export interface Month {
  year: number
  /** 1 to 12. */
  month: number
}

export const monthOf = (date: Date): Month => ({ year: date.getFullYear(), month: date.getMonth() + 1 })

export const stepMonth = ({ year, month }: Month, by: 1 | -1): Month =>
  monthOf(new Date(year, month - 1 + by, 1))

export const isSameMonth = (a: Month | null | undefined, b: Month): boolean =>
  a?.year === b.year && a.month === b.month

export const getMonthTitle = ({ year, month }: Month): string => getMonthName(year, month)

export interface MonthDay {
  day: number
  isActive: boolean
}

/** The days of a month in weeks from Sunday on. Null stands for a place before its first day. */
export function getMonthWeeks(
  { year, month }: Month,
  activities: MonthlyActivityCalendar['activities'] = [],
): (MonthDay | null)[][] {
  const active = new Set(activities.filter((day) => day.hasActivity).map((day) => day.activityDate))
  const length = new Date(year, month, 0).getDate()
  const places = [
    ...Array.from({ length: new Date(year, month - 1, 1).getDay() }, () => null),
    ...Array.from({ length }, (_, index) => ({
      day: index + 1,
      isActive: active.has(formatLocalDateYYYYMMDD(new Date(year, month - 1, index + 1))),
    })),
  ]
  return Array.from({ length: Math.ceil(places.length / 7) }, (_, week) =>
    places.slice(week * 7, week * 7 + 7),
  )
}
