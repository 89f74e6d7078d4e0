import { useEffect, useRef, useState } from 'react'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import { LoggerService } from '@/core/loggerService'
import { useLatestRef } from '@/core/useLatestRef'
import { useOneAtATime } from '@/core/useOneAtATime'
import { wait } from '@/core/wait'
import { getErrorNote } from '@/speech/errorNotes'
import { CORRECT_ANSWER_THRESHOLD, type PronunciationResult } from '@/speech/types'
import { useStreamingPronunciation } from '@/speech/useStreamingPronunciation'
import type { SpeakingCardProps } from '../cards/cardContract'

const RESET_MS = 450
/** After a miss the learner sees what happened before the button is ready again. */
const SETTLE_MS = 900

/**
 * Speaking in place, on the card itself: one attempt after another until it is right or skipped. Once a result
 * is the learner's to confirm there is no other attempt; a wrong letter may still be tried again.
 */
export function useSpokenAttempt(
  korean: string,
  speaking: SpeakingCardProps,
  { mayRetryMisses = false }: { mayRetryMisses?: boolean } = {},
) {
  const { state, actions } = useStreamingPronunciation()
  const { playFeedback } = useFeedbackSound()
  const { finalScore, error, isListening, isLoading } = state
  const { attemptId } = state.debugInfo
  const { qaPronunciationMockResult: fixedResult, manualPronunciationDecision } = speaking

  const [settled, setSettled] = useState(0)
  const reported = useRef(0)
  const latest = useLatestRef({ playFeedback, onPronunciationResult: speaking.onPronunciationResult })

  const result: PronunciationResult | null =
    fixedResult ??
    (finalScore === null ? null : { score: finalScore, isCorrect: finalScore >= CORRECT_ANSWER_THRESHOLD })
  const isOver = !isListening && (finalScore !== null || error !== null)
  const hasMissed = isOver && !result?.isCorrect

  useEffect(() => {
    if (finalScore === null || fixedResult || reported.current === attemptId) return
    reported.current = attemptId
    const isCorrect = finalScore >= CORRECT_ANSWER_THRESHOLD
    void latest.current.playFeedback(isCorrect)
    latest.current.onPronunciationResult({ score: finalScore, isCorrect })
  }, [finalScore, fixedResult, attemptId, latest])

  useEffect(() => {
    if (!hasMissed) return
    const timer = setTimeout(() => setSettled(attemptId), SETTLE_MS)
    return () => clearTimeout(timer)
  }, [hasMissed, attemptId])

  const isSettling = hasMissed && settled !== attemptId
  const isLocked =
    manualPronunciationDecision && !isListening && result !== null && (result.isCorrect || !mayRetryMisses)

  const [start, isStarting] = useOneAtATime(async () => {
    try {
      if (isOver) {
        actions.clearResult()
        await wait(RESET_MS)
      }
      await actions.startAssessment(korean)
    } catch (failure) {
      // The note on the card tells it.
      LoggerService.warn('useSpokenAttempt', 'Failed to start speaking', { error: failure })
    }
  })
  const press = async () => {
    if (isListening) return actions.stopAssessment()
    if (!isLocked && !isSettling) await start()
  }

  return {
    press,
    /** Forgets what was said. */
    drop: actions.reset,
    result: isListening ? null : result,
    transcript: state.partialTranscript || state.finalTranscript,
    hasFinalTranscript: state.finalTranscript !== '',
    isListening,
    isProcessing: state.isProcessing,
    isLoading: isLoading || isStarting || isSettling,
    isLocked,
    voiceLevel: state.voiceLevel,
    wordFeedbacks: state.wordFeedbacks,
    recordingUri: state.audioUri,
    isAvailable: state.isAvailable,
    /** Why there is no result: the key of a text. */
    note: isListening || isStarting ? null : getErrorNote(state.isAvailable, error),
  }
}

export type SpokenAttempt = ReturnType<typeof useSpokenAttempt>
