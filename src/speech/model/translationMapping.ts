import type { WordAlignmentEntry } from '../types'

const MARKS = /[.,?!:;…~\-"'’“”()[\]{}]/g
/** Japanese and Chinese are written without spaces. */
const UNSPACED = /[\u3040-\u30ff\u3400-\u9fff]/
const EDGE_MARKS = /^[.,?!:;…~\-"'()。、？！「」『』]+|[.,?!:;…~\-"'()。、？！「」『』]+$/g
const SHORTEST_PART = 3

const clean = (text: string) => text.toLowerCase().replace(MARKS, '').trim()
const splitWords = (text: string) => text.trim().split(/\s+/).filter(Boolean)

export const getMappableEntries = (alignment: WordAlignmentEntry[]): WordAlignmentEntry[] =>
  alignment.filter(({ korean, native }) => korean.trim() && native.trim())

/** The entry that a word of the Korean sentence belongs to. */
export function getKoreanMappingIndex(word: string, entries: WordAlignmentEntry[]): number | null {
  const own = clean(word)
  if (!own) return null
  const others = entries.map(({ korean }) => clean(korean))
  const same = others.indexOf(own)
  const found = same >= 0 ? same : others.findIndex((one) => one && (one.includes(own) || own.includes(one)))
  return found < 0 ? null : found
}

type TranslationPart = { text: string; mapping: number | null }

/** The translation in parts, each with the entry it translates. Entries are looked for from left to right. */
export const mapTranslation = (text: string, entries: WordAlignmentEntry[]): TranslationPart[] =>
  UNSPACED.test(text) ? mapCharacters(text.trim(), entries) : mapWords(text, entries)

const isSame = (a: string, b: string) => a === b
const isPart = (a: string, b: string) =>
  a === b || (Math.min(a.length, b.length) >= SHORTEST_PART && (a.includes(b) || b.includes(a)))

function mapWords(text: string, entries: WordAlignmentEntry[]): TranslationPart[] {
  const parts: TranslationPart[] = splitWords(text).map((word, index) => ({
    text: index === 0 ? word : ` ${word}`,
    mapping: null,
  }))
  const words = parts.map((part) => clean(part.text))
  let cursor = 0
  entries.forEach(({ native }, mapping) => {
    const wanted = splitWords(native).map(clean).filter(Boolean)
    if (wanted.length === 0) return
    const find = (matches: typeof isSame) =>
      words.findIndex(
        (_, start) =>
          start >= cursor && wanted.every((word, offset) => matches(words[start + offset] ?? '', word)),
      )
    const same = find(isSame)
    const start = same >= 0 ? same : find(isPart)
    if (start < 0) return
    cursor = start + wanted.length
    for (const part of parts.slice(start, cursor)) part.mapping = mapping
  })
  return parts
}

function mapCharacters(text: string, entries: WordAlignmentEntry[]): TranslationPart[] {
  const parts: TranslationPart[] = []
  let cursor = 0
  entries.forEach(({ native }, mapping) => {
    const wanted = native.trim().replace(EDGE_MARKS, '')
    const start = wanted ? text.indexOf(wanted, cursor) : -1
    if (start < 0) return
    if (start > cursor) parts.push({ text: text.slice(cursor, start), mapping: null })
    cursor = start + wanted.length
    parts.push({ text: text.slice(start, cursor), mapping })
  })
  if (cursor < text.length) parts.push({ text: text.slice(cursor), mapping: null })
  return parts
}
