import { NO_SPEECH_ERROR } from './recognizerErrors'

/** Why there is no result, where the learner can do something about it. */
export function getErrorNote(error: string | null, isUnavailable: boolean) {
  if (isUnavailable) return 'speech.unavailable'
  if (error === NO_SPEECH_ERROR) return 'speech.noSpeech'
  return error === 'network' ? 'speech.noConnection' : null
}
