import { useCallback, useEffect, useRef, useState } from 'react'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { useLatestRef } from '@/core/useLatestRef'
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
  const { qaPronunciationMockResult: fixedResult, manualPronunciationDecision } = speaking

  const [attempt, setAttempt] = useState(0)
  const [isStarting, setStarting] = useState(false)
  const [settled, setSettled] = useState<number | null>(null)
  const mounted = useRef(true)
  const handled = useRef<number | null>(null)
  const latest = useLatestRef({ playFeedback, onPronunciationResult: speaking.onPronunciationResult })

  const result: PronunciationResult | null =
    fixedResult ??
    (finalScore === null ? null : { score: finalScore, isCorrect: finalScore >= CORRECT_ANSWER_THRESHOLD })
  const isOver = !isListening && (finalScore !== null || error !== null)
  const hasMissed = isOver && !result?.isCorrect

  useEffect(() => {
    mounted.current = true
    return () => {
      mounted.current = false
    }
  }, [])

  useEffect(() => {
    if (finalScore === null || fixedResult || handled.current === attempt) return
    handled.current = attempt
    const isCorrect = finalScore >= CORRECT_ANSWER_THRESHOLD
    void latest.current.playFeedback(isCorrect)
    latest.current.onPronunciationResult({ score: finalScore, isCorrect })
  }, [finalScore, fixedResult, attempt, latest])

  useEffect(() => {
    if (!hasMissed) return
    const timer = setTimeout(() => setSettled(attempt), SETTLE_MS)
    return () => clearTimeout(timer)
  }, [hasMissed, attempt])

  const isSettling = hasMissed && settled !== attempt
  const isLocked =
    manualPronunciationDecision && !isListening && result !== null && (result.isCorrect || !mayRetryMisses)

  const press = useCallback(async () => {
    if (isListening) return actions.stopAssessment()
    if (isLocked || isSettling || isStarting) return
    setStarting(true)
    try {
      if (isOver) {
        actions.clearResult()
        await wait(RESET_MS)
      }
      if (!mounted.current) return
      setAttempt((number) => number + 1)
      await actions.startAssessment(korean)
    } catch (failure) {
      // The note on the card tells it.
      LoggerService.warn('useSpokenAttempt', 'Failed to start speaking', { error: messageOf(failure) })
    } finally {
      if (mounted.current) setStarting(false)
    }
  }, [isListening, isLocked, isSettling, isStarting, isOver, actions, korean])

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
