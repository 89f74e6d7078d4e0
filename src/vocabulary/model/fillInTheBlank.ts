import type { WordOption } from '@/core/records/lesson'
import type { WordMedia } from '../types'

type BlankedSentence = {
  sentence: string
  sentenceRomanization: string
  answer: WordOption
}

const BLANK = '___'
const WRONG_WORDS = 3

export const splitWords = (text: string): string[] => text.trim().split(/\s+/)

/** A word without the punctuation and written laughter at its end. */
const stripKorean = (word: string) => word.replace(/[?!.,~ㅋㅎ]+$/, '')
const stripRoman = (word = '') => word.replace(/[?!.,~]+$/, '')

function getBlankPosition(words: string[]): number {
  const last = words.length - 1
  if (words.length === 1 || words[last]!.length > 1) return last
  return words.length >= 3 ? last - 1 : Math.floor(words.length / 2)
}

/** The sentence with one word left out; null when nothing but punctuation could be asked. */
export function blankSentence({ wordKor, roman }: WordMedia): BlankedSentence | null {
  const words = splitWords(wordKor)
  const romanWords = splitWords(roman)
  const fromTheEnd = [...words.keys()].reverse()
  const position = [getBlankPosition(words), ...fromTheEnd].find((index) => stripKorean(words[index]!))
  if (position === undefined) return null
  const answer = stripKorean(words[position]!)
  const ending = words[position]!.slice(answer.length)
  const blank = (parts: string[], text: string) =>
    parts.map((part, index) => (index === position ? text : part)).join(' ')
  return {
    sentence: blank(words, BLANK + ending),
    sentenceRomanization: blank(romanWords, BLANK),
    answer: { word: answer, romanization: stripRoman(romanWords[position]) },
  }
}

/** The first syllable without its final consonant: 해요 and 했어요 begin alike. */
const beginningOf = (word: string) => Math.floor((word.charCodeAt(0) - 0xac00) / 28)

/**
 * Wrong words for a blank, from the sentences and words around it. Those that end alike or also close a sentence come
 * first: the only verb among nouns would give itself away. Another form of the same verb comes last: it might be right.
 */
export function generateWordDistractors(answer: string, pool: readonly WordMedia[]): WordOption[] {
  const found = new Map<string, { option: WordOption; closes: boolean }>()
  for (const { wordKor, roman } of pool) {
    const words = splitWords(wordKor)
    const romanWords = splitWords(roman)
    for (const [index, raw] of words.entries()) {
      const word = stripKorean(raw)
      const closes = words.length > 1 && index === words.length - 1
      if (word && !found.has(word))
        found.set(word, { option: { word, romanization: stripRoman(romanWords[index]) }, closes })
    }
  }
  const closes = found.get(answer)?.closes ?? false
  found.delete(answer)
  const likeness = (one: { option: WordOption; closes: boolean }) =>
    (one.option.word!.at(-1) === answer.at(-1) ? 2 : 0) +
    (one.closes === closes ? 1 : 0) -
    (beginningOf(one.option.word!) === beginningOf(answer) ? 4 : 0)
  return [...found.values()]
    .sort((a, b) => likeness(b) - likeness(a))
    .slice(0, WRONG_WORDS)
    .map(({ option }) => option)
}
