/** Korean text without a dictionary: romanization, and words without their endings. */

export { romanize } from './koreanSounds.ts'

/** Also what is typed as letters alone: ㅇㅇ, ㅋㅋ. */
export const isKorean = (text: string) => /[\uac00-\ud7a3ㄱ-ㅣ]/.test(text)

export const withoutPunctuation = (text: string) =>
  text
    .replace(/[\p{P}\p{S}]/gu, '')
    .replace(/\s+/g, ' ')
    .trim()

const particles = '이 가 은 는 을 를 에 에서 도 만 하고 한테 까지 로 으로 이에요 예요'.split(' ')

/** The word itself, then what it may be without a particle: 학교에서 → 학교. */
export const stems = (word: string): string[] =>
  [
    word,
    ...particles.filter((ending) => word.endsWith(ending)).map((ending) => word.slice(0, -ending.length)),
  ].filter((stem) => stem !== '')

/** What is left of a text however it was typed: no case, blanks or punctuation. */
export const lettersOf = (text: string) =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, '')
