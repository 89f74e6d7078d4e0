/** From this score on a spoken answer counts as right. */
export const CORRECT_ANSWER_THRESHOLD = 80

/** The pace of "listen slowly" for a sentence that has no slow recording. */
export const SLOW_LISTENING_RATE = 0.7

/**
 * How a word of the sentence stands. "pending", "correct" and "incorrect" while the learner speaks; afterwards
 * "correct", "incorrect" and "missing", with "extra" for words that are not in the sentence.
 */
export type WordFeedbackStatus = 'pending' | 'correct' | 'incorrect' | 'missing' | 'extra'

/** The n-th entry that is not "extra" belongs to the n-th word of the sentence; `index` is its own place. */
export type WordFeedback = { word: string; status: WordFeedbackStatus; index: number }

/** The verdict on one attempt. */
export type PronunciationResult = {
  /** 0 to 100; null when the attempt ended without one: silence, no recogniser, an error. */
  score: number | null
  isCorrect: boolean
}

/** A Korean word of a sentence and its translation, each one or more words. */
export type WordAlignmentEntry = { korean: string; native: string }

/** A word of a recording, in seconds on the recording's own clock. */
export type SegmentWordTiming = { word: string; startTime: number; endTime: number; roman?: string }

export type SpeechPhase = 'idle' | 'starting' | 'listening' | 'stopping' | 'ended' | 'error'

/** How far the present attempt is, and how it got there. */
export type SpeechDebugInfo = {
  /** Grows with every attempt. */
  attemptId: number
  phase: SpeechPhase
  appState: string
  lastEvent: string
  startRequestedAt: number | null
  audioStartedAt: number | null
  audioStartLatencyMs: number | null
  startConfirmedAt: number | null
  startLatencyMs: number | null
  lastError: string | null
}

export type StreamingPronunciationState = {
  /** The device can turn speech into text. */
  isAvailable: boolean
  isListening: boolean
  /** Still listening, but only for the last words to be made out: the microphone is closed. */
  isProcessing: boolean
  /** Between the press and the moment from which the learner is heard. */
  isLoading: boolean
  /** Null until the microphone has been asked for. */
  hasPermission: boolean | null
  wordFeedbacks: WordFeedback[]
  finalScore: number | null
  finalTranscript: string
  partialTranscript: string
  /** 0 to 1. */
  voiceLevel: number
  /** "no-speech", "speech-unavailable", a code of the recogniser or a message. */
  error: string | null
  /** The recording of the last attempt. */
  audioUri: string | null
  debugInfo: SpeechDebugInfo
}

/** Where a practice stands; goes with its analytics events. */
export type PronunciationContext = 'conversation' | 'lesson' | 'video' | 'review_session'

/** The passage of a clip that holds the sentence, in seconds. */
export type SegmentReplay = {
  handler: (startTime: number, endTime: number) => Promise<void> | void
  startTime: number
  endTime: number
}

/** What a practice of a simulation or a drama hands over when it is left with a score. */
export type PronunciationCompletion = {
  score: number
  wordFeedbacks: Pick<WordFeedback, 'word' | 'status'>[]
  recognizedText?: string
  userAudioUri?: string
}

/** One finished attempt in a simulation. */
export type PronunciationAttempt = {
  sceneId: string | null
  videoId: string
  segmentIndex: number
  optionIndex: number
  /** From 1 on for each opening of the practice and each sentence. */
  attemptNumber: number
  score: number | null
  isPassed: boolean
  hasError: boolean
  koreanText: string
  userTranscript: string | null
}
