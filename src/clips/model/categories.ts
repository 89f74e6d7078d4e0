const LOCALES = ['ko', 'en', 'ja', 'es', 'de', 'zh-TW', 'fr'] as const
export type LabelLocale = (typeof LOCALES)[number]
export type CategoryId = 'kdrama' | 'daily_life' | 'topik' | 'travel'
export type ContentType = 'video' | 'word'

export type Category = {
  id: CategoryId
  emoji: string
  appliesTo: readonly ContentType[]
  labels: Record<LabelLocale, string>
}

const everywhere = (label: string) =>
  Object.fromEntries(LOCALES.map((locale) => [locale, label])) as Category['labels']

/** The topics of the clips, in the order of the menu. */
export const CATEGORIES: readonly Category[] = [
  {
    id: 'kdrama',
    emoji: '🎬',
    appliesTo: ['video'],
    labels: { ...everywhere('K-Drama'), ko: 'K드라마', ja: 'Kドラマ' },
  },
  {
    id: 'daily_life',
    emoji: '💬',
    appliesTo: ['video', 'word'],
    labels: {
      ko: '일상',
      en: 'Daily Life',
      ja: '日常',
      es: 'Vida diaria',
      de: 'Alltag',
      'zh-TW': '日常',
      fr: 'Vie quotidienne',
    },
  },
  { id: 'topik', emoji: '📖', appliesTo: ['video', 'word'], labels: everywhere('TOPIK') },
  {
    id: 'travel',
    emoji: '✈️',
    appliesTo: ['video', 'word'],
    labels: {
      ko: '여행',
      en: 'Travel',
      ja: '旅行',
      es: 'Viajes',
      de: 'Reisen',
      'zh-TW': '旅行',
      fr: 'Voyage',
    },
  },
]

export const CATEGORY_BY_ID: ReadonlyMap<unknown, Category> = new Map(CATEGORIES.map((one) => [one.id, one]))

export const isValidCategoryId = (value: unknown): value is CategoryId => CATEGORY_BY_ID.has(value)

export const getCategoryLabel = (id: string, locale: LabelLocale): string =>
  CATEGORY_BY_ID.get(id)?.labels[locale] ?? id

export const resolveLocale = (language = ''): LabelLocale =>
  LOCALES.find((locale) => locale === language || locale === language.split('-')[0]) ?? 'en'
