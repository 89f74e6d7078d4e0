/** Korean text without a dictionary: romanization, and words without their endings. */

export { romanize } from './koreanSounds.ts'

export const isKorean = (text: string) => /[\uac00-\ud7a3]/.test(text)

export const withoutPunctuation = (text: string) =>
  text
    .replace(/[\p{P}\p{S}]/gu, '')
    .replace(/\s+/g, ' ')
    .trim()

/** The word itself, then the word with one, two and three syllables less: 학교에서 → 학교에, 학교, 학. */
export const stems = (word: string): string[] =>
  [0, 1, 2, 3].map((cut) => word.slice(0, word.length - cut)).filter((stem) => stem !== '')

/** What is left of a text however it was typed: no case, blanks or punctuation. */
export const lettersOf = (text: string) =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, '')
