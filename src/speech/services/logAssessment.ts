import { LoggerService } from '@/core/loggerService'
import {
  type Assessment,
  type AssessmentEvent,
  type AssessmentTimer,
  LONGEST_ATTEMPT_MS,
} from '../model/assessment'
import {
  isExpectedSpeechServiceUnavailableError,
  judgeRecognizerError,
  type RetryKind,
  SPEECH_UNAVAILABLE_ERROR,
} from '../model/recognizerErrors'
import type { RunEvent } from './recognizerDesk'

const ASSESSMENT = 'useStreamingPronunciation'
const SESSION = 'useSpeechRecognition'

const RETRIES: Record<RetryKind, string> = {
  refused: 'Asking another recogniser',
  network: 'Recovering from Android speech network error',
  'audio-capture': 'Recovering from transient audio-capture error',
}

type Data = Record<string, unknown>

const STEPS: Partial<Record<RunEvent['type'], string>> = {
  taken: 'Native speech start returned',
  start: 'Speech start event received',
  audiostart: 'Speech audio start event received',
  end: 'Speech end event received',
}

/** Leaves a trail of an attempt for crash reports, and reports a failure that nobody expects. */
export function logAssessment(before: Assessment, event: AssessmentEvent, after: Assessment): void {
  const data = { attemptId: after.attempt, appState: after.shown.debugInfo.appState }
  const { referenceText } = before
  if (before.stage !== 'idle' && after.stage === 'idle' && after.shown.error === SPEECH_UNAVAILABLE_ERROR) {
    LoggerService.warn(ASSESSMENT, 'Speech unavailable', { ...data, referenceText })
  }
  if (event.type === 'start' && after.attempt !== before.attempt) {
    const details = { ...data, referenceText: after.referenceText, reason: 'initial' }
    LoggerService.info(ASSESSMENT, 'Starting assessment', details)
  }
  if (before.stage === 'idle' || after === before) return
  if (event.type === 'timer') logTimeout(before, event.timer, data)
  if (event.type === 'stop' && after.stage === 'stopping') {
    LoggerService.info(ASSESSMENT, 'Stopping assessment', { ...data, referenceText, reason: 'manual' })
  }
  if (event.type === 'appState') {
    const previousAppState = before.shown.debugInfo.appState
    const details = { ...data, previousAppState, nextAppState: event.appState }
    LoggerService.info(SESSION, 'App state changed during speech flow', details)
  }
  if (event.type === 'recognizer' && event.run === before.run) {
    logRecognizer(before, event.event, after, data)
  }
}

function logTimeout({ referenceText, silenceMs, heard }: Assessment, timer: AssessmentTimer, data: Data) {
  if (timer === 'silence') {
    const details = { ...data, referenceText, timeoutMs: silenceMs }
    LoggerService.info(ASSESSMENT, 'Stopping assessment after post-speech silence timeout', details)
  } else if (timer === 'limit') {
    const details = { ...data, referenceText, timeoutMs: LONGEST_ATTEMPT_MS }
    const message = heard
      ? 'Stopping assessment after its longest time'
      : 'Canceling assessment after initial no-speech timeout'
    LoggerService.info(ASSESSMENT, message, details)
  } else if (timer === 'start') LoggerService.warn(SESSION, 'waitForStart timed out', data)
}

function logRecognizer(before: Assessment, event: RunEvent, after: Assessment, data: Data) {
  const { startLatencyMs, audioStartLatencyMs } = after.shown.debugInfo
  const step = STEPS[event.type]
  if (step) LoggerService.info(SESSION, step, { ...data, startLatencyMs, audioStartLatencyMs })
  if (before.stage === 'stopping') return
  if (event.type === 'result' && after.stage === 'stopping') {
    const details = { ...data, referenceText: before.referenceText, reason: 'all-correct' }
    LoggerService.info(ASSESSMENT, 'Stopping assessment', details)
  }
  if (event.type === 'error') logError(before, event, data)
  if (event.type !== 'failed') return
  const { error } = event
  const message = error instanceof Error ? error.message : String(error)
  if (isExpectedSpeechServiceUnavailableError({ code: '', message })) {
    LoggerService.info(SESSION, 'Speech recognition service unavailable', { ...data, message })
  } else LoggerService.error(SESSION, 'Start call failed', error, data)
}

function logError(before: Assessment, { code, message }: { code: string; message: string }, data: Data) {
  const details = { ...data, errorCode: code, errorMessage: message }
  const verdict = judgeRecognizerError({ code, message }, before)
  if (verdict.kind === 'silence') {
    LoggerService.warn(SESSION, 'Speech recognition ended without captured speech', details)
  } else if (verdict.kind === 'retry') {
    LoggerService.warn(SESSION, RETRIES[verdict.retry], details)
  } else if (isExpectedSpeechServiceUnavailableError({ code, message })) {
    LoggerService.info(SESSION, 'Speech recognition service unavailable', details)
  } else if (code === 'network') {
    LoggerService.warn(SESSION, 'Speech recognition network error', details)
  } else LoggerService.error(SESSION, 'Speech error', undefined, details)
}
