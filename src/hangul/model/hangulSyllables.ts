/** The composition tables of Korean syllables, in Unicode order, written as compatibility jamo. */

export const HANGUL_INITIAL_JAMO = [...'ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ']
export const HANGUL_MEDIAL_JAMO = [...'ㅏㅐㅑㅒㅓㅔㅕㅖㅗㅘㅙㅚㅛㅜㅝㅞㅟㅠㅡㅢㅣ']
/** Index 0 means that the syllable has no final. */
export const HANGUL_FINAL_JAMO = ['', ...'ㄱㄲㄳㄴㄵㄶㄷㄹㄺㄻㄼㄽㄾㄿㅀㅁㅂㅄㅅㅆㅇㅈㅊㅋㅌㅍㅎ']

/** Letters written as two others, in the order in which they are written and typed. */
export const HANGUL_COMPOUND_JAMO: Readonly<Record<string, readonly [string, string]>> = {
  ㄳ: ['ㄱ', 'ㅅ'],
  ㄵ: ['ㄴ', 'ㅈ'],
  ㄶ: ['ㄴ', 'ㅎ'],
  ㄺ: ['ㄹ', 'ㄱ'],
  ㄻ: ['ㄹ', 'ㅁ'],
  ㄼ: ['ㄹ', 'ㅂ'],
  ㄽ: ['ㄹ', 'ㅅ'],
  ㄾ: ['ㄹ', 'ㅌ'],
  ㄿ: ['ㄹ', 'ㅍ'],
  ㅀ: ['ㄹ', 'ㅎ'],
  ㅄ: ['ㅂ', 'ㅅ'],
  ㅘ: ['ㅗ', 'ㅏ'],
  ㅙ: ['ㅗ', 'ㅐ'],
  ㅚ: ['ㅗ', 'ㅣ'],
  ㅝ: ['ㅜ', 'ㅓ'],
  ㅞ: ['ㅜ', 'ㅔ'],
  ㅟ: ['ㅜ', 'ㅣ'],
  ㅢ: ['ㅡ', 'ㅣ'],
}

const FIRST_SYLLABLE = 0xac00
const LAST_SYLLABLE = 0xd7a3

/** Positions in the three tables; `final` 0 means none. */
type HangulSyllableIndexes = { initial: number; medial: number; final: number }

type HangulSyllableParts = { initial: string; medial: string; final: string | null }

/** Null for anything but exactly one precomposed syllable. */
export function getHangulSyllableIndexes(character: string): HangulSyllableIndexes | null {
  const code = character.codePointAt(0)
  if (character.length !== 1 || code === undefined || code < FIRST_SYLLABLE || code > LAST_SYLLABLE)
    return null
  const offset = code - FIRST_SYLLABLE
  return {
    initial: Math.floor(offset / 588),
    medial: Math.floor((offset % 588) / 28),
    final: offset % 28,
  }
}

export function isHangulSyllable(character: string): boolean {
  return getHangulSyllableIndexes(character) !== null
}

/** The precomposed syllables of a text, in order; everything else is dropped. */
export function getHangulSyllables(text: string): string[] {
  return [...text].filter(isHangulSyllable)
}

/** The letters of exactly one precomposed syllable; null for anything else. */
export function decomposeHangulSyllable(text: string): HangulSyllableParts | null {
  const indexes = getHangulSyllableIndexes(text)
  if (!indexes) return null
  return {
    initial: HANGUL_INITIAL_JAMO[indexes.initial]!,
    medial: HANGUL_MEDIAL_JAMO[indexes.medial]!,
    final: HANGUL_FINAL_JAMO[indexes.final] || null,
  }
}

export function composeHangulSyllable({ initial, medial, final }: HangulSyllableIndexes): string {
  return String.fromCharCode(FIRST_SYLLABLE + (initial * 21 + medial) * 28 + final)
}
