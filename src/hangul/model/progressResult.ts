import type { AlphabetProgressDelta } from '../alphabetProgressEvents'
import { ALPHABET_MASTER_COUNT, ALPHABET_SECTIONS } from '../alphabetSections'

/** What a round of practice gave: the steps gained, the letter closest to mastery, and all its letters. */
export function summarizeAlphabetProgress(deltas: readonly AlphabetProgressDelta[]) {
  const byLetter = new Map(deltas.map((delta) => [delta.character, delta]))
  const [next] = deltas
    .filter((delta) => delta.increment > 0 && delta.afterCount < ALPHABET_MASTER_COUNT)
    .sort((a, b) => b.afterCount - a.afterCount)
  return {
    byLetter,
    totalGain: deltas.reduce((sum, delta) => sum + Math.max(0, delta.increment), 0),
    closest: next ? { letter: next.character, count: ALPHABET_MASTER_COUNT - next.afterCount } : null,
    sections: ALPHABET_SECTIONS.map((section) => ({
      ...section,
      letters: section.letters.filter((letter) => byLetter.has(letter.character)),
    })).filter((section) => section.letters.length > 0),
  }
}
