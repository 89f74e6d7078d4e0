import { expandBlanks, injectBlankWords } from '../expandBlanks'
import type { SegmentWordTiming } from '../types'

export const buildDisplayKoreanText = expandBlanks

export const buildDisplayWords = (
  koreanText: string,
  words: SegmentWordTiming[] | undefined,
): SegmentWordTiming[] => injectBlankWords(koreanText, words) ?? []

type Place = { word: string; found: boolean; following: string | null }

/** Where each word stands in the text, and the text between it and the next one. */
function locateWords(text: string, words: SegmentWordTiming[]): Place[] {
  let cursor = 0
  return words.map(({ word }, index) => {
    const at = word ? text.indexOf(word, cursor) : -1
    if (at < 0) return { word, found: false, following: null }
    cursor = at + word.length
    const next = words[index + 1]
    if (!next) return { word, found: true, following: text.slice(cursor) }
    const nextAt = next.word ? text.indexOf(next.word, cursor) : -1
    return { word, found: true, following: nextAt < 0 ? null : text.slice(cursor, nextAt) }
  })
}

/** Each word with the text up to the next one, so that the parts in a row make up the sentence. */
export const buildRenderedWordParts = (
  text: string,
  words: SegmentWordTiming[],
): { content: string; key: string }[] =>
  locateWords(text, words).map(({ word, found, following }, index) => {
    const isLast = index === words.length - 1
    const ending = found ? (following ?? '') : word && !isLast ? ' ' : ''
    return { content: word + ending, key: `${word}-${index}` }
  })

export const getWordParts = (text: string, words: SegmentWordTiming[]): string[] =>
  words.length === 0
    ? text.split(' ')
    : locateWords(text, words).map(({ word, following }) => word + (following ?? ''))

export const getWordList = (text: string, words: SegmentWordTiming[] | undefined): string[] =>
  getWordParts(text, words ?? [])
