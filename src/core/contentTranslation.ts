import { i18n, isSupportedLanguage } from '@/core/i18n'
import type { TranslationMap } from '@/core/records/course'

type Text = string | null | undefined

/** The language content is shown in: the app's own, "en" for anything that has no translations. */
export const getCurrentLanguage = (): string => (isSupportedLanguage(i18n.language) ? i18n.language : 'en')

const isFilled = (value: unknown): value is string => typeof value === 'string' && value.trim() !== ''

/** The texts of a translation record, in its order; anything else in it is no translation. */
function textsOf(record: unknown): [string, string][] {
  if (typeof record !== 'object' || record === null || Array.isArray(record)) return []
  return Object.entries(record).filter((entry): entry is [string, string] => typeof entry[1] === 'string')
}

export function getTranslated(
  text: Text,
  record?: TranslationMap | null,
  language = getCurrentLanguage(),
): string {
  return (language !== 'en' && record?.[language]) || (text ?? '')
}

/** As `getTranslated`, and any other filled translation before nothing at all. */
export function resolveCourseItemI18nText(text: Text, record?: unknown, language?: string): string {
  const texts = textsOf(record)
  const own = language && language !== 'en' && isSupportedLanguage(language) ? language : getCurrentLanguage()
  const translated = getTranslated(text, Object.fromEntries(texts), own)
  if (isFilled(translated)) return translated

  const korean = (language ?? i18n.language).toLowerCase().startsWith('ko')
    ? texts.find(([code, entry]) => code === 'ko' && isFilled(entry))
    : undefined
  return (korean ?? texts.find(([, entry]) => isFilled(entry)))?.[1] ?? text?.trim() ?? ''
}

function preferredKeys(language: string): string[] {
  const tag = language.toLowerCase()
  if (tag.startsWith('ko')) return ['ko', 'en']
  if (tag.startsWith('zh-tw') || tag.includes('hant')) return ['zh-TW', 'zhHant', 'en']
  const base = tag.split('-')[0] ?? ''
  return base !== 'en' && isSupportedLanguage(base) ? [base, 'en'] : ['en']
}

/** For records that carry English too: the language's entry, the English one, then the text; trimmed. */
export function resolveI18nFieldDisplayText(text: Text, record?: unknown, language?: string): string {
  const texts = new Map(textsOf(record))
  const key = preferredKeys(language ?? i18n.language ?? 'en').find((code) => isFilled(texts.get(code)))
  return (key ? texts.get(key) : text)?.trim() ?? ''
}

export type TranslatedSegment = {
  en?: string | null
  ja?: string | null
  es?: string | null
  de?: string | null
  fr?: string | null
  'zh-TW'?: string | null
  en_i18n?: TranslationMap | null
}

/** The translation of a sentence of a simulation, a drama or a clip. */
export function getSegmentTranslation(
  segment: TranslatedSegment | null | undefined,
  language = getCurrentLanguage(),
): string {
  if (!segment) return ''
  if (language === 'en') return segment.en ?? ''
  const own = segment[language as keyof Omit<TranslatedSegment, 'en_i18n'>]
  return own || segment.en_i18n?.[language === 'zh-TW' ? 'zhHant' : language] || (segment.en ?? '')
}

type BreakdownItem = { english_translation?: string | null } & {
  [column in `translation_${'ja' | 'es' | 'de' | 'fr' | 'zh-TW'}`]?: string | null
}

export function getBreakdownTranslation(
  item: BreakdownItem | null | undefined,
  language = getCurrentLanguage(),
): string {
  return item?.[`translation_${language}` as 'translation_ja'] || (item?.english_translation ?? '')
}

/** Is there anything to show on a scene's intro or outro card? */
export const courseItemHasSceneCopy = (imageUrl: unknown, text: unknown, record: unknown): boolean =>
  isFilled(imageUrl) || isFilled(text) || textsOf(record).some(([, entry]) => isFilled(entry))
