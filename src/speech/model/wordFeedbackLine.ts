import type { TextStyle } from 'react-native'
import { semanticColors } from '@/ui/semanticColors'
import { isBlankWord } from '../expandBlanks'
import { CORRECT_ANSWER_THRESHOLD, type SegmentWordTiming, type WordFeedbackStatus } from '../types'

/** The feedback of the sentence's own words by their place. */
export type WordFeedbackMap = ReadonlyMap<number, { word: string; status: WordFeedbackStatus }>

const UNHEARD = '#9CA3AF'

/** Colour is not the only sign. */
export const wordMarks: Partial<Record<WordFeedbackStatus, TextStyle>> = {
  incorrect: { textDecorationLine: 'underline' },
  extra: { textDecorationLine: 'underline' },
  missing: { textDecorationLine: 'underline', textDecorationStyle: 'dotted' },
}

export function getWordFeedbackColor(
  status: WordFeedbackStatus | undefined,
  pronScore: number | null = null,
): string {
  if (!status || status === 'pending') return UNHEARD
  const isPassed = pronScore !== null && pronScore >= CORRECT_ANSWER_THRESHOLD
  return isPassed || status === 'correct' ? semanticColors.greenSuccess : semanticColors.point
}

/**
 * The status of each word on a line. A blank that stands alone is a word of the sentence with feedback of its
 * own, on lines that show it and on those that don't; one that is part of a word has none.
 */
export function getWordStatuses(
  words: SegmentWordTiming[],
  feedbacks: WordFeedbackMap,
): (WordFeedbackStatus | undefined)[] {
  let cursor = 0
  const isAtBlank = () => feedbacks.get(cursor)?.word === '_'
  return words.map((word) => {
    const blankAt = isAtBlank() ? cursor : null
    while (isAtBlank()) cursor += 1
    if (isBlankWord(word)) return blankAt === null ? undefined : feedbacks.get(blankAt)?.status
    cursor += 1
    return feedbacks.get(cursor - 1)?.status
  })
}

export function getWordFeedbackStyle(
  status: WordFeedbackStatus | undefined,
  pronScore: number | null,
): TextStyle {
  const color = getWordFeedbackColor(status, pronScore)
  return color === semanticColors.greenSuccess ? { color } : { color, ...(status && wordMarks[status]) }
}
