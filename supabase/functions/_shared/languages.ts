/** The text of a language map for a language code, with English as the last resort. */
export function inLanguage(map: unknown, language: string, english = ''): string {
  if (typeof map === 'string') return map
  const texts = (typeof map === 'object' && map !== null ? map : {}) as Record<string, unknown>
  const codes = /^zh/i.test(language)
    ? ['zh-TW', 'zhHant', 'zh-Hant', 'zh']
    : [language.split(/[-_]/)[0] ?? 'en']
  for (const code of [...codes, 'en']) {
    const text = texts[code]
    if (typeof text === 'string' && text !== '') return text
    if (code === 'en' && english !== '') return english
  }
  return english
}

/** The row of a table that has one for each language, with English as the last resort. */
export const rowFor = <Row>(table: Record<string, Row>, language: string): Row =>
  table[language.slice(0, 2).toLowerCase()] ?? table.en!

const NAMES: Record<string, string> = {
  ja: 'Japanese',
  es: 'Spanish',
  zh: 'Traditional Chinese as in Taiwan',
  de: 'German',
  fr: 'French',
}

/** For a model. The code comes from outside, so it never gets there itself. */
export const languageName = (code: string): string => NAMES[code.slice(0, 2).toLowerCase()] ?? 'English'
