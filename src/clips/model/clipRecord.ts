import { isRecord } from '@/core/isRecord'
import { type CategoryId, isValidCategoryId } from './categories'
import type { Stretch, SubtitleEntry, SubtitleWordTiming } from './subtitles'

export type VideoSubtitleData = {
  video_id: string
  video_title: string
  video_duration: number
  subtitles_data: SubtitleEntry[]
  channel_url: string | null
  category_id: CategoryId | null
  subcategory_ids: string[]
}

const isText = (value: unknown): value is string => typeof value === 'string'
const textOf = (value: unknown) => (isText(value) ? value : '')
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])
const textsOf = (value: unknown): Record<string, string> =>
  Object.fromEntries(
    Object.entries(isRecord(value) ? value : {}).filter((entry): entry is [string, string] =>
      isText(entry[1]),
    ),
  )

const isTimed = (value: unknown): value is Stretch & Record<string, unknown> =>
  isRecord(value) && Number.isFinite(value.startTime) && Number.isFinite(value.endTime)

/** All words or none: a line that lacks one would read wrongly. */
function toWords(stored: unknown): SubtitleWordTiming[] {
  const all = listOf(stored)
  const words = all.filter(isTimed).filter(({ word }) => textOf(word))
  if (words.length < all.length) return []
  return words.map(({ word, roman, particle, meaning, startTime, endTime }) => ({
    word: textOf(word),
    roman: textOf(roman),
    particle: textOf(particle),
    meaning: textsOf(meaning),
    startTime,
    endTime,
  }))
}

const toLines = (stored: unknown): SubtitleEntry[] =>
  listOf(stored)
    .filter(isTimed)
    .filter(({ text }) => textOf(text))
    .map((line) => ({
      ...textsOf(line),
      text: textOf(line.text),
      startTime: line.startTime,
      endTime: line.endTime,
      en_i18n: textsOf(line.en_i18n),
      wordTimings: toWords(line.wordTimings),
    }))

/** Takes from a row what can be used, so that a bad one costs only itself. Null without an id. */
export function toVideoSubtitleData(row: unknown): VideoSubtitleData | null {
  if (!isRecord(row) || !textOf(row.video_id)) return null
  const topic = isRecord(row.practice_scenarios) ? row.practice_scenarios : {}
  return {
    video_id: textOf(row.video_id),
    video_title: textOf(row.video_title),
    video_duration: Number(row.video_duration) || 0,
    subtitles_data: toLines(row.subtitles_data),
    channel_url: textOf(row.channel_url) || null,
    category_id: isValidCategoryId(topic.category_id) ? topic.category_id : null,
    subcategory_ids: [topic.subcategory_ids ?? topic.subcategory_id ?? topic.source].flat().filter(isText),
  }
}
