import { CORRECT_ANSWER_THRESHOLD } from '../types'

const CLOSE = 50

/** Who has said something else altogether wasn't close. */
export const resultWord = (score: number) => {
  if (score >= CORRECT_ANSWER_THRESHOLD) return 'speech.great'
  return score >= CLOSE ? 'speech.almost' : 'speech.tryItAgain'
}
