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

const RECORD_TAP_COOLDOWN_MS = 250

/** Why a press of the record button starts nothing. An attempt ends by itself; a press can't cut it off by accident. */
export function getIgnoredTapReason(
  { isListening, isLoading, debugInfo }: StreamingPronunciationState,
  sinceLastTap: number,
  isRecordButtonDisabled: boolean,
): string | null {
  if (isLoading) return 'Ignoring record-button tap while pronunciation start is pending'
  if (debugInfo.phase === 'stopping') return 'Ignoring record-button tap while stop is in flight'
  if (isListening) return 'Ignoring record-button tap while pronunciation capture is active'
  if (sinceLastTap < RECORD_TAP_COOLDOWN_MS) return 'Ignoring record-button tap inside cooldown window'
  return isRecordButtonDisabled ? 'Record button ignored because recording cannot start yet' : null
}
