import { useEffect, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useLatestRef } from '@/core/useLatestRef'
import { isRecognitionMissing } from '../errorNotes'
import { PERMISSION_ERROR } from '../model/recognizerErrors'
import { CORRECT_ANSWER_THRESHOLD } from '../types'
import { useMicrophonePermission } from '../useMicrophonePermission'
import { useStreamingPronunciation } from '../useStreamingPronunciation'

/** The learner's attempts at one sentence. `report` is called once for each that is finished, with a score or not. */
export function useAttempts(category: string, report: () => void) {
  const { state, actions } = useStreamingPronunciation()
  const { isAvailable, isListening, isLoading, finalScore, error } = state
  const permission = useMicrophonePermission(error === PERMISSION_ERROR)
  const [hasTried, setTried] = useState(false)
  const isBusy = isListening || isLoading
  const isFinished = !isBusy && (finalScore !== null || error !== null)

  const { attemptId } = state.debugInfo
  const reported = useRef(0)
  const latestReport = useLatestRef(report)
  useEffect(() => {
    if (!isFinished || reported.current === attemptId) return
    reported.current = attemptId
    latestReport.current()
  }, [isFinished, attemptId, latestReport])

  return {
    state,
    actions,
    hasTried,
    isBusy,
    isFinished,
    isCorrect: finalScore !== null && finalScore >= CORRECT_ANSWER_THRESHOLD,
    isUnavailable: isRecognitionMissing(isAvailable, error),
    isMicrophoneGranted: permission.isGranted,
    isMicrophoneRefused: permission.shouldShowModal,
    /** The card about the microphone, for whoever has tried to speak. */
    permissionVariant: hasTried && permission.shouldShowModal ? permission.modalVariant : null,
    handleAllowMicrophone: () => void permission.requestPermission(),
    handleClosePermission: () => setTried(false),
    /** The learner wants to speak: `listen` follows once the microphone is allowed. */
    async begin(listen: () => Promise<void>) {
      setTried(true)
      try {
        if (!permission.isGranted && !(await permission.requestPermission())) return
        await listen()
      } catch (cause) {
        // The note above the microphone tells it.
        LoggerService.warn(category, 'Failed to start pronunciation assessment', { error: cause })
      }
    },
  }
}
