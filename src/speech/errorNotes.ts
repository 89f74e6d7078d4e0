import { device } from '@/platform/device'
import { links } from '@/platform/links'
import { network } from '@/platform/network'
import { NO_SPEECH_ERROR, PERMISSION_ERROR, SPEECH_UNAVAILABLE_ERROR } from './model/recognizerErrors'

/** Nothing that the learner says can be recognised, at least not now: a way on without speaking is due. */
export const isRecognitionMissing = (isAvailable: boolean, error: string | null): boolean =>
  !isAvailable || (error !== null && error !== NO_SPEECH_ERROR)

const REFUSED = 'speech.permission.deniedText'

/** Why there is no result, in the learner's words. */
export function getErrorNote(isAvailable: boolean, error: string | null) {
  // An iPhone always has a recogniser, but it is out of order offline and where dictation is switched off.
  if (!isAvailable || error === SPEECH_UNAVAILABLE_ERROR)
    return device.os === 'ios' ? 'speech.outOfOrder' : 'speech.unavailable'
  if (error === null) return null
  if (error === NO_SPEECH_ERROR) return 'speech.noSpeech'
  if (error === PERMISSION_ERROR) return REFUSED
  if (error === 'audio-capture') return 'speech.noMicrophone'
  return error === 'network' && !network.isOnline() ? 'speech.noConnection' : 'speech.failed'
}

/** What a press on the note does: a phone opens the settings that it speaks of. */
export const getNoteAction = (note: string) =>
  note === REFUSED && device.os !== 'web' ? () => void links.openSettings() : undefined
