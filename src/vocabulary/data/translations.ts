import type { TranslationMap } from '@/core/records/course'
import translations from './translations.json'

/** What a Korean text of the day lessons means, or how a topic is called, in the other languages. */
export const translationsOf = (text: string): TranslationMap | undefined =>
  (translations as Record<string, TranslationMap>)[text]
