import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio'
import { File } from 'expo-file-system'
import { ExpoSpeechRecognitionModule as nativeRecognizer } from 'expo-speech-recognition'
import { device } from '@/platform/device'
import type { Microphone, MicrophonePermission, ReadRecording } from './types'

type Answer = { status: string; canAskAgain: boolean }

const read = ({ status, canAskAgain }: Answer): MicrophonePermission => ({
  status: status === 'granted' || status === 'undetermined' ? status : 'denied',
  canAskAgain,
})

/** iOS asks twice: for the microphone, and for the recogniser. The first answer that isn't yes counts. */
async function both(microphone: Promise<Answer>, recognizer: () => Promise<Answer>) {
  const first = read(await microphone)
  return device.os === 'ios' && first.status === 'granted' ? read(await recognizer()) : first
}

export const microphone: Microphone = {
  get: () =>
    both(getRecordingPermissionsAsync(), () => nativeRecognizer.getSpeechRecognizerPermissionsAsync()),
  ask: () =>
    both(requestRecordingPermissionsAsync(), () =>
      nativeRecognizer.requestSpeechRecognizerPermissionsAsync(),
    ),
}

export const readRecording: ReadRecording = async (uri) => {
  const file = new File(uri)
  return file.exists ? file.bytes() : null
}
