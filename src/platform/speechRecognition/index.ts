import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition'
import type { SpeechRecognizer } from './types'

/** The phone's own recogniser. */
export const speechRecognizer: SpeechRecognizer = {
  isAvailable: () => recognizer.isRecognitionAvailable(),
  async start({ lang, continuous, contextualStrings, isShortAnswer, persist }) {
    recognizer.start({
      lang,
      continuous,
      contextualStrings,
      interimResults: true,
      maxAlternatives: 1,
      requiresOnDeviceRecognition: false,
      androidIntentOptions: {
        EXTRA_PREFER_OFFLINE: false,
        ...(isShortAnswer && { EXTRA_LANGUAGE_MODEL: 'web_search' }),
      },
      iosTaskHint: isShortAnswer ? 'confirmation' : 'dictation',
      volumeChangeEventOptions: { enabled: true, intervalMillis: 80 },
      recordingOptions: { persist, outputSampleRate: 16_000, outputEncoding: 'pcmFormatInt16' },
    })
  },
  stop: () => recognizer.stop(),
  abort: () => recognizer.abort(),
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
