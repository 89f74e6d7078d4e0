import i18n, { type ResourceLanguage } from 'i18next'
import { initReactI18next } from 'react-i18next'
import { LoggerService } from '@/core/loggerService'
import en from '@/locales/en'
import { device } from '@/platform/device'
import type { DeviceLocale } from '@/platform/device/types'

export const SUPPORTED_LANGUAGES = ['en', 'ja', 'es', 'zh-TW', 'de', 'fr'] as const
type SupportedLanguage = (typeof SUPPORTED_LANGUAGES)[number]

type LoadTables = () => Promise<{ default: ResourceLanguage }>

/** The tables of the other languages; only the learner's own is loaded. What is missing is shown in English. */
const LANGUAGE_TABLES: Partial<Record<SupportedLanguage, LoadTables>> = {
  ja: () => import('@/locales/ja'),
  es: () => import('@/locales/es'),
  'zh-TW': () => import('@/locales/zh-TW'),
  de: () => import('@/locales/de'),
  fr: () => import('@/locales/fr'),
}

export const isSupportedLanguage = (code: unknown): code is SupportedLanguage =>
  (SUPPORTED_LANGUAGES as readonly unknown[]).includes(code)

export function mapLocaleToSupportedLanguage(
  locale?: Partial<DeviceLocale> | null,
): SupportedLanguage | null {
  const tag = locale?.languageTag?.toLowerCase() ?? ''
  const code = locale?.languageCode?.toLowerCase() ?? ''
  if (code === 'zh') return /tw|hant|hk|mo/.test(tag) ? 'zh-TW' : null
  return isSupportedLanguage(code) ? code : null
}

/** The first of the owner's languages that the app speaks. */
export const deviceLanguage = (): SupportedLanguage =>
  device
    .locales()
    .map(mapLocaleToSupportedLanguage)
    .find((match) => match !== null) ?? 'en'

const language = deviceLanguage()

i18n.use(initReactI18next).init({
  lng: language,
  fallbackLng: 'en',
  resources: { en },
  ns: Object.keys(en),
  defaultNS: 'common',
  initAsync: false,
  interpolation: { escapeValue: false },
  react: { useSuspense: false, bindI18nStore: 'added' },
  saveMissing: false,
  returnEmptyString: false,
})

// Browsers choose the forms of Chinese characters, and screen readers their voice, by this.
if (typeof document !== 'undefined') document.documentElement.lang = language

/** Adds a language's texts; without them English shows. */
export async function loadTexts(code: SupportedLanguage, load = LANGUAGE_TABLES[code]): Promise<void> {
  try {
    const tables = (await load?.())?.default
    for (const [namespace, texts] of Object.entries(tables ?? {})) {
      i18n.addResourceBundle(code, namespace, texts)
    }
    // `resolvedLanguage` is worked out only at a change of language, from the tables that are there by then.
    if (tables && i18n.language === code) await i18n.changeLanguage(code)
  } catch (error) {
    LoggerService.warn('i18n', 'Language table could not be loaded', { language: code, error })
  }
}

/** Settles when the texts of the learner's language are there, or can't be had. */
export const languageReady: Promise<void> = loadTexts(language)

/** In lower case where the language has it so: German nouns keep their capitals. */
export const inLowerCase = (text: string) => (i18n.language === 'de' ? text : text.toLowerCase())

/** Whether a counted noun stands in the singular: in French also after 0. */
export const isSingular = (count: number) => count === 1 || (count === 0 && i18n.language === 'fr')

export { i18n }
