import type { Step } from '@/core/step'
import type { SpeechRequest } from '@/platform/speechRecognition/types'
import type { RunEvent } from '../services/recognizerDesk'
import type { SpeechDebugInfo, StreamingPronunciationState, WordFeedback } from '../types'
import {
  computeFinalPronunciationFeedback,
  extractReferenceWords,
  mergeStreamingFeedback,
} from './pronunciationFeedback'
import {
  isExpectedSpeechServiceUnavailableError,
  isOrderlyEnd,
  judgeRecognizerError,
  NO_SPEECH_ERROR,
  PERMISSION_ERROR,
  RETRY_DELAY_MS,
  type RetryKind,
  SPEECH_UNAVAILABLE_ERROR,
} from './recognizerErrors'
import { hasWildcard, isSingleChar, normalizeTranscriptForReference } from './transcriptMatching'

/**
 * One screen's attempts at saying a sentence, from the press to the score. Every delayed event names the attempt
 * and the run of the recogniser that it belongs to; those of an earlier one change nothing.
 */
export type Assessment = {
  shown: StreamingPronunciationState
  stage: 'idle' | 'preparing' | 'starting' | 'listening' | 'stopping'
  os: string
  /** The screen is there. Nothing starts once it has gone. */
  isOpen: boolean
  attempt: number
  /** The use of the recogniser that counts; a second try within an attempt is a new one. */
  run: number
  referenceText: string
  silenceMs: number
  /** All that is final so far, and with it what is still being made out. */
  finalText: string
  heard: string
  retried: readonly RetryKind[]
}

/** "limit" runs from the first moment of listening to the end of the attempt, whatever is heard. */
export type AssessmentTimer = 'start' | 'silence' | 'limit' | 'retry'

export type AssessmentEvent =
  | { type: 'start'; referenceText: string; silenceMs?: number; now: number }
  | { type: 'prepared'; attempt: number; answer: 'granted' | 'denied' | 'unavailable' }
  | { type: 'recognizer'; run: number; event: RunEvent; now: number }
  | { type: 'timer'; timer: AssessmentTimer; attempt: number }
  | { type: 'permission'; isGranted: boolean }
  | { type: 'appState'; appState: string }
  /** Score what was heard. */
  | { type: 'stop'; now: number }
  /** Drop the attempt; drop it with its sentence; the screen opens or goes. */
  | { type: 'cancel' | 'reset' | 'enter' | 'leave' | 'clearError' }

export type AssessmentCommand =
  /** Is there a recogniser, may the microphone be used? Answered by "prepared". */
  | { type: 'prepare'; attempt: number; isPermitted: boolean }
  | { type: 'open'; run: number; request: SpeechRequest }
  /** The last words are waited for, unless they would change nothing. */
  | { type: 'stopRun'; isComplete: boolean }
  | { type: 'abortRun' }
  | { type: 'setTimer'; timer: AssessmentTimer; ms: number }
  | { type: 'clearTimer'; timer: AssessmentTimer }
  /** The start that a caller waits for is decided. */
  | { type: 'settleStart'; attempt: number; error: string | null }

type AssessmentStep = Step<Assessment, AssessmentCommand>

export const DEFAULT_POST_SPEECH_SILENCE_TIMEOUT_MS = 2000
export const SINGLE_CHAR_SILENCE_TIMEOUT_MS = 1500
/** A syllable may be the beginning of a longer word: that shows within this time. */
const GROWING_WORD_MS = 500
/** The longest that an attempt listens. The ring round the microphone is full just before. */
export const LONGEST_ATTEMPT_MS = 15_000
const DOUBLE_TAP_MS = 300
const START_LIMIT_MS = 3000
const IOS_START_LIMIT_MS = 7000
const START_TIMEOUT_ERROR = 'waitForStart timeout'
const SMALLEST_VOLUME_STEP = 0.02
const LOUDEST = 6

const NOT_LISTENING = { isListening: false, isProcessing: false, isLoading: false, voiceLevel: 0 }
const NO_RESULT = {
  ...NOT_LISTENING,
  wordFeedbacks: [] as WordFeedback[],
  finalScore: null,
  finalTranscript: '',
  partialTranscript: '',
  error: null,
  audioUri: null,
}
const NOT_STARTED = {
  startRequestedAt: null,
  audioStartedAt: null,
  audioStartLatencyMs: null,
  startConfirmedAt: null,
  startLatencyMs: null,
  lastError: null,
}

export const createAssessment = (os: string, appState: string, isAvailable: boolean): Assessment => ({
  shown: {
    ...NO_RESULT,
    isAvailable,
    hasPermission: null,
    debugInfo: { attemptId: 0, phase: 'idle', appState, lastEvent: 'init', ...NOT_STARTED },
  },
  stage: 'idle',
  os,
  isOpen: true,
  attempt: 0,
  run: 0,
  referenceText: '',
  silenceMs: DEFAULT_POST_SPEECH_SILENCE_TIMEOUT_MS,
  finalText: '',
  heard: '',
  retried: [],
})

export function advanceAssessment(state: Assessment, event: AssessmentEvent): AssessmentStep {
  switch (event.type) {
    case 'start':
      return start(state, event)
    case 'prepared':
      if (event.attempt !== state.attempt || state.stage !== 'preparing') return stay(state)
      if (event.answer === 'unavailable') return fail(state, SPEECH_UNAVAILABLE_ERROR)
      if (event.answer === 'denied') return fail(state, PERMISSION_ERROR)
      return openRun(show(state, { hasPermission: true }))
    case 'recognizer':
      return event.run === state.run && state.stage !== 'idle' ? hear(state, event) : stay(state)
    case 'timer':
      return event.attempt === state.attempt ? runOut(state, event.timer) : stay(state)
    case 'stop':
      // The second half of a double tap.
      if (event.now - (state.shown.debugInfo.startRequestedAt ?? 0) < DOUBLE_TAP_MS) return stay(state)
      // Nothing can have been heard yet.
      if (state.stage === 'preparing' || state.stage === 'starting') return drop(state, 'cancel')
      return state.stage === 'listening' ? stopRun(state) : stay(state)
    case 'cancel':
      return drop(state, 'cancel')
    case 'reset':
      return drop({ ...state, referenceText: '' }, 'reset')
    case 'leave':
      return drop({ ...state, isOpen: false }, 'cancel')
    case 'enter':
      return stay({ ...state, isOpen: true })
    case 'clearError':
      return stay(show(state, { error: null }))
    case 'permission':
      return stay(
        show(state, { hasPermission: event.isGranted, error: event.isGranted ? null : PERMISSION_ERROR }),
      )
    case 'appState':
      return changeAppState(state, event.appState)
  }
}

const stay = (state: Assessment): AssessmentStep => ({ state, commands: [] })

const show = (
  state: Assessment,
  changes: Partial<StreamingPronunciationState>,
  debugInfo?: Partial<SpeechDebugInfo>,
): Assessment => ({
  ...state,
  shown: {
    ...state.shown,
    ...changes,
    debugInfo: debugInfo ? { ...state.shown.debugInfo, ...debugInfo } : state.shown.debugInfo,
  },
})

const clearTimers = (...timers: AssessmentTimer[]): AssessmentCommand[] =>
  timers.map((timer) => ({ type: 'clearTimer', timer }))
const clearAllTimers = () => clearTimers('start', 'silence', 'limit', 'retry')

const settleStart = ({ attempt }: Assessment, error: string | null): AssessmentCommand => ({
  type: 'settleStart',
  attempt,
  error,
})

/** Whatever was going on is over, and whoever waits for its start is told so. */
const endCommands = (state: Assessment, error: string | null = null): AssessmentCommand[] =>
  state.stage === 'idle' ? [] : [...clearAllTimers(), { type: 'abortRun' }, settleStart(state, error)]

function start(state: Assessment, event: Extract<AssessmentEvent, { type: 'start' }>): AssessmentStep {
  if (!state.isOpen) return stay(state)
  const { referenceText, silenceMs, now } = event
  const attempt = state.attempt + 1
  const isShort = isSingleChar(referenceText)
  const next: Assessment = {
    ...state,
    stage: 'preparing',
    attempt,
    referenceText,
    silenceMs:
      silenceMs ?? (isShort ? SINGLE_CHAR_SILENCE_TIMEOUT_MS : DEFAULT_POST_SPEECH_SILENCE_TIMEOUT_MS),
    finalText: '',
    heard: '',
    retried: [],
  }
  const wordFeedbacks = extractReferenceWords(referenceText).map(
    (word, index): WordFeedback => ({ word, status: 'pending', index }),
  )
  return {
    state: show(
      next,
      { ...NO_RESULT, isLoading: true, wordFeedbacks },
      {
        ...NOT_STARTED,
        attemptId: attempt,
        phase: 'starting',
        lastEvent: 'start-requested',
        startRequestedAt: now,
      },
    ),
    commands: [
      ...endCommands(state),
      { type: 'prepare', attempt, isPermitted: state.shown.hasPermission === true },
    ],
  }
}

function openRun(state: Assessment): AssessmentStep {
  const { referenceText, os } = state
  const words = extractReferenceWords(referenceText)
  const run = state.run + 1
  const request: SpeechRequest = {
    lang: 'ko-KR',
    continuous: true,
    persist: true,
    isShortAnswer: isSingleChar(referenceText),
    contextualStrings: [referenceText, ...words.filter((word) => word !== referenceText)].filter(
      (phrase) => phrase && !hasWildcard(phrase),
    ),
  }
  return {
    state: { ...state, stage: 'starting', run },
    commands: [
      { type: 'open', run, request },
      { type: 'setTimer', timer: 'start', ms: os === 'ios' ? IOS_START_LIMIT_MS : START_LIMIT_MS },
    ],
  }
}

function hear(
  state: Assessment,
  { event, now }: Extract<AssessmentEvent, { type: 'recognizer' }>,
): AssessmentStep {
  switch (event.type) {
    case 'taken':
      if (state.stage !== 'starting') return stay(state)
      return {
        state: show(state, {}, { lastEvent: 'native-start-returned' }),
        commands: [
          { type: 'setTimer', timer: 'start', ms: state.os === 'ios' ? IOS_START_LIMIT_MS : START_LIMIT_MS },
        ],
      }
    case 'start':
    case 'audiostart':
      return confirmStart(state, event.type, now)
    case 'result':
      return hearWords(state, event.transcript, event.isFinal)
    case 'volumechange': {
      const voiceLevel = normalizeInputVolume(event.value)
      const isSmallStep = Math.abs(voiceLevel - state.shown.voiceLevel) < SMALLEST_VOLUME_STEP
      return stay(isSmallStep || state.stage !== 'listening' ? state : show(state, { voiceLevel }))
    }
    case 'audioend':
      return stay(event.uri ? show(state, { audioUri: event.uri }) : state)
    case 'failed': {
      const message = event.error instanceof Error ? event.error.message : String(event.error)
      const isUnavailable = isExpectedSpeechServiceUnavailableError({ code: '', message })
      return fail(state, isUnavailable ? SPEECH_UNAVAILABLE_ERROR : message)
    }
    case 'error':
      return hearError(state, event)
    case 'end':
      return finish(state)
  }
}

function confirmStart(state: Assessment, lastEvent: 'start' | 'audiostart', now: number): AssessmentStep {
  const { debugInfo } = state.shown
  const latency = debugInfo.startRequestedAt === null ? null : now - debugInfo.startRequestedAt
  const timing =
    lastEvent === 'start'
      ? {
          startConfirmedAt: debugInfo.startConfirmedAt ?? now,
          startLatencyMs: debugInfo.startLatencyMs ?? latency,
        }
      : {
          audioStartedAt: debugInfo.audioStartedAt ?? now,
          audioStartLatencyMs: debugInfo.audioStartLatencyMs ?? latency,
        }
  if (state.stage !== 'starting') return stay(show(state, {}, timing))
  // The app went away in the meantime: nobody is there to speak.
  if (debugInfo.appState === 'background') return drop(state, 'cancel')
  return {
    state: show(
      { ...state, stage: 'listening' },
      { isLoading: false, isListening: true },
      { ...timing, phase: 'listening', lastEvent },
    ),
    commands: [
      ...clearTimers('start'),
      { type: 'setTimer', timer: 'limit', ms: LONGEST_ATTEMPT_MS },
      ...(state.heard ? [restartSilence(state)] : []),
      settleStart(state, null),
    ],
  }
}

const restartSilence = ({ silenceMs }: Assessment, ms = silenceMs): AssessmentCommand => ({
  type: 'setTimer',
  timer: 'silence',
  ms,
})

const isComplete = (feedbacks: WordFeedback[]) =>
  feedbacks.length > 0 && feedbacks.every((feedback) => feedback.status === 'correct')

const join = (...texts: string[]) => texts.filter(Boolean).join(' ')

function hearWords(state: Assessment, transcript: string, isFinal: boolean): AssessmentStep {
  const { referenceText } = state
  const whole = normalizeTranscriptForReference(referenceText, join(state.finalText, transcript))
  const finalText = isFinal ? join(state.finalText, transcript) : state.finalText
  if (!whole.trim()) return stay({ ...state, finalText })
  const isShort = isSingleChar(referenceText)
  const wordFeedbacks = mergeStreamingFeedback(referenceText, whole, isShort ? [] : state.shown.wordFeedbacks)
  const next = show(
    { ...state, finalText, heard: whole },
    {
      wordFeedbacks,
      partialTranscript: isFinal ? '' : whole,
      finalTranscript: isFinal ? whole : state.shown.finalTranscript,
    },
  )
  if (state.stage !== 'listening') return stay(next)
  const isRight = isComplete(wordFeedbacks)
  if (isRight && (isFinal || !isShort)) return stopRun(next)
  if (whole === state.heard) return stay(next)
  return { state: next, commands: [restartSilence(state, isRight ? GROWING_WORD_MS : undefined)] }
}

function stopRun(state: Assessment): AssessmentStep {
  return {
    state: show(
      { ...state, stage: 'stopping' },
      { isProcessing: true, voiceLevel: 0 },
      { phase: 'stopping', lastEvent: 'stop-requested' },
    ),
    commands: [...clearAllTimers(), { type: 'stopRun', isComplete: isComplete(state.shown.wordFeedbacks) }],
  }
}

function hearError(state: Assessment, event: { code: string; message: string }): AssessmentStep {
  // What was heard until here is scored when the end comes.
  if (state.stage === 'stopping') return stay(state)
  const verdict = judgeRecognizerError(event, state)
  if (verdict.kind === 'silence') return state.heard ? finish(state) : fail(state, NO_SPEECH_ERROR)
  if (verdict.kind === 'failure') return fail(state, verdict.error)
  return {
    state: show(
      {
        ...state,
        stage: 'starting',
        // The run that failed has nothing more to say.
        run: state.run + 1,
        finalText: state.heard,
        retried: [...state.retried, verdict.retry],
      },
      { isListening: false, isLoading: true, voiceLevel: 0 },
      { phase: 'starting', lastEvent: `${verdict.retry}-retrying` },
    ),
    commands: [
      ...clearAllTimers(),
      { type: 'abortRun' },
      { type: 'setTimer', timer: 'retry', ms: RETRY_DELAY_MS[verdict.retry] },
    ],
  }
}

/** The recogniser has ended: what was heard is the answer. */
function finish(state: Assessment): AssessmentStep {
  const { referenceText, heard, stage } = state
  if (!heard) return stage === 'stopping' ? drop(state, 'cancel') : fail(state, NO_SPEECH_ERROR)
  const { wordFeedbacks } = state.shown
  const { feedback, score } = computeFinalPronunciationFeedback({
    referenceText,
    transcript: heard,
    previousFeedbacks: wordFeedbacks,
  })
  return {
    state: show(
      { ...state, stage: 'idle' },
      {
        ...NOT_LISTENING,
        wordFeedbacks: isComplete(wordFeedbacks) ? wordFeedbacks : feedback,
        finalScore: score,
        finalTranscript: heard,
        partialTranscript: '',
      },
      { phase: 'ended', lastEvent: 'end' },
    ),
    commands: endCommands(state),
  }
}

/** The attempt is over without a score. What the learner has seen of it stays until the next one. */
function fail(state: Assessment, error: string): AssessmentStep {
  const isUnavailable = error === SPEECH_UNAVAILABLE_ERROR
  return {
    state: show(
      { ...state, stage: 'idle' },
      {
        ...NOT_LISTENING,
        error,
        ...(error === PERMISSION_ERROR && { hasPermission: false }),
      },
      { phase: 'error', lastEvent: isUnavailable ? 'service-unavailable' : 'error', lastError: error },
    ),
    commands: endCommands(state, isOrderlyEnd(error) ? null : error),
  }
}

function drop(state: Assessment, lastEvent: 'cancel' | 'reset'): AssessmentStep {
  return {
    state: show({ ...state, stage: 'idle', heard: '', finalText: '' }, NO_RESULT, {
      phase: 'idle',
      lastEvent,
      lastError: null,
      audioStartedAt: null,
      audioStartLatencyMs: null,
    }),
    commands: endCommands(state),
  }
}

function runOut(state: Assessment, timer: AssessmentTimer): AssessmentStep {
  const { stage } = state
  if (timer === 'start' && stage === 'starting') return fail(state, START_TIMEOUT_ERROR)
  if (timer === 'retry' && stage === 'starting') return openRun(state)
  if (timer === 'silence' && stage === 'listening') return stopRun(state)
  if (timer === 'limit' && stage === 'listening')
    return state.heard ? stopRun(state) : fail(state, NO_SPEECH_ERROR)
  return stay(state)
}

/** Nobody is listened to while the app is away. */
function changeAppState(state: Assessment, appState: string): AssessmentStep {
  const before = state.shown.debugInfo.appState
  const next = show(state, {}, { appState })
  const isLeaving = before === 'active' && appState !== 'active'
  return isLeaving && state.stage === 'listening' ? stopRun(next) : stay(next)
}

export const normalizeInputVolume = (value: number): number =>
  value > 0 ? Math.sqrt(Math.min(value, LOUDEST) / LOUDEST) : 0
