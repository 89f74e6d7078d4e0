import { getCurrentLanguage } from '@/core/contentTranslation'
import { DAY_MS, momentHere } from '@/core/localDate'

/** The weekdays from Sunday on, as short as the language writes them: one letter, or two where asked for. */
export function getWeekdayNames(letters: 1 | 2): string[] {
  const weekday = letters === 1 ? 'narrow' : 'short'
  const sunday = momentHere('2023-01-01T12:00').getTime()
  return Array.from({ length: 7 }, (_, place) =>
    new Date(sunday + place * DAY_MS).toLocaleDateString(getCurrentLanguage(), { weekday }).slice(0, letters),
  )
}

/** "January 2026" */
export const getMonthName = (year: number, month: number): string =>
  momentHere(`${year}-${String(month).padStart(2, '0')}-01T12:00`).toLocaleDateString(getCurrentLanguage(), {
    month: 'long',
    year: 'numeric',
  })
