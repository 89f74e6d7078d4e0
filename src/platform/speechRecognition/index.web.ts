import { captureMicrophone, type MicrophoneCapture } from '@/platform/audioRecording/captureMicrophone'
import { encodeWav } from '@/platform/audioRecording/encodeWav'
import { createScriptedRecognizer } from './createScriptedRecognizer'
import { getSpeechScript } from './speechScript.web'
import type { SpeechEvent, SpeechRecognizer, SpeechRequest } from './types'

/** Described here: only some browsers have it, under one of two names. */
type BrowserRecognition = {
  lang: string
  continuous: boolean
  interimResults: boolean
  maxAlternatives: number
  onstart: () => void
  onaudiostart: () => void
  onresult: (event: {
    resultIndex: number
    results: ArrayLike<ArrayLike<{ transcript: string }> & { isFinal: boolean }>
  }) => void
  onerror: (event: { error: string; message?: string }) => void
  onend: () => void
  start(): void
  stop(): void
  abort(): void
}
type Globals = {
  SpeechRecognition?: new () => BrowserRecognition
  webkitSpeechRecognition?: new () => BrowserRecognition
}

const VOLUME_INTERVAL_MS = 80
/** A conversation's end still plays the answers from its beginning. */
const KEPT_RECORDINGS = 30

const getRecognition = () => {
  const { SpeechRecognition, webkitSpeechRecognition } = globalThis as Globals
  return SpeechRecognition ?? webkitSpeechRecognition
}
/** There the microphone can't be heard by two at once. */
const sharesMicrophone = () => !/Mobi|Android|iPhone|iPad/.test(navigator.userAgent)

const recordings: string[] = []
function keepRecording(bytes: Uint8Array<ArrayBuffer>): string {
  const uri = URL.createObjectURL(new Blob([bytes], { type: 'audio/wav' }))
  recordings.push(uri)
  if (recordings.length > KEPT_RECORDINGS) URL.revokeObjectURL(recordings.shift()!)
  return uri
}

/** Listens beside the recogniser. Returns what closes the microphone and gives the recording. */
function capture(onVolume: (value: number) => void) {
  let isOver = false
  let opened: MicrophoneCapture | null = null
  let sound: ReturnType<MicrophoneCapture['finish']> | null = null
  captureMicrophone(onVolume, VOLUME_INTERVAL_MS).then(
    (microphone) => {
      if (isOver) microphone.finish()
      else opened = microphone
    },
    () => {},
  )
  return () => {
    isOver = true
    sound ??= opened?.finish() ?? null
    opened = null
    return sound
  }
}

/** The browser's own recogniser; volume and recording come from the microphone beside it. */
function createBrowserRecognizer(): SpeechRecognizer {
  const listeners = new Set<(event: SpeechEvent) => void>()
  let current: BrowserRecognition | null = null
  let closeCapture: () => Uint8Array<ArrayBuffer> | null = () => null

  function open({ lang, continuous, persist }: SpeechRequest) {
    const Recognition = getRecognition()
    if (!Recognition) throw new Error('Speech recognizer is unavailable')
    const recognition = new Recognition()
    abort()
    current = recognition
    const tell = (event: SpeechEvent) => {
      if (current !== recognition) return
      for (const listener of [...listeners]) listener(event)
    }

    Object.assign(recognition, { lang, continuous, interimResults: true, maxAlternatives: 1 })
    recognition.onstart = () => tell({ type: 'start' })
    recognition.onaudiostart = () => tell({ type: 'audiostart' })
    recognition.onresult = ({ resultIndex, results }) => {
      let interim = ''
      for (let index = resultIndex; index < results.length; index += 1) {
        const result = results[index]!
        const transcript = result[0]?.transcript.trim() ?? ''
        if (result.isFinal) tell({ type: 'result', transcript, isFinal: true })
        else interim += ` ${transcript}`
      }
      if (interim.trim()) tell({ type: 'result', transcript: interim.trim(), isFinal: false })
    }
    recognition.onerror = ({ error, message = '' }) => tell({ type: 'error', code: error, message })
    recognition.onend = () => {
      if (current !== recognition) return
      const sound = closeCapture()
      tell({ type: 'audioend', uri: sound && keepRecording(sound) })
      tell({ type: 'end' })
    }
    recognition.start()
    if (persist && sharesMicrophone()) {
      closeCapture = capture((value) => tell({ type: 'volumechange', value }))
    }
  }

  /** The microphone is closed at once, whatever the recogniser does. */
  function abort() {
    closeCapture()
    current?.abort()
  }

  return {
    isAvailable: () => getRecognition() !== undefined,
    start: async (request) => open(request),
    stop() {
      // The last words may take seconds; nothing is recorded meanwhile.
      closeCapture()
      current?.stop()
    },
    abort,
    on(listener) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}

const TONE_RATE = 16_000
/** A quiet hum of a second. */
const recordTone = () => {
  const wave = Float32Array.from(
    { length: TONE_RATE },
    (_, at) => 0.05 * Math.sin((at * 2 * Math.PI * 220) / TONE_RATE),
  )
  return keepRecording(encodeWav([wave], TONE_RATE))
}

const own = createBrowserRecognizer()
const scripted = createScriptedRecognizer(getSpeechScript, recordTone)
const chosen = () => (getSpeechScript() ? scripted : own)

export const speechRecognizer: SpeechRecognizer = {
  isAvailable: () => chosen().isAvailable(),
  start: (request) => chosen().start(request),
  stop() {
    own.stop()
    scripted.stop()
  },
  abort() {
    own.abort()
    scripted.abort()
  },
  on(listener) {
    const stops = [own.on(listener), scripted.on(listener)]
    return () => stops.forEach((stop) => void stop())
  },
}
