import { useEffect, useMemo, useState, useSyncExternalStore } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { appState } from '@/platform/appState'
import { microphone } from '@/platform/audioRecording'
import { device } from '@/platform/device'
import { speechRecognizer } from '@/platform/speechRecognition'
import { AssessmentRunner, isMicrophoneGranted } from './services/assessmentRunner'
import { createRecognizerDesk } from './services/recognizerDesk'
import type { StreamingPronunciationState } from './types'

type AssessmentOptions = {
  /** Silence after speech that ends the attempt; 2 seconds, 1.5 for a single syllable. */
  postSpeechSilenceTimeoutMs?: number
}

/** All keep their identity. */
type StreamingPronunciationActions = {
  /**
   * Asks for the microphone where needed and listens. Resolves when the learner is heard, and quietly when the
   * attempt was cancelled or there is no recogniser ("speech-unavailable"); rejects when it can't start.
   * A start during another attempt of this screen ends that one first.
   */
  startAssessment: (referenceText: string, options?: AssessmentOptions) => Promise<void>
  /** Ends the attempt and scores what was heard. */
  stopAssessment: () => Promise<void>
  /** Drops the attempt and its result. */
  cancelAssessment: () => Promise<void>
  /** The same, for whoever doesn't wait. */
  clearResult: () => void
  /** Drops the attempt, its result and the sentence. */
  reset: () => void
  requestPermission: () => Promise<boolean>
  clearError: () => void
}

const desk = createRecognizerDesk(speechRecognizer, async () => {
  const release = AudioSessionManager.acquireRecording({ reason: 'speech-recognition' })
  await AudioSessionManager.flushPending()
  return release
})

/** One spoken attempt at a sentence, scored while the learner speaks. It ends with the screen that holds it. */
export function useStreamingPronunciation(): {
  state: StreamingPronunciationState
  actions: StreamingPronunciationActions
} {
  const [runner] = useState(
    () => new AssessmentRunner({ desk, microphone, os: device.os, appState: appState.current() }),
  )
  const state = useSyncExternalStore(runner.subscribe, runner.getState, runner.getState)

  useEffect(() => {
    runner.send({ type: 'enter' })
    const stopListening = appState.on((next) => runner.send({ type: 'appState', appState: next }))
    return () => {
      stopListening()
      runner.send({ type: 'leave' })
    }
  }, [runner])

  const actions = useMemo<StreamingPronunciationActions>(
    () => ({
      startAssessment: (referenceText, options) =>
        runner.start(referenceText, options?.postSpeechSilenceTimeoutMs),
      stopAssessment: () => runner.end('stop'),
      cancelAssessment: () => runner.end('cancel'),
      clearResult: () => runner.send({ type: 'cancel' }),
      reset: () => runner.send({ type: 'reset' }),
      requestPermission: async () => {
        const isGranted = await isMicrophoneGranted(microphone)
        runner.send({ type: 'permission', isGranted })
        return isGranted
      },
      clearError: () => runner.send({ type: 'clearError' }),
    }),
    [runner],
  )
  return { state, actions }
}
