import type { Row } from '../../database'

/** Readers of documents whose form is not known yet. */

export const languages = ['ja', 'es', 'zh-TW', 'de', 'fr']

/** The languages for which a map has no text; unlike a column's map, it must hold English too. */
export const lackingLanguages = (map: unknown): string[] =>
  ['en', ...languages].filter((language) => text(record(map)[language]) === '')

export const records = (value: unknown): Row[] =>
  Array.isArray(value) ? value.filter((item): item is Row => typeof item === 'object' && item !== null) : []

export const record = (value: unknown): Row =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Row) : {}

export const text = (value: unknown): string => (typeof value === 'string' ? value.trim() : '')

export const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((item): item is string => typeof item === 'string') : []

export function groupBy(rows: Row[], key: (row: Row) => string): Map<string, Row[]> {
  const groups = new Map<string, Row[]>()
  for (const row of rows) groups.set(key(row), [...(groups.get(key(row)) ?? []), row])
  return groups
}

const buckets = ['video-simulations', 'word-media', 'audio-files', 'call-assets']

/** Where a picture or a recording lies; null for an address outside this project. */
export function mediaPath(reference: unknown, bucket = 'video-simulations'): string | null {
  const name = text(reference)
  if (name === '' || /^https?:\/\//.test(name)) return null
  const plain = name.replace(/^\/+/, '').split('?')[0]!
  return buckets.includes(plain.split('/')[0]!) ? plain : `${bucket}/${plain}`
}

export const wordFolder = (word: Row): string => {
  const key = text(word.storage_key)
  if (/^(words|sentences)\//.test(key)) return `word-media/${key}`
  return `word-media/${word.media_type === 'sentence' ? 'sentences' : 'words'}/${key}`
}
