import type { DramaCatalogEpisode, DramaCatalogItem, DramaLocalizedText } from './types'

type Locale = string | null | undefined

function spellingsOf(locale: Locale): string[] {
  const given = locale?.trim()
  if (!given) return []
  const dashed = given.replaceAll('_', '-')
  const lower = dashed.toLowerCase()
  const isTraditional = lower.startsWith('zh-tw') || lower.includes('hant')
  return [given, dashed, ...(isTraditional ? ['zh-TW', 'zhHant', 'zh-Hant'] : lower.split('-', 1))]
}

/** Notes are never looked up in Korean. */
export const getGuideLocaleCandidates = (locale: Locale, fallbackLocale?: Locale): string[] => [
  ...new Set([...spellingsOf(locale), ...spellingsOf(fallbackLocale), 'en']),
]

export const getLocalizedTextCandidateKeys = (locale: Locale, fallbackLocale?: Locale): string[] => [
  ...new Set([...getGuideLocaleCandidates(locale, fallbackLocale), 'ko']),
]

/** The text in the nearest language that has one, else any text, else "". */
export function resolveLocalizedText(
  texts: DramaLocalizedText | null | undefined,
  locale: Locale,
  fallbackLocale?: Locale,
): string {
  if (!texts) return ''
  const nearest = getLocalizedTextCandidateKeys(locale, fallbackLocale).map((key) => texts[key])
  return [...nearest, ...Object.values(texts)].find((text) => text?.trim()) ?? ''
}

/** What a drama or an episode of the catalogue is called, and what it is about. */
export const resolveCatalogTexts = (
  { title, titleI18n, description, descriptionI18n }: DramaCatalogItem | DramaCatalogEpisode,
  locale: string,
) => ({
  title: resolveLocalizedText(titleI18n, locale) || title || '',
  description: resolveLocalizedText(descriptionI18n, locale) || description || '',
})
