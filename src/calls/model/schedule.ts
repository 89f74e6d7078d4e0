import { addDays, momentHere, timeHere, timeInTimeZone } from '@/core/localDate'
import { deviceTimeZone } from '@/platform/device/timeZone'
import { pad2 } from './durations'

/** `weekday` counts from 0 for Sunday; `timeText` is a local time such as "07:30". */
export type ScheduleSelection = { weekday: number; timeText: string }
type SchedulePeriod = 'AM' | 'PM'
export type ScheduleWheelParts = { hour12: number; minute: number; period: SchedulePeriod }

export const SCHEDULE_WEEKDAYS = [
  { value: 1, shortKey: 'monShort', longKey: 'monday' },
  { value: 2, shortKey: 'tueShort', longKey: 'tuesday' },
  { value: 3, shortKey: 'wedShort', longKey: 'wednesday' },
  { value: 4, shortKey: 'thuShort', longKey: 'thursday' },
  { value: 5, shortKey: 'friShort', longKey: 'friday' },
  { value: 6, shortKey: 'satShort', longKey: 'saturday' },
  { value: 0, shortKey: 'sunShort', longKey: 'sunday' },
] as const

export const WHEEL_ROW_HEIGHT = 44
const USUAL_TIME = { hour: 20, minute: 0 }
/** A call that is nearer than this is booked for next week. */
const LEAST_NOTICE_MS = 60_000

export function parseScheduleTime(timeText: string): { hour: number; minute: number } | null {
  const match = /^([01]\d|2[0-3]):([0-5]\d)$/.exec(timeText.trim())
  return match && { hour: Number(match[1]), minute: Number(match[2]) }
}

export const formatScheduleTime = (hour: number, minute: number) => `${pad2(hour)}:${pad2(minute)}`

export const getScheduleTimeParts = (timeText: string) => parseScheduleTime(timeText) ?? USUAL_TIME

export function getScheduleTimeWheelParts(timeText: string): ScheduleWheelParts {
  const { hour, minute } = getScheduleTimeParts(timeText)
  return { hour12: hour % 12 || 12, minute, period: hour < 12 ? 'AM' : 'PM' }
}

export const formatScheduleTimeFromWheelParts = ({ hour12, minute, period }: ScheduleWheelParts) =>
  formatScheduleTime((hour12 % 12) + (period === 'PM' ? 12 : 0), minute)

export const getScheduleWheelIndexFromOffset = (offset: number, count: number) =>
  Math.max(0, Math.min(count - 1, Math.round(offset / WHEEL_ROW_HEIGHT)))

/** Monday first, and of each weekday the last. */
const inChipOrder = (selections: ScheduleSelection[]): ScheduleSelection[] =>
  SCHEDULE_WEEKDAYS.flatMap(({ value }) => selections.filter(({ weekday }) => weekday === value).slice(-1))

/** A new day takes the time of the first one. */
export function toggleScheduleDay(selections: ScheduleSelection[], weekday: number): ScheduleSelection[] {
  const others = selections.filter((selection) => selection.weekday !== weekday)
  if (others.length < selections.length) return others
  const timeText = selections[0]?.timeText ?? formatScheduleTime(USUAL_TIME.hour, USUAL_TIME.minute)
  return inChipOrder([...selections, { weekday, timeText }])
}

export const changeScheduleTime = (selections: ScheduleSelection[], weekday: number, timeText: string) =>
  selections.map((selection) => (selection.weekday === weekday ? { weekday, timeText } : selection))

/** A call that was missed stays pending in the backend, but will never ring again. */
export const getComingCalls = <Call extends { scheduledAt: string }>(calls: Call[], now: Date): Call[] =>
  calls.filter(({ scheduledAt }) => Date.parse(scheduledAt) > now.getTime())

type Booked = { scheduledAt: string; timezone: string }

/**
 * The time that the learner has chosen, here too after a flight. "UTC" is what an unknown zone is called: the
 * booking's, or that of a device which doesn't tell its own.
 */
const getChosenTime = ({ scheduledAt, timezone }: Booked): string =>
  [timezone, deviceTimeZone()].includes('UTC')
    ? timeHere(new Date(scheduledAt))
    : timeInTimeZone(timezone, new Date(scheduledAt))

/** Whether a call would ring at another time of day than the learner has chosen. */
export const isOffItsTime = (call: Booked): boolean =>
  getChosenTime(call) !== timeHere(new Date(call.scheduledAt))

const weekdayOf = (day: string) => new Date(day).getUTCDay()

export const getScheduleSelectionsFromSchedules = (calls: Booked[]) =>
  inChipOrder(
    calls
      .map((call) => getChosenTime(call).split('T'))
      .map(([day = '', timeText = '']) => ({ weekday: weekdayOf(day), timeText })),
  )

/** Counted in calendar days, so that the time of day stays when the clocks are changed. */
export function getNextScheduledDateForSelection(selection: ScheduleSelection, now: Date): Date | null {
  const time = parseScheduleTime(selection.timeText)
  if (!time) return null
  const today = timeHere(now).slice(0, 10)
  const inDays = (days: number) =>
    momentHere(`${addDays(today, days)}T${formatScheduleTime(time.hour, time.minute)}`)
  const days = (selection.weekday - weekdayOf(today) + 7) % 7
  const date = inDays(days)
  return date.getTime() > now.getTime() + LEAST_NOTICE_MS ? date : inDays(days + 7)
}

/** The earliest first; null when a selection has no date. */
export function getNextScheduledDates(selections: ScheduleSelection[], now: Date): Date[] | null {
  const dates = selections.flatMap((selection) => getNextScheduledDateForSelection(selection, now) ?? [])
  return dates.length < selections.length ? null : dates.sort((a, b) => a.getTime() - b.getTime())
}
