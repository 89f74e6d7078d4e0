import {
  composeHangulSyllable,
  HANGUL_FINAL_JAMO,
  HANGUL_INITIAL_JAMO,
  HANGUL_MEDIAL_JAMO,
} from './hangulSyllables'

const indexIn = (table: readonly string[], jamo: string | undefined) => (jamo ? table.indexOf(jamo) : -1)

/**
 * The text that a list of jamo and spaces shows as. A consonant closes a syllable only when no vowel
 * follows it.
 */
export function composeHangulTypingOutput(jamo: readonly string[]): string {
  let text = ''
  let position = 0
  while (position < jamo.length) {
    const initial = indexIn(HANGUL_INITIAL_JAMO, jamo[position])
    const medial = indexIn(HANGUL_MEDIAL_JAMO, jamo[position + 1])
    if (initial < 0 || medial < 0) {
      text += jamo[position]
      position += 1
      continue
    }
    const final = indexIn(HANGUL_FINAL_JAMO, jamo[position + 2])
    const closes = final > 0 && indexIn(HANGUL_MEDIAL_JAMO, jamo[position + 3]) < 0
    text += composeHangulSyllable({ initial, medial, final: closes ? final : 0 })
    position += closes ? 3 : 2
  }
  return text
}
