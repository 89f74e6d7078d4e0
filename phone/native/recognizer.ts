import { EventEmitter } from 'node:events'
import { File, Paths } from 'expo-file-system'
import type { ExpoSpeechRecognitionOptions } from 'expo-speech-recognition'
import { encodeWav } from '@/platform/audioRecording/encodeWav'
import { granted } from './audio'

/** The learner says just what the app hopes to hear. Each attempt is kept here. */
export const spoken: string[] = []

const events = new EventEmitter().setMaxListeners(0)
let timers: ReturnType<typeof setTimeout>[] = []
let attempt: { transcript: string; persist: boolean } | null = null

export const isListening = () => attempt !== null

const later = (ms: number, name: string, event: object | null = null) =>
  timers.push(setTimeout(() => events.emit(name, event), ms))

const result = (transcript: string, isFinal: boolean) => ({
  isFinal,
  results: [{ transcript, confidence: 0.9, segments: [] }],
})

function record(): string {
  const file = new File(Paths.cache, `recording_${spoken.length}.wav`)
  file.write(encodeWav([Float32Array.from({ length: 16_000 }, (_, at) => Math.sin(at / 8) / 2)], 16_000))
  return file.uri
}

function end(lastWord: (transcript: string) => void) {
  if (!attempt) return
  for (const timer of timers) clearTimeout(timer)
  timers = []
  lastWord(attempt.transcript)
  later(20, 'audioend', { uri: attempt.persist ? record() : null })
  later(30, 'end')
  attempt = null
}

export const ExpoSpeechRecognitionModule = {
  isRecognitionAvailable: () => true,
  getSpeechRecognizerPermissionsAsync: granted,
  requestSpeechRecognizerPermissionsAsync: granted,

  addListener(name: string, listener: (event: unknown) => void) {
    events.on(name, listener)
    return { remove: () => void events.off(name, listener) }
  },

  start({ contextualStrings, recordingOptions }: ExpoSpeechRecognitionOptions) {
    const transcript = contextualStrings?.[0] ?? '네'
    attempt = { transcript, persist: recordingOptions?.persist ?? false }
    spoken.push(transcript)
    later(20, 'start')
    later(30, 'audiostart', { uri: null })
    later(80, 'volumechange', { value: 5 })
    later(200, 'result', result(transcript, false))
    later(280, 'volumechange', { value: -2 })
  },

  stop: () => end((transcript) => later(10, 'result', result(transcript, true))),
  abort: () => end(() => later(10, 'error', { error: 'aborted', message: 'Speech recognition aborted.' })),
}
