export const NO_SPEECH_ERROR = 'no-speech'
export const SPEECH_UNAVAILABLE_ERROR = 'speech-unavailable'
export const PERMISSION_ERROR = 'Microphone permission required'

/** A start that ends with these has not failed: the learner was silent, or the device can't listen. */
export const isOrderlyEnd = (error: string): boolean =>
  error === NO_SPEECH_ERROR || error === SPEECH_UNAVAILABLE_ERROR

type RecognizerError = { code: string; message: string }

export function isExpectedSpeechServiceUnavailableError({ code, message }: RecognizerError): boolean {
  return (
    ['service-not-allowed', 'recognizer-unavailable'].includes(code.toLowerCase()) ||
    message.toLowerCase().includes('recognizer is unavailable')
  )
}

export type RetryKind = 'refused' | 'network' | 'audio-capture'

/** How long the recogniser gets to recover before each second try. */
export const RETRY_DELAY_MS: Record<RetryKind, number> = { refused: 250, network: 450, 'audio-capture': 450 }

/** Some failures pass by themselves. Each kind is tried again once in an attempt. */
function getRetryKind({ code }: RecognizerError, os: string): RetryKind | null {
  // An Android phone may have several recognisers: the next one is asked.
  if (os === 'android' && ['language-not-supported', 'service-not-allowed'].includes(code)) return 'refused'
  if (code === 'network' && os !== 'ios') return 'network'
  if (code === 'audio-capture' && os === 'ios') return 'audio-capture'
  return null
}

type ErrorVerdict =
  /** Nobody spoke. */
  | { kind: 'silence' }
  | { kind: 'retry'; retry: RetryKind }
  /** The attempt is over; screens know some of these texts. */
  | { kind: 'failure'; error: string }

export function judgeRecognizerError(
  event: RecognizerError,
  { os, retried }: { os: string; retried: readonly RetryKind[] },
): ErrorVerdict {
  if (event.code === 'no-speech' || event.code === 'speech-timeout') return { kind: 'silence' }
  const retry = getRetryKind(event, os)
  if (retry && !retried.includes(retry)) return { kind: 'retry', retry }
  if (isExpectedSpeechServiceUnavailableError(event)) {
    return { kind: 'failure', error: SPEECH_UNAVAILABLE_ERROR }
  }
  if (event.code === 'not-allowed') return { kind: 'failure', error: PERMISSION_ERROR }
  return { kind: 'failure', error: event.code || event.message || 'Speech recognition error' }
}
