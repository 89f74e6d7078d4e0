import { Directory, File, Paths } from 'expo-file-system'
import { NativeModule } from 'expo-modules-core'
import type { ExpoSpeechRecognitionOptions, RecordingOptions } from 'expo-speech-recognition'
import { Platform } from 'react-native'
import { encodeWav } from '@/platform/audioRecording/encodeWav'
import { setCategory, watchListening } from './audioOutput'
import { connection } from './network'
import { createPermission, microphone } from './permissions'

const isAndroid = Platform.OS === 'android'
const LOCALES = ['de-DE', 'en-US', 'es-ES', 'fr-FR', 'ja-JP', 'ko-KR', 'zh-TW']

/** The learner says just what the app hopes to hear. Each attempt is kept here. */
export const spoken: string[] = []

export const service = {
  /** From a stop to the last words. A slow network makes it seconds. */
  lastWordsMs: 30,
  /** Android has an error in place of every second attempt's last words (the library's issue 165). */
  isReliable: !isAndroid,
  /** What most phones prefer may know downloaded languages only: abroad Korean is none of them. */
  hasKorean: !isAndroid,
  /** Those of some makers never learn it. */
  canDownloadKorean: true,
  /** Its own permission for the microphone, which the owner may have taken from it. */
  mayListen: true,
  /** Some phones with Android 16: nothing is heard while a recording is kept. */
  isDeafenedByRecording: false,
}

const PREFERRED = 'com.google.android.tts'
const ONLINE = 'com.google.android.googlequicksearchbox'

type Attempt = { transcript: string; recording: string | null; isHeard: boolean }

let events = new NativeModule<Record<string, (event: unknown) => void>>()
let timers: ReturnType<typeof setTimeout>[] = []
let attempt: Attempt | null = null

/** The app is closed: what it has left listening hears nothing any more. */
export const endProcess = () => {
  events = new NativeModule()
}

export const isListening = () => attempt !== null
watchListening(isListening)

const later = (ms: number, step: () => void) => timers.push(setTimeout(step, ms))
const tell = (name: string, event: object | null = null) => events.emit(name, event)
const tellLater = (ms: number, name: string, event?: object) => later(ms, () => tell(name, event))
const tellResult = (isFinal: boolean, ...transcripts: string[]) =>
  tell('result', {
    isFinal,
    results: transcripts.map((transcript) => ({ transcript, confidence: 0.9, segments: [] })),
  })
const tellError = (error: string, message: string) => tell('error', { error, message })

/** The folder is the app's affair: Android finds none and records nothing, iOS makes it. */
function record({ persist, outputDirectory }: Partial<RecordingOptions> = {}) {
  if (!persist) return null
  const folder = new Directory(outputDirectory ?? Paths.cache)
  if (!folder.exists && isAndroid) return null
  folder.create({ intermediates: true, idempotent: true })
  const file = new File(folder, `recording_${spoken.length}.wav`)
  file.writeSync(encodeWav([Float32Array.from({ length: 16_000 }, (_, at) => Math.sin(at / 8) / 2)], 16_000))
  return file.uri
}

/** ExpoSpeechService.kt:241, ExpoSpeechRecognizer.swift:527. Without an attempt there is still an end. */
function end() {
  for (const timer of timers) clearTimeout(timer)
  timers = []
  const uri = attempt?.recording ?? null
  if (attempt || isAndroid) tellLater(5, 'audioend', { uri })
  tellLater(10, 'end')
  attempt = null
}

/** ExpoSpeechService.kt:537: the service answers when the microphone is open already. */
function breakOff(error: string, message: string) {
  tellLater(20, 'audiostart', { uri: null })
  tellLater(30, 'start')
  later(40, () => {
    tellError(error, message)
    end()
  })
}

function refuse(error: string, message: string) {
  setTimeout(() => {
    tellError(error, message)
    tell('end')
  })
}

export const ExpoSpeechRecognitionModule = {
  /** ExpoSpeechRecognitionModule.swift:361 asks for the phone's own language. */
  isRecognitionAvailable: () => isAndroid || LOCALES.includes(process.env.PHONE_LANGUAGE ?? 'en-US'),
  getSupportedLocales: async () => ({ locales: LOCALES, installedLocales: LOCALES }),
  getSpeechRecognitionServices: () => (isAndroid ? ['com.google.android.as', PREFERRED, ONLINE] : []),
  getDefaultRecognitionService: () => ({ packageName: isAndroid ? PREFERRED : '' }),
  ...permissions(),

  addListener: (name: string, listener: (event: unknown) => void) => events.addListener(name, listener),

  start({ lang, contextualStrings, recordingOptions, ...options }: ExpoSpeechRecognitionOptions) {
    if (!LOCALES.includes(lang ?? ''))
      return refuse('language-not-supported', `Locale ${lang} is not supported`)
    if (!microphone.isGranted()) return refuse('not-allowed', 'Not permitted to record audio')
    const isPreferred = options.androidRecognitionServicePackage !== ONLINE
    if (!service.mayListen && isPreferred) return breakOff('service-not-allowed', 'Insufficient permissions')
    if (!service.hasKorean && isPreferred)
      return breakOff(
        'language-not-supported',
        service.canDownloadKorean
          ? 'Requested language is supported, but not yet downloaded.'
          : 'Requested language is not available to be used with the current recognizer.',
      )
    // ExpoSpeechRecognizer.swift:218
    if (!connection.isUp)
      return isAndroid
        ? breakOff('network', 'Other network related errors.')
        : refuse('service-not-allowed', 'Recognizer is unavailable')
    const transcript = contextualStrings?.[0] ?? '네'
    setCategory('playAndRecord', 'The recogniser')
    spoken.push(transcript)
    attempt = { transcript, recording: record(recordingOptions), isHeard: false }
    const { recording: uri } = attempt
    tellLater(isAndroid ? 30 : 20, 'start')
    tellLater(isAndroid ? 20 : 30, 'audiostart', { uri })
    if (service.isDeafenedByRecording && uri) return
    tellLater(80, 'volumechange', { value: 5 })
    later(200, () => tellResult(false, transcript))
    tellLater(280, 'volumechange', { value: -2 })
    // ExpoSpeechRecognitionModule.swift:456: newer iPhones call a pause the end of a sentence.
    if (isAndroid) return
    later(320, () => {
      if (attempt) attempt.isHeard = true
      tellResult(true, transcript)
    })
  },

  stop() {
    const stopped = attempt
    if (!stopped) return isAndroid ? undefined : end()
    for (const timer of timers) clearTimeout(timer)
    later(service.lastWordsMs, () => {
      if (service.isDeafenedByRecording && stopped.recording)
        tellError('no-speech', 'No speech was detected.')
      else if (!service.isReliable && spoken.length % 2 === 0)
        tellError('client', 'Other client side errors.')
      else if (!stopped.isHeard) tellResult(true, stopped.transcript)
      if (!isAndroid) tellResult(true)
      end()
    })
  },

  /** ExpoSpeechRecognitionModule.kt:219, .swift:376: whether or not anything runs. */
  abort() {
    const tellAborted = () => tellError('aborted', 'Speech recognition aborted.')
    if (isAndroid) tellAborted()
    else setTimeout(tellAborted)
    end()
  },
}

/** iOS has a second question. */
function permissions() {
  const { get, ask } = isAndroid ? microphone : createPermission()
  return { getSpeechRecognizerPermissionsAsync: get, requestSpeechRecognizerPermissionsAsync: ask }
}
