const DAY_MS = 86_400_000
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
  })
  formats.set(timeZone, format)
  return format
}

/** The day in a named time zone, as "2026-03-05". A name that nobody knows counts as UTC. */
export function dateInTimeZone(timeZone: string, date = new Date()): string {
  try {
    const parts = formatOf(timeZone || 'UTC').formatToParts(date)
    const part = (type: string) => parts.find((entry) => entry.type === type)?.value ?? ''
    return `${part('year')}-${part('month')}-${part('day')}`
  } catch {
    return date.toISOString().slice(0, 10)
  }
}

/** Another day, counted from one as "2026-03-05". */
export const addDays = (day: string, count: number): string =>
  new Date(Date.parse(`${day}T00:00:00Z`) + count * DAY_MS).toISOString().slice(0, 10)
