import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { PronunciationEvents } from '@/core/analyticsEvents'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import { LoggerService } from '@/core/loggerService'
import { useLatestRef } from '@/core/useLatestRef'
import { usePostHogCapture } from '@/core/usePostHogCapture'
import { withTimeLimit } from '@/core/withTimeLimit'
import { StreakService } from '@/learner/streakService'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useCurrentScreenInfo } from '@/navigation/useCurrentScreenInfo'
import { confirmDialog } from '@/platform/dialog'
import type { PronunciationAssessmentModalProps } from '../PronunciationAssessmentModal'
import { practiceAddOns } from '../practiceAddOns'
import { usePracticePlayback } from '../usePracticePlayback'
import { useAttempts } from './useAttempts'
import { useDailyPopup } from './useDailyPopup'

const CATEGORY = 'PronunciationAssessmentModal'
const AUTO_START_MS = 200
const AUTO_CLOSE_MS = 1500
const REPLAY_LIMIT_MS = 15_000

/** One showing of the practice of a sentence. */
export function usePronunciationAssessmentModalController(props: PronunciationAssessmentModalProps) {
  const { koreanText, context, singleAttempt = false, autoStart = false, autoCloseOnSuccess = false } = props
  const { t } = useTranslation('lessons')
  const { capture } = usePostHogCapture()
  const userId = useResolvedAuthUserId()
  const getCurrentScreenInfo = useCurrentScreenInfo()
  const attempts = useAttempts(CATEGORY, report)
  const { state, actions, hasTried, isBusy, isFinished, isCorrect } = attempts
  const playback = usePracticePlayback()
  const { playFeedback, cleanup } = useFeedbackSound()
  const popup = useDailyPopup(context, hasTried || !state.isAvailable)
  const [isReplaying, setReplaying] = useState(false)
  const replay = useRef(0)

  const { finalScore, audioUri } = state
  /** Only a score uses the one attempt up: whoever wasn't heard may try again. */
  const isLocked = singleAttempt && !isBusy && finalScore !== null

  const track = (event: string, result: Record<string, string | number | boolean | null> = {}) => {
    const { screenName, routePath } = getCurrentScreenInfo()
    capture(event, {
      korean_text: koreanText,
      mode: 'streaming',
      ...result,
      $screen_name: screenName,
      route_path: routePath,
      context: context ?? 'unknown',
    })
  }

  const handleToggleRecording = async () => {
    // It stands where the learner's words will.
    if (popup.isShown) return popup.close()
    if (state.isListening) {
      return actions
        .stopAssessment()
        .catch(() => confirmDialog({ title: t('speech.recordingError'), text: t('speech.stopFailed') }))
    }
    if (isBusy || isLocked || isReplaying || props.isAudioPlaying) return
    playback.stop()
    cleanup()
    await attempts.begin(async () => {
      props.onStart?.()
      await actions.startAssessment(koreanText)
      track(PronunciationEvents.ASSESSMENT_START)
    })
  }

  const replayOwn = async (keepsResult: boolean) => {
    const { onReplay, onRetry } = props
    if (singleAttempt || isReplaying || isBusy) return
    replay.current += 1
    const own = replay.current
    playback.stop()
    cleanup()
    if (!keepsResult) actions.reset()
    setReplaying(true)
    let restMs = 0
    try {
      if (onReplay) {
        const { handler, startTime, endTime } = onReplay
        await withTimeLimit(Promise.resolve(handler(startTime, endTime)), REPLAY_LIMIT_MS)
        restMs = Math.max(0, endTime - startTime) * 1000
      } else await withTimeLimit(Promise.resolve(onRetry?.()), REPLAY_LIMIT_MS)
    } catch (failure) {
      LoggerService.error(CATEGORY, onReplay ? 'Error replaying segment' : 'Error onRetry', failure)
    }
    setTimeout(() => {
      if (replay.current === own) setReplaying(false)
    }, restMs)
  }

  const close = () => {
    props.onClose()
    props.onContinue?.()
  }
  const handleClose = () => {
    replay.current += 1
    cleanup()
    playback.stop()
    void actions.cancelAssessment()
    close()
  }

  const toggle = useLatestRef(handleToggleRecording)
  const mayAutoStart =
    autoStart &&
    !hasTried &&
    attempts.isMicrophoneGranted &&
    state.isAvailable &&
    !isReplaying &&
    !props.isAudioPlaying &&
    // The learner is reading it.
    !popup.isShown
  useEffect(() => {
    if (!mayAutoStart) return
    const timer = setTimeout(() => void toggle.current(), AUTO_START_MS)
    return () => clearTimeout(timer)
  }, [mayAutoStart, toggle])

  function report() {
    const { disableFeedbackSound, onResult } = props
    if (finalScore !== null && !disableFeedbackSound) void playFeedback(isCorrect)
    onResult?.({ score: finalScore, isCorrect })
    if (userId) {
      StreakService.getInstance()
        .recordPronunciationActivity(userId)
        .catch(() => {})
    }
    if (finalScore !== null && isCorrect && practiceAddOns.requestReview) {
      practiceAddOns
        .requestReview({
          type: 'pronunciation_correct',
          timestamp: Date.now(),
          metadata: { pronunciationScore: finalScore },
        })
        .catch((failure) => LoggerService.error(CATEGORY, 'Failed to request review', failure))
    }
    track(PronunciationEvents.ASSESSMENT_COMPLETE, {
      score: finalScore,
      is_correct: isCorrect,
      user_transcript: state.finalTranscript,
      has_error: state.error !== null,
    })
  }

  const closeNow = useLatestRef(close)
  const closesByItself = autoCloseOnSuccess && isFinished && isCorrect
  useEffect(() => {
    if (!closesByItself) return
    const timer = setTimeout(() => closeNow.current(), AUTO_CLOSE_MS)
    return () => clearTimeout(timer)
  }, [closesByItself, closeNow])

  return {
    ...attempts,
    isLocked,
    isReplaying,
    popup,
    isReferenceLoading: playback.isReferenceLoading,
    handleToggleRecording: () => void handleToggleRecording(),
    /** The sentence again, for a new attempt. */
    handleRetryReplay: () => void replayOwn(false),
    handlePlayOwnRecording: () => void replayOwn(true),
    handlePlayReferenceAudio: () => void playback.playReference(koreanText),
    handlePlayUserRecording: audioUri ? () => void playback.playRecording(audioUri) : null,
    handleClose,
    handleJoinDiscord: () =>
      capture(PronunciationEvents.DISCORD_LINK_CLICK, {
        korean_text: koreanText,
        source: 'daily_popup',
      }),
  }
}

export type PronunciationAssessmentController = ReturnType<typeof usePronunciationAssessmentModalController>
