import type { StreamingPronunciationState } from '../types'
import { NO_SPEECH_ERROR } from './recognizerErrors'

type PracticeFacts = {
  state: StreamingPronunciationState
  isBusy: boolean
  isCorrect: boolean
  /** The sample can be heard, or is about to be. */
  isSampleBusy: boolean
  /** A teaching sentence: the host plays its reference and says when it is the learner's turn. */
  isTeaching: boolean
  isTeachingReady: boolean
  /** Finished attempts since the practice opened. */
  attemptCount: number
  /** A failed attempt has been cleared before: the learner knows that button. */
  hasReset: boolean
}

/** Which controls a practice over a video shows. There is always one that leads on, except while it listens. */
export function getPracticeControls({
  state,
  isBusy,
  isCorrect,
  isSampleBusy,
  isTeaching,
  isTeachingReady,
  attemptCount,
  hasReset,
}: PracticeFacts) {
  const { isListening, isLoading, finalScore, error, isAvailable } = state
  /** The learner was heard, or not heard, and may try again. */
  const isRetryOffered =
    !isBusy && !isCorrect && (finalScore !== null || (error === NO_SPEECH_ERROR && !hasReset))
  const isRecordButtonHidden = !isAvailable || (isCorrect && !isBusy)
  const isRecordButtonDisabled =
    !isRetryOffered && (isLoading || (!isListening && (isSampleBusy || (isTeaching && !isTeachingReady))))
  return {
    isRetryOffered,
    isRecordButtonHidden,
    isRecordButtonDisabled,
    /** A press now begins an attempt. */
    isSpeakingOffered: !isBusy && !isRetryOffered && !isRecordButtonHidden && !isRecordButtonDisabled,
    isSkipLinkShown: !isBusy && !isRetryOffered && !isCorrect,
    isNextShown: !isBusy && (attemptCount > 0 || isRetryOffered || isCorrect),
  }
}

const RECORD_TAP_COOLDOWN_MS = 250
/** Until then a press was meant for the start. */
const FIRST_MOMENT_MS = 1000

type RecordTap = 'start' | 'stop' | { ignoredBecause: string }

/** What a press of the record button does. */
export function judgeRecordTap(
  { isListening, isLoading, debugInfo }: StreamingPronunciationState,
  { now, lastTap, isDisabled }: { now: number; lastTap: number; isDisabled: boolean },
): RecordTap {
  const ignore = (ignoredBecause: string) => ({ ignoredBecause })
  if (isLoading) return ignore('Ignoring record-button tap while pronunciation start is pending')
  if (debugInfo.phase === 'stopping') return ignore('Ignoring record-button tap while stop is in flight')
  if (isListening) {
    return now - (debugInfo.startConfirmedAt ?? debugInfo.audioStartedAt ?? now) < FIRST_MOMENT_MS
      ? ignore('Ignoring record-button tap in the first moment of pronunciation capture')
      : 'stop'
  }
  if (now - lastTap < RECORD_TAP_COOLDOWN_MS)
    return ignore('Ignoring record-button tap inside cooldown window')
  return isDisabled ? ignore('Record button ignored because recording cannot start yet') : 'start'
}
