import type { HangulTypingItem } from '@/core/records/lesson'
import { getHangulSyllables } from './hangulSyllables'

/** How many leading syllables of the typed text are already those of the target. */
export function countStableTargetPrefixSyllables(targetText: string, typedText: string): number {
  const target = getHangulSyllables(targetText)
  const typed = getHangulSyllables(typedText)
  const firstDifference = typed.findIndex((syllable, index) => syllable !== target[index])
  return firstDifference < 0 ? typed.length : firstDifference
}

/** Long targets and those of several words are set smaller. */
export function shouldUseCompactTargetText(targetText: string): boolean {
  return targetText.includes(' ') || [...targetText.replace(/\s/g, '')].length > 5
}

/** The romanization of what is typed so far; without parts it appears only with the last letter. */
export function getTypedRomanization(
  targetText: string,
  typedText: string,
  parts: readonly string[] | null,
  romanization = '',
): string {
  if (!typedText) return ''
  if (!parts?.length) return typedText === targetText ? romanization : ''
  return parts.slice(0, countStableTargetPrefixSyllables(targetText, typedText)).join(' ')
}

/** Tells one card from another: the exercise starts afresh when this changes, and only then. */
export function getResetKey(card: HangulTypingItem): string {
  return JSON.stringify([
    card.targetText,
    card.meaning ?? '',
    card.lexicalUnitId ?? '',
    card.segmentIndex ?? '',
    card.optionIndex ?? '',
    card.filePath ?? '',
    card.mediaUpdatedAt ?? '',
    card.targetText_i18n ?? null,
    card.meaning_i18n ?? null,
    card.romanization ?? '',
    card.romanizationParts ?? null,
    card.inputSequence.map((step) => [step.key, step.outputJamo ?? '', step.replacePreviousOutput ?? '']),
  ])
}
