import { device } from '@/platform/device'

const NATIVE_LANGUAGES = ['en', 'es', 'fr', 'de', 'ja', 'zh', 'pt', 'it', 'ru'] as const
type NativeLanguage = (typeof NATIVE_LANGUAGES)[number]

export type SignupMetadata = Record<string, unknown>

/** "pt_BR" → "pt". Null for anything that is none of the nine languages. */
export function normalizeNativeLanguageCode(value: unknown): NativeLanguage | null {
  if (typeof value !== 'string') return null
  const code = value.trim().toLowerCase().split(/[-_]/)[0]
  return NATIVE_LANGUAGES.find((language) => language === code) ?? null
}

export function getDeviceNativeLanguage(): NativeLanguage {
  for (const { languageCode, languageTag } of device.locales()) {
    const code = normalizeNativeLanguageCode(languageCode) ?? normalizeNativeLanguageCode(languageTag)
    if (code) return code
  }
  return 'en'
}

/** What a new profile starts from, completed with what the device knows. */
export function mergeSignupProfileMetadata(metadata: SignupMetadata = {}): SignupMetadata {
  const timezone = typeof metadata.timezone === 'string' ? metadata.timezone.trim() : ''
  return {
    ...metadata,
    native_language: normalizeNativeLanguageCode(metadata.native_language) ?? getDeviceNativeLanguage(),
    timezone: timezone || device.timeZone(),
  }
}
