import type { WordFeedback, WordFeedbackStatus } from '../types'
import { getCharacterFeedback, getMaskedRuns } from './characterFeedback'

/** Characters that look alike: of one word, with one status, all hidden or all shown. */
export type SentencePiece = {
  text: string
  status: WordFeedbackStatus
  /** The word's place in the sentence; null for signs between words. */
  word: number | null
  /** Where the hidden run begins that this belongs to; null when it is shown. */
  maskedFrom: number | null
}

/**
 * The sentence in the groups that stay on one line, each of one or more pieces. Hidden characters show
 * themselves once their word has been heard.
 */
export function getSentenceParts(
  text: string,
  feedbacks: WordFeedback[],
  maskedCharIndexes: ReadonlySet<number> | undefined,
): { start: number; pieces: SentencePiece[] }[] {
  const characters = getCharacterFeedback(text, feedbacks)
  const isMasked = (index: number) =>
    !!maskedCharIndexes?.has(index) && characters[index]!.status !== 'correct'
  const maskedFrom = getMaskedRuns(text.length, isMasked).flatMap(({ start, end, masked }) =>
    Array.from({ length: end - start }, () => (masked ? start : null)),
  )
  return [...text.matchAll(/\S+/g)].map(({ 0: group, index: start }) => {
    const pieces: SentencePiece[] = []
    for (let index = start; index < start + group.length; index += 1) {
      const { status, word } = characters[index]!
      const last = pieces.at(-1)
      const next = { text: text[index]!, status, word, maskedFrom: maskedFrom[index]! }
      const isAlike =
        last && last.status === status && last.word === word && last.maskedFrom === next.maskedFrom
      if (isAlike) last.text += next.text
      else pieces.push(next)
    }
    return { start, pieces }
  })
}
