import { Directory, File } from 'expo-file-system'
import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition'
import { Platform } from 'react-native'
import { fileFolder } from '@/platform/fileCache/fileFolder'
import { openStore } from '@/platform/keyValueStore'
import type { SpeechRecognizer } from './types'

/** A conversation's end still plays the answers from its beginning. */
const KEPT_RECORDINGS = 30
const recordings = new Directory(fileFolder, 'recordings')

/** Nobody else clears up behind the recogniser, and Android wants the folder to be there. */
function makeRoom() {
  try {
    recordings.create({ intermediates: true, idempotent: true })
    const files = recordings.list().filter((entry) => entry instanceof File)
    files.sort((a, b) => (a.modificationTime ?? 0) - (b.modificationTime ?? 0))
    for (const file of files.slice(0, Math.max(0, files.length + 1 - KEPT_RECORDINGS))) file.delete()
  } catch {
    // Speaking goes on without a recording.
  }
}

/** What was learned about a phone's recognisers. Else the first attempts after each start would pay for it again. */
const store = openStore('speech-recognition')

/**
 * On some phones with Android 16 the recogniser hears nothing while a recording is kept. After such an attempt the next
 * one does without the recording. Where that has helped twice, all that follow do, until the phone has another Android.
 */
const canBeDeafened = Platform.OS === 'android' && Number(Platform.Version) >= 36
const DEAFENED = `deafened_on_${Platform.Version}`
const ENOUGH = 2
let isSuspected = false
let timesHelped = store.getBoolean(DEAFENED) ? ENOUGH : 0
/** Null: the attempt was given up, and tells nothing. */
let attempt: { isRecorded: boolean; hasWords: boolean } | null = null

recognizer.addListener('result', ({ results }) => {
  if (attempt && results[0]?.transcript) attempt.hasWords = true
})
recognizer.addListener('end', () => {
  if (!attempt || !canBeDeafened) return
  const { isRecorded, hasWords } = attempt
  if (isSuspected && !isRecorded && hasWords) timesHelped += 1
  if (timesHelped === ENOUGH) store.set(DEAFENED, true)
  isSuspected = isRecorded && !hasWords
  attempt = null
})

/**
 * The recogniser that an Android phone prefers may know only the languages that were downloaded, whatever it is
 * allowed, or may not use the microphone itself. The next attempt then goes to another one of these, which ask the
 * network, and after the last of them to the preferred one again.
 */
const ONLINE_SERVICES = ['com.google.android.tts', 'com.google.android.googlequicksearchbox']
const REFUSALS = ['language-not-supported', 'service-not-allowed']
const kept = store.getString('service')
let service = kept && recognizer.getSpeechRecognitionServices().includes(kept) ? kept : undefined

recognizer.addListener('error', ({ error, message }) => {
  if (!REFUSALS.includes(error)) return
  const { packageName: preferred } = recognizer.getDefaultRecognitionService()
  const installed = recognizer.getSpeechRecognitionServices().filter((name) => name !== preferred)
  const others = ONLINE_SERVICES.filter((name) => installed.includes(name))
  service = others[others.indexOf(service ?? '') + 1]
  // One that has yet to download Korean is asked again after the next start, one that can't learn it isn't.
  if (service && !/not yet downloaded/i.test(message)) store.set('service', service)
  else store.remove('service')
  attempt = null
})

/** The phone's own recogniser. */
export const speechRecognizer: SpeechRecognizer = {
  // iOS answers for the phone's own language. Whether it knows Korean shows at the start.
  isAvailable: () => Platform.OS === 'ios' || recognizer.isRecognitionAvailable(),
  async start({ lang, continuous, contextualStrings, isShortAnswer, persist }) {
    const isRecorded = persist && !isSuspected && timesHelped < ENOUGH
    if (isRecorded) makeRoom()
    attempt = { isRecorded, hasWords: false }
    recognizer.start({
      lang,
      continuous,
      contextualStrings,
      interimResults: true,
      maxAlternatives: 1,
      requiresOnDeviceRecognition: false,
      ...(service && { androidRecognitionServicePackage: service }),
      androidIntentOptions: {
        EXTRA_PREFER_OFFLINE: false,
        ...(isShortAnswer && { EXTRA_LANGUAGE_MODEL: 'web_search' }),
      },
      iosTaskHint: isShortAnswer ? 'confirmation' : 'dictation',
      volumeChangeEventOptions: { enabled: true, intervalMillis: 80 },
      recordingOptions: {
        persist: isRecorded,
        outputDirectory: recordings.uri,
        outputSampleRate: 16_000,
        outputEncoding: 'pcmFormatInt16',
      },
    })
  },
  stop: () => recognizer.stop(),
  abort() {
    attempt = null
    recognizer.abort()
  },
  on(listener) {
    const subscriptions = [
      recognizer.addListener('start', () => listener({ type: 'start' })),
      recognizer.addListener('audiostart', () => listener({ type: 'audiostart' })),
      recognizer.addListener('result', ({ results, isFinal }) => {
        if (results.length > 0)
          listener({ type: 'result', transcript: results[0]?.transcript ?? '', isFinal })
      }),
      recognizer.addListener('volumechange', ({ value }) => listener({ type: 'volumechange', value })),
      recognizer.addListener('audioend', (event) => listener({ type: 'audioend', uri: event?.uri ?? null })),
      recognizer.addListener('error', ({ error, message }) =>
        listener({ type: 'error', code: error, message }),
      ),
      recognizer.addListener('end', () => listener({ type: 'end' })),
    ]
    return () => subscriptions.forEach((subscription) => void subscription.remove())
  },
}
