import type { HangulTypingStep } from '../types'
import { decomposeHangulSyllable, HANGUL_COMPOUND_JAMO, isHangulSyllable } from './hangulSyllables'

const BASE_TYPING_KEYS = new Set('ㄱㄴㄷㄹㅁㅂㅅㅇㅈㅊㅋㅌㅍㅎㅏㅑㅓㅕㅗㅛㅜㅠㅡㅣㅐㅔ')

const SHIFTED_JAMO_BASE_KEYS: Readonly<Record<string, string>> = {
  ㄲ: 'ㄱ',
  ㄸ: 'ㄷ',
  ㅃ: 'ㅂ',
  ㅆ: 'ㅅ',
  ㅉ: 'ㅈ',
  ㅒ: 'ㅐ',
  ㅖ: 'ㅔ',
}

/** What a key shows and types while shift is on; other keys stay as they are. */
export const SHIFTED_KEY_LABELS: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(SHIFTED_JAMO_BASE_KEYS).map(([shifted, base]) => [base, shifted]),
)

function buildJamoSteps(jamo: string): HangulTypingStep[] {
  if (BASE_TYPING_KEYS.has(jamo)) return [{ key: jamo, outputJamo: jamo }]
  const base = SHIFTED_JAMO_BASE_KEYS[jamo]
  if (base) return [{ key: 'shift' }, { key: base, outputJamo: jamo }]
  const parts = HANGUL_COMPOUND_JAMO[jamo]
  if (parts) {
    const [first, second] = parts
    return [
      { key: first, outputJamo: first },
      { key: second, outputJamo: jamo, replacePreviousOutput: 1 },
    ]
  }
  throw new Error(`Unsupported Hangul jamo: ${jamo}`)
}

function buildSyllableSteps(character: string): HangulTypingStep[] {
  const parts = decomposeHangulSyllable(character)
  if (!parts) throw new Error(`Unsupported Hangul typing character: ${character}`)
  const letters = [parts.initial, parts.medial, ...(parts.final ? [parts.final] : [])]
  return letters.flatMap(buildJamoSteps)
}

/** The key presses that type a text of syllables and plain spaces; throws for any other character. */
export function buildHangulTypingInputSequence(text: string): HangulTypingStep[] {
  return [...text].flatMap((character) =>
    character === ' ' ? [{ key: 'space' }] : buildSyllableSteps(character),
  )
}

export function canBuildHangulTypingInputSequence(text: string): boolean {
  return [...text].every((character) => character === ' ' || isHangulSyllable(character))
}
