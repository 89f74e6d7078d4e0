import { CORRECT_ANSWER_THRESHOLD, type StreamingPronunciationState } from '../types'
import { NO_SPEECH_ERROR } from './recognizerErrors'

export type PracticeFacts = {
  state: StreamingPronunciationState
  /** The sample can be heard, or is about to be. */
  isSampleBusy: boolean
  /** A teaching sentence: the host plays its reference and says when it is the learner's turn. */
  isTeaching: boolean
  isTeachingReady: boolean
  /** Finished attempts since the practice opened. */
  attempts: number
  /** A failed attempt has been cleared before: the learner knows that button. */
  hasReset: boolean
}

/** Which controls a practice over a video shows. There is always one that leads on, except while it listens. */
export function getPracticeControls({
  state,
  isSampleBusy,
  isTeaching,
  isTeachingReady,
  attempts,
  hasReset,
}: PracticeFacts) {
  const { isListening, isLoading, finalScore, error, isAvailable } = state
  const isBusy = isListening || isLoading
  const isCorrect = finalScore !== null && finalScore >= CORRECT_ANSWER_THRESHOLD
  /** The learner was heard, or not heard, and may try again. */
  const isRetryOffered =
    !isBusy && !isCorrect && (finalScore !== null || (error === NO_SPEECH_ERROR && !hasReset))
  return {
    isBusy,
    isCorrect,
    isRetryOffered,
    isFinished: !isBusy && (finalScore !== null || error !== null),
    isRecordButtonHidden: !isAvailable || (isCorrect && !isBusy),
    isRecordButtonDisabled:
      !isRetryOffered && (isLoading || (!isListening && (isSampleBusy || (isTeaching && !isTeachingReady)))),
    isSkipLinkShown: !isBusy && !isRetryOffered && !isCorrect,
    isNextShown: !isBusy && (attempts > 0 || isRetryOffered || isCorrect),
  }
}
