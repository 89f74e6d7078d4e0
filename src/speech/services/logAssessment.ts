import { LoggerService } from '@/core/loggerService'
import type { Assessment, AssessmentEvent } from '../model/assessment'
import {
  isExpectedSpeechServiceUnavailableError,
  judgeRecognizerError,
  type RetryKind,
} from '../model/recognizerErrors'

const ASSESSMENT = 'useStreamingPronunciation'
const SESSION = 'useSpeechRecognition'

const RETRIES: Record<RetryKind, string> = {
  online: 'Recovering from a missing language pack',
  network: 'Recovering from Android speech network error',
  'audio-capture': 'Recovering from transient audio-capture error',
}

/** Leaves a trail of an attempt for crash reports, and reports a failure that nobody expects. */
export function logAssessment(before: Assessment, event: AssessmentEvent, after: Assessment): void {
  const { attempt, silenceMs, stage } = before
  const data = { attemptId: after.attempt, appState: after.shown.debugInfo.appState }
  if (event.type === 'start' && after.attempt !== attempt) {
    LoggerService.info(ASSESSMENT, 'Starting assessment', data)
  }
  if (stage === 'listening' && after.stage === 'stopping') {
    const reason =
      event.type === 'timer' ? 'silence-timeout' : event.type === 'recognizer' ? 'all-correct' : 'manual'
    LoggerService.info(ASSESSMENT, 'Stopping assessment', { ...data, reason, silenceMs })
  }
  if (event.type === 'timer' && after.shown.error !== before.shown.error) {
    LoggerService.warn(SESSION, 'Speech timed out', { ...data, timer: event.timer })
  }
  if (event.type !== 'recognizer' || event.run !== before.run || stage === 'idle' || stage === 'stopping') {
    return
  }
  if (event.event.type === 'failed') {
    const { error } = event.event
    const message = error instanceof Error ? error.message : String(error)
    if (isExpectedSpeechServiceUnavailableError({ code: '', message })) {
      LoggerService.info(SESSION, 'Speech recognition service unavailable', { ...data, message })
    } else LoggerService.error(SESSION, 'Start call failed', error, data)
  }
  if (event.event.type === 'error') logError(before, event.event, data)
}

function logError(before: Assessment, { code, message }: { code: string; message: string }, data: object) {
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
