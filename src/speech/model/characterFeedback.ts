import type { WordFeedback, WordFeedbackStatus } from '../types'
import { getReferenceFeedbacks } from './pronunciationFeedback'
import { tokenizeKorean as splitWords } from './transcriptMatching'

const PUNCTUATION = '.,?!:;…~-'

type PlacedWord = { word: string; start: number }

/** The words of a sentence and where each begins. */
export function tokenizeKorean(text: string): PlacedWord[] {
  let cursor = 0
  return splitWords(text).map((word) => {
    const start = text.indexOf(word, cursor)
    cursor = start + word.length
    return { word, start }
  })
}

/** For each character: its word's place and status. Punctuation goes with the word it ends. */
export function getCharacterFeedback(text: string, feedbacks: WordFeedback[]) {
  const characters = Array.from({ length: text.length }, () => ({
    status: 'pending' as WordFeedbackStatus,
    word: null as number | null,
  }))
  const statuses = getReferenceFeedbacks(feedbacks)
  tokenizeKorean(text).forEach(({ word, start }, place) => {
    let end = start + word.length
    while (end < text.length && PUNCTUATION.includes(text[end]!)) end += 1
    characters.fill({ status: statuses[place]?.status ?? 'pending', word: place }, start, end)
  })
  return characters
}

/** Consecutive characters that are all hidden or all shown. */
export function getMaskedRuns(length: number, isMasked: (index: number) => boolean) {
  const runs: { start: number; end: number; masked: boolean }[] = []
  for (let index = 0; index < length; index += 1) {
    const last = runs.at(-1)
    if (last?.masked === isMasked(index)) last.end = index + 1
    else runs.push({ start: index, end: index + 1, masked: isMasked(index) })
  }
  return runs
}
