import { deviceTimeZone } from '@/platform/device/timeZone'

export const DAY_MS = 86_400_000
const pad = (value: number) => String(value).padStart(2, '0')

/** The day in the device's time zone, as "2026-03-05". */
export const formatLocalDateYYYYMMDD = (date: Date): string =>
  `${String(date.getFullYear()).padStart(4, '0')}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`

/** Making one takes longer than using it. */
const formats = new Map<string, Intl.DateTimeFormat>()

function formatOf(timeZone: string): Intl.DateTimeFormat {
  const known = formats.get(timeZone)
  if (known) return known
  const format = new Intl.DateTimeFormat('en-US', {
    timeZone,
    calendar: 'gregory',
    numberingSystem: 'latn',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    hourCycle: 'h23',
  })
  formats.set(timeZone, format)
  return format
}

/** What clocks and calendars say in a named time zone, as "2026-03-05T14:30". A name that nobody knows counts as UTC. */
export function timeInTimeZone(timeZone: string, date = new Date()): string {
  try {
    const parts = formatOf(timeZone || 'UTC').formatToParts(date)
    const part = (type: string) => parts.find((entry) => entry.type === type)?.value ?? ''
    return `${part('year')}-${part('month')}-${part('day')}T${part('hour')}:${part('minute')}`
  } catch {
    return date.toISOString().slice(0, 16)
  }
}

export const dateInTimeZone = (timeZone: string, date?: Date): string =>
  timeInTimeZone(timeZone, date).slice(0, 10)

/**
 * What the clock here shows, as "2026-03-05T14:30". After a flight a `Date` may say something else of itself: phones
 * let it reckon in the time zone in which the app was started.
 */
export const timeHere = (date: Date): string => timeInTimeZone(deviceTimeZone(), date)

/** The moment at which the clock here shows that. A time that is left out for summer time comes an hour later. */
export function momentHere(time: string): Date {
  const shown = Date.parse(`${time}Z`)
  const aheadAt = (at: number) => Date.parse(`${timeHere(new Date(at))}Z`) - at
  const [before, after] = [aheadAt(shown - DAY_MS), aheadAt(shown + DAY_MS)]
  const ahead = [before, after].find((one) => aheadAt(shown - one) === one) ?? before
  return new Date(shown - ahead)
}

/** Another day, counted from one as "2026-03-05" over days that are left out. */
export function addDays(day: string, count: number, leftOut: readonly string[] = []): string {
  const moved = new Date(Date.parse(`${day}T00:00:00Z`) + count * DAY_MS).toISOString().slice(0, 10)
  const passed = leftOut.filter((one) => (count < 0 ? one >= moved && one < day : one > day && one <= moved))
  return passed.length > 0 ? addDays(moved, Math.sign(count) * passed.length, leftOut) : moved
}
