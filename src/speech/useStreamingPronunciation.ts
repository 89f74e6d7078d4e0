import { useMemo, useState } from 'react'
import type { StreamingPronunciationState } from './types'

export type AssessmentOptions = {
  /** Silence after speech that ends the attempt; 2 seconds, 1.5 for a single syllable. */
  postSpeechSilenceTimeoutMs?: number
}

/** All keep their identity. */
export type StreamingPronunciationActions = {
  /**
   * Asks for the microphone where needed and listens. Resolves when the learner is heard, and quietly when the
   * attempt was cancelled or there is no recogniser ("speech-unavailable"); rejects when it can't start.
   */
  startAssessment: (referenceText: string, options?: AssessmentOptions) => Promise<void>
  /** Ends the attempt and scores what was heard. */
  stopAssessment: () => Promise<void>
  /** Drops the attempt and its result. */
  cancelAssessment: () => Promise<void>
  /** Clears the result of a finished attempt. */
  clearResult: () => void
  /** Drops the attempt, its result and the sentence. */
  reset: () => void
  requestPermission: () => Promise<boolean>
  clearError: () => void
}

const initialState: StreamingPronunciationState = {
  isListening: false,
  isLoading: false,
  hasPermission: null,
  wordFeedbacks: [],
  finalScore: null,
  finalTranscript: '',
  partialTranscript: '',
  voiceLevel: 0,
  error: null,
  audioUri: null,
  debugInfo: {
    attemptId: 0,
    phase: 'idle',
    appState: 'active',
    lastEvent: 'init',
    startRequestedAt: null,
    audioStartedAt: null,
    audioStartLatencyMs: null,
    startConfirmedAt: null,
    startLatencyMs: null,
    lastError: null,
  },
}

/** One spoken attempt at a sentence, scored while the learner speaks. */
export function useStreamingPronunciation(): {
  state: StreamingPronunciationState
  actions: StreamingPronunciationActions
} {
  const [state, setState] = useState(initialState)
  const actions = useMemo<StreamingPronunciationActions>(
    () => ({
      startAssessment: async () =>
        setState((current) => ({ ...current, error: 'speech-unavailable', isListening: false })),
      stopAssessment: async () => {},
      cancelAssessment: async () => setState(initialState),
      clearResult: () => setState(initialState),
      reset: () => setState(initialState),
      requestPermission: async () => false,
      clearError: () => setState((current) => ({ ...current, error: null })),
    }),
    [],
  )
  return { state, actions }
}
