import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import { LoggerService } from '@/core/loggerService'
import { SimulationMedia } from '@/core/simulationMedia'
import { useLatestRef } from '@/core/useLatestRef'
import { buildRomanWords } from '../buildRomanWords'
import { getPracticeControls, judgeRecordTap } from '../model/practiceControls'
import { getReferenceFeedbacks } from '../model/pronunciationFeedback'
import { buildDisplayKoreanText, buildDisplayWords } from '../model/renderedWords'
import type { WordFeedbackMap } from '../model/wordFeedbackLine'
import type { VideoSimulationPronunciationModalProps } from '../VideoSimulationPronunciationModal'
import { useAttempts } from './useAttempts'
import type { PausedVideo } from './usePausedVideo'
import { useReferenceClock } from './useReferenceClock'
import { type SampleKind, useSampleAudio } from './useSampleAudio'

const CATEGORY = 'VideoSimulationPronunciationModal'
const TEACHING_POST_SPEECH_SILENCE_TIMEOUT_MS = 4000
const AUTO_CONTINUE_MS = 1500

/** One opening of the practice of one line: hear it, say it, go on. */
export function useVideoSimulationPronunciationModalController(
  props: VideoSimulationPronunciationModalProps,
  video: PausedVideo,
) {
  const { koreanText, romanText = '', words, isTeachingReferenceMode: isTeaching = false } = props
  const { repetitionCount = 0, isPreviousSegment = false } = props
  const attempts = useAttempts(CATEGORY, report)
  const { state, actions, isBusy, isCorrect } = attempts
  const { playFeedbackAndWait, waitForPendingFeedbackToFinish, cleanup } = useFeedbackSound()
  const latest = useLatestRef({ props, state })

  const { videoId, segmentIndex, optionIndex, updatedAt } = props
  useEffect(() => {
    const place = { videoId, segmentIndex, optionIndex, koreanText, isTeachingReferenceMode: isTeaching }
    LoggerService.info(CATEGORY, 'Opened pronunciation modal', place)
  }, [videoId, segmentIndex, optionIndex, koreanText, isTeaching])

  const isRepeated = isPreviousSegment && repetitionCount > 0
  const isSampleKnown = videoId && segmentIndex !== undefined && optionIndex !== undefined
  const sampleUrl = isSampleKnown
    ? SimulationMedia.getAudioUrl(videoId, segmentIndex, optionIndex, updatedAt)
    : null
  const sample = useSampleAudio({
    url: isTeaching ? null : props.preloadedAudioUrl || sampleUrl,
    slowUrl: props.preloadedSlowAudioUrl || null,
    speed: props.playbackSpeed ?? 1,
    autoPlays: (props.shouldAutoPlaySampleAudio ?? !isTeaching) && !isRepeated,
    isRecording: isBusy,
    preloadPromise: props.preloadPromise,
    onError: props.onSampleAudioError,
  })
  const referenceTime = useReferenceClock(
    !!props.externalKaraokeEnabled && !state.isListening,
    props.externalKaraokeTimeRef,
    props.externalKaraokeEndTime,
  )
  const isReferenceSpeaking = referenceTime !== null

  const [hasReset, setReset] = useState(false)
  const [attemptCount, setAttemptCount] = useState(0)
  const [revealed, setRevealed] = useState<ReadonlySet<number>>(new Set())
  const [wasTeachingReady, setTeachingReady] = useState(false)
  if (props.isTeachingReadyToRecord && !wasTeachingReady) setTeachingReady(true)

  const { finalScore } = state
  const controls = getPracticeControls({
    ...attempts,
    isSampleBusy: sample.kind !== null || isReferenceSpeaking,
    isTeaching,
    isTeachingReady: wasTeachingReady,
    attemptCount,
    hasReset,
  })

  const referenceText = useMemo(() => {
    const spoken = isTeaching ? (words ?? []).map(({ word }) => word.trim()).filter(Boolean) : []
    return spoken.length > 0 ? spoken.join(' ') : koreanText
  }, [isTeaching, words, koreanText])

  const lastTap = useRef(0)
  const handleToggleRecording = async () => {
    const now = Date.now()
    const details = { ...state.debugInfo, koreanText, sinceLastTap: now - lastTap.current }
    const isDisabled = controls.isRecordButtonDisabled
    const tap = judgeRecordTap(state, { now, lastTap: lastTap.current, isDisabled })
    lastTap.current = now
    if (tap === 'stop') return actions.stopAssessment()
    if (tap !== 'start') return LoggerService.info(CATEGORY, tap.ignoredBecause, details)
    // Whoever speaks needs no hint about listening any more.
    if (props.coachHintText) props.onCoachHintDismiss?.()
    sample.stop()
    cleanup()
    await attempts.begin(async () => {
      LoggerService.info(CATEGORY, 'Starting pronunciation recording', details)
      await video.pause()
      await actions.startAssessment(
        referenceText,
        isTeaching ? { postSpeechSilenceTimeoutMs: TEACHING_POST_SPEECH_SILENCE_TIMEOUT_MS } : undefined,
      )
      LoggerService.info(CATEGORY, 'Pronunciation recording start resolved', { koreanText })
    })
  }

  const handleResetRetryState = () => {
    lastTap.current = 0
    setReset(true)
    actions.reset()
  }

  const autoContinue = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isContinuing = useRef(false)
  /** At most once: whoever comes first takes the learner on. */
  const goOn = useCallback(
    async (longestSoundMs: number) => {
      clearTimeout(autoContinue.current)
      if (isContinuing.current) return
      isContinuing.current = true
      try {
        await waitForPendingFeedbackToFinish({ timeoutMs: longestSoundMs })
        const { props: now, state: result } = latest.current
        if (result.finalScore !== null) {
          now.onPronunciationComplete?.({
            score: result.finalScore,
            wordFeedbacks: result.wordFeedbacks.map(({ word, status }) => ({ word, status })),
            ...(result.finalTranscript && { recognizedText: result.finalTranscript }),
            ...(result.audioUri && { userAudioUri: result.audioUri }),
          })
        }
        video.handOver()
        await now.onContinue()
      } catch (failure) {
        isContinuing.current = false
        LoggerService.error(CATEGORY, 'The practice could not be left', failure)
      }
    },
    [waitForPendingFeedbackToFinish, latest, video],
  )

  const handlePlayAudio = async (kind: SampleKind) => {
    clearTimeout(autoContinue.current)
    // Whoever follows the hint hears the slow sample at once.
    const isHinted = kind === 'slow' && !!props.coachHintText
    if (isBusy || (sample.kind && !isHinted) || isReferenceSpeaking) return
    cleanup()
    try {
      await video.resume()
      if (isTeaching && props.onReplayReferenceAudio) await props.onReplayReferenceAudio()
      else await sample.play(kind)
    } catch (failure) {
      LoggerService.warn(CATEGORY, 'Sample audio play failed', { error: failure })
      sample.stop()
    }
  }

  function report() {
    const attemptNumber = attemptCount + 1
    setAttemptCount(attemptNumber)
    const { videoId, segmentIndex, optionIndex, sceneId, onAttemptComplete } = props
    if (videoId && segmentIndex !== undefined && optionIndex !== undefined) {
      onAttemptComplete?.({
        sceneId: sceneId ?? null,
        videoId,
        segmentIndex,
        optionIndex,
        attemptNumber,
        score: finalScore,
        isPassed: isCorrect,
        hasError: state.error !== null,
        koreanText,
        userTranscript: state.finalTranscript,
      })
    }
    if (finalScore === null) return
    void playFeedbackAndWait(isCorrect)
    if (isCorrect) autoContinue.current = setTimeout(() => void goOn(2400), AUTO_CONTINUE_MS)
  }
  useEffect(() => () => clearTimeout(autoContinue.current), [])

  const displayWords = useMemo(
    () => (isTeaching ? (words ?? []) : buildDisplayWords(koreanText, words)),
    [isTeaching, koreanText, words],
  )
  const romanWords = useMemo(() => buildRomanWords(romanText, words), [romanText, words])
  const wordFeedbackMap = useMemo<WordFeedbackMap>(
    () => new Map(getReferenceFeedbacks(state.wordFeedbacks).map((feedback, place) => [place, feedback])),
    [state.wordFeedbacks],
  )

  return {
    ...attempts,
    ...controls,
    isTeachingReferenceMode: isTeaching,
    displayKoreanText: buildDisplayKoreanText(koreanText),
    displayWords,
    romanWords,
    wordFeedbackMap,
    shouldApplyMasking: isRepeated && !sample.kind && !sample.hasPlayed && finalScore === null,
    sharedRevealedIndices: revealed,
    handleSharedReveal: (index: number) => setRevealed((before) => new Set([...before, index])),

    /** The recording that is heard now: the sample's, or the host's. */
    soundKind: sample.kind ?? (isReferenceSpeaking ? ('normal' as const) : null),
    isSoundPlaying: sample.isPlaying || isReferenceSpeaking,
    soundTime: referenceTime ?? sample.currentTime,
    canReplay: isTeaching ? props.onReplayReferenceAudio !== undefined : sample.canPlay,
    canReplaySlowly: sample.canPlaySlowly,

    handleToggleRecording: () => void handleToggleRecording(),
    handleResetRetryState,
    handlePlayAudio: (kind: SampleKind) => void handlePlayAudio(kind),
    handleContinueWithFeedbackSync: () => void goOn(2200),
    handleAutoContinueWithFeedbackSync: () => void goOn(2400),
  }
}

export type PronunciationPracticeController = ReturnType<
  typeof useVideoSimulationPronunciationModalController
>
