import { ExpoSpeechRecognitionModule } from 'expo-speech-recognition'
import type { ExpoSpeechRecognitionModuleType } from 'expo-speech-recognition/build/ExpoSpeechRecognitionModule.types'

/** The package describes its module for phones only. */
export const nativeRecognizer = ExpoSpeechRecognitionModule as unknown as ExpoSpeechRecognitionModuleType
