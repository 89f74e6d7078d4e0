import { getCurrentLanguage } from '@/core/contentTranslation'

/** The weekdays from Sunday on, as short as the language writes them: one letter, or two where asked for. */
export function getWeekdayNames(letters: 1 | 2): string[] {
  const weekday = letters === 1 ? 'narrow' : 'short'
  // The first of January 2023 was a Sunday.
  return Array.from({ length: 7 }, (_, place) =>
    new Date(2023, 0, 1 + place).toLocaleDateString(getCurrentLanguage(), { weekday }).slice(0, letters),
  )
}

/** "January 2026" */
export const getMonthName = (year: number, month: number): string =>
  new Date(year, month - 1, 1).toLocaleDateString(getCurrentLanguage(), { month: 'long', year: 'numeric' })
