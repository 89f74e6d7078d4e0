import { getTranslated } from '@/core/contentTranslation'
import { isRecord } from '@/core/isRecord'
import type { TranslationMap } from '@/core/records/course'
import type { KoreanLevel } from '@/core/records/lesson'
import {
  HOME_LEARNING_PATH_NODE_KINDS,
  HOME_LEARNING_PATH_NODE_TONES,
  type HomeLearningPathNodeKind,
  type HomeLearningPathNodeTone,
  type HomeLevelWindowRow,
  type HomeNodeRow,
  type HomeUnitRow,
  type HomeVocaItemLinkRow,
  type HomeVocaItemRow,
  type HomeWordMediaRow,
} from './types'

type Fields = Record<string, unknown>

const OFFERED_LEVELS: readonly string[] = ['absolute_beginner', 'beginner', 'elementary', 'intermediate']

/** Text that holds more than blanks, else null. */
export const readString = (value: unknown): string | null =>
  typeof value === 'string' && value.trim() ? value : null

export const readNumber = <T>(value: unknown, fallback: T): number | T =>
  typeof value === 'number' && Number.isFinite(value) ? value : fallback

const readTranslations = (value: unknown): TranslationMap | undefined =>
  isRecord(value) ? (value as TranslationMap) : undefined

/** A row's title in the learner's language. */
export const readTitle = ({ title, title_i18n }: Fields): string | null =>
  readString(getTranslated(readString(title), readTranslations(title_i18n)))

const readTone = (value: unknown): HomeLearningPathNodeTone | null =>
  HOME_LEARNING_PATH_NODE_TONES.find((tone) => tone === value) ?? null

const readKind = (value: unknown): HomeLearningPathNodeKind | null =>
  HOME_LEARNING_PATH_NODE_KINDS.find((kind) => kind === value) ?? null

/** One row that content editors got wrong costs that row, never the path. */
const readRows = <T>(data: unknown, read: (row: Fields, position: number) => T | null): T[] =>
  Array.isArray(data) ? data.flatMap((row, index) => (isRecord(row) ? (read(row, index + 1) ?? []) : [])) : []

export const toNodeRows = (data: unknown): HomeNodeRow[] =>
  readRows(data, (row, position) => {
    const id = readString(row.id)
    const kind = readKind(row.kind)
    if (!id || !kind) return null
    return {
      id,
      kind,
      unit_id: readString(row.unit_id),
      sort_order: readNumber(row.sort_order, position),
      tone: readTone(row.tone),
      story_drama_id: readString(row.story_drama_id),
      story_episode_id: readString(row.story_episode_id),
      set_number: readNumber(row.set_number, null),
    }
  })

export const toUnitRows = (data: unknown): HomeUnitRow[] =>
  readRows(data, (row) => {
    const id = readString(row.id)
    const sort_order = readNumber(row.sort_order, 0)
    if (!id || sort_order <= 0) return null
    return { id, sort_order, title: readTitle(row), tone: readTone(row.tone) }
  })

export const toLevelWindowRows = (data: unknown): HomeLevelWindowRow[] =>
  readRows(data, (row) => {
    const start = readNumber(row.start_unit_order, 0) || readNumber(row.start_sort_order, 0)
    if (!OFFERED_LEVELS.includes(row.korean_level as string) || start <= 0) return null
    const end = readNumber(row.end_unit_order, readNumber(row.end_sort_order, null))
    return { korean_level: row.korean_level as KoreanLevel, start, end }
  })

export const toVocaItemLinkRows = (data: unknown): HomeVocaItemLinkRow[] =>
  readRows(data, (row) => {
    const node_id = readString(row.node_id)
    const word_media_key = readString(row.word_media_key)
    if (!node_id || !word_media_key) return null
    return { node_id, word_media_key, sort_order: readNumber(row.sort_order, 0) }
  })

export const toWordMediaRows = (data: unknown): HomeWordMediaRow[] =>
  readRows(data, (row) => {
    const storage_key = readString(row.storage_key)
    const word_kor = readString(row.word_kor)
    const roman = readString(row.roman)
    const meaning_en = readString(row.meaning_en)
    if (!storage_key || !word_kor || !roman || !meaning_en) return null
    const media_type = row.media_type === 'sentence' ? 'sentence' : 'word'
    const meaning_i18n = readTranslations(row.meaning_i18n)
    return { storage_key, media_type, word_kor, roman, meaning_en, meaning_i18n }
  })

export const buildVocaRowsFromLinks = ({
  links,
  words,
}: {
  links: HomeVocaItemLinkRow[]
  words: HomeWordMediaRow[]
}): HomeVocaItemRow[] => {
  const wordsByKey = new Map(words.map(({ storage_key, ...word }) => [storage_key, word]))
  return links.flatMap((link) => {
    const word = wordsByKey.get(link.word_media_key)
    return word ? { ...link, ...word } : []
  })
}
