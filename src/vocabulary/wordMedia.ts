import { TranslationsSchema } from '@/core/recordSchemas'
import { boolean, type Infer, nullable, oneOf, row, text } from '@/core/schema'
import type { CardRequirements, WordMedia } from './types'

export const WORD_MEDIA_SELECT =
  'storage_key, word_kor, roman, meaning_en, meaning_i18n, media_type, has_overlay, has_image, has_audio, updated_at'

export const WordMediaSchema = row({
  storage_key: text,
  word_kor: text,
  roman: text,
  meaning_en: text,
  meaning_i18n: TranslationsSchema,
  media_type: oneOf(['word', 'sentence']),
  has_overlay: boolean,
  has_image: boolean,
  has_audio: boolean,
  updated_at: nullable(text),
})
export type WordMediaRow = Infer<typeof WordMediaSchema>

export const mapWordMedia = (row: WordMediaRow): WordMedia => ({
  storageKey: row.storage_key,
  wordKor: row.word_kor,
  roman: row.roman,
  meaningEn: row.meaning_en,
  meaningI18n: row.meaning_i18n ?? undefined,
  mediaType: row.media_type,
  hasOverlay: row.has_overlay,
  hasImage: row.has_image,
  hasAudio: row.has_audio,
  updatedAt: row.updated_at ?? undefined,
})

export const meetsRequirements = (media: WordMedia, requirements: CardRequirements): boolean =>
  (requirements.mediaType === 'any' || media.mediaType === requirements.mediaType) &&
  (!requirements.hasImage || media.hasImage) &&
  (!requirements.hasAudio || media.hasAudio) &&
  (!requirements.maxLength || media.wordKor.length <= requirements.maxLength)
