import { speechRecognizer } from '@/platform/speechRecognition'
import { getSpeechScript } from '@/platform/speechRecognition/speechScript.web'
import type { Microphone, MicrophonePermission, ReadRecording } from './types'

const granted: MicrophonePermission = { status: 'granted', canAskAgain: false }
const denied: MicrophonePermission = { status: 'denied', canAskAgain: false }
const undetermined: MicrophonePermission = { status: 'undetermined', canAskAgain: true }
const answers = { granted, denied, prompt: undetermined }

/** Browsers that can't tell ask when the microphone is opened. */
async function get(): Promise<MicrophonePermission> {
  // Without a recogniser nothing would listen, and it tells so itself.
  if (getSpeechScript() || !speechRecognizer.isAvailable()) return granted
  try {
    const { state } = await navigator.permissions.query({ name: 'microphone' as PermissionName })
    return answers[state]
  } catch {
    return undetermined
  }
}

export const microphone: Microphone = {
  get,
  async ask() {
    const known = await get()
    if (known.status !== 'undetermined') return known
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
      for (const track of stream.getTracks()) track.stop()
      return granted
    } catch (error) {
      // Nobody has refused anything: the recogniser will tell that there is no microphone.
      if (error instanceof DOMException && error.name === 'NotFoundError') return granted
      // A question that was closed without an answer can be put again.
      const isRefused = error instanceof DOMException && error.name === 'NotAllowedError'
      return isRefused ? get().then((now) => (now.status === 'granted' ? denied : now)) : denied
    }
  },
}

export const readRecording: ReadRecording = async (uri) => {
  try {
    return new Uint8Array(await (await fetch(uri)).arrayBuffer())
  } catch {
    return null
  }
}
