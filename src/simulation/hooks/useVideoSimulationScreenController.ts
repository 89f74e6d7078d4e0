import { useEffect } from 'react'
import { CourseEvents } from '@/core/analyticsEvents'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import { useLearningPlaybackSettings } from '@/core/learningPlaybackSettings'
import { LoggerService } from '@/core/loggerService'
import { useGlobalLoaderStore } from '@/core/useGlobalLoaderStore'
import { useLatestRef } from '@/core/useLatestRef'
import { captureEvent } from '@/core/usePostHogCapture'
import type { SimulationExitSurveyResult } from '@/feedback/types'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { useCurrentAnonymousUser } from '@/learner/useAuth'
import { hasScreenBelow, type LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { useBackFromLoneScreen } from '@/navigation/useBackFromLoneScreen'
import { crash } from '@/platform/crash'
import { shouldHideSimulationCloseButton } from '../model/layoutGate'
import {
  buildVideoSimulationScreenMountCheckpointProperties,
  readBootData,
  toSimulationRules,
} from '../model/opening'
import { LONG_WAIT_MS, startSimulation } from '../model/simulationRun'
import { isVideoReady, type SimulationState } from '../model/simulationState'
import { SOUND_LATE_MS } from '../model/soundSync'
import type { RunReport } from '../model/waysOut'
import { useVideoSimulationTracking } from '../useVideoSimulationTracking'
import { useAudioPreload } from './useAudioPreload'
import { readRunPlace, useRunPlace } from './useRunPlace'
import { useSimulationNavigation } from './useSimulationNavigation'
import { useSimulationProgress } from './useSimulationProgress'
import { useSimulationRun } from './useSimulationRun'
import { useVideoSimulationLoader } from './useVideoSimulationLoader'

const CATEGORY = 'VideoSimulationScreen'

const forgetPendingRun = () =>
  OnboardingSessionService.updateSession({ pendingContinuation: null }).catch((error: unknown) => {
    LoggerService.warn(CATEGORY, 'Failed to clear pending continuation on leaving', { error })
  })

const toRunReport = (state: SimulationState): RunReport => ({
  metadata: state.metadata,
  history: state.history,
  currentSegmentIndex: state.currentSegmentIndex,
  selectedTeachingIndexes: state.selectedTeachingIndexes,
  videoUrl: state.media?.videoUrl ?? '',
  separatedAudioUrl: state.media?.separatedAudioUrl ?? null,
})

/** Ties one run to its route: loading, settings, reports, progress and the ways out. */
export function useVideoSimulationScreenController(
  params: VideoSimulationParams,
  navigation: LegacyNavigation,
  /** Tells this opening of the run from every other, and is the same after a reload. */
  opening: string,
) {
  const { videoId } = params
  const bootData = readBootData(params)
  const { loadSimulation, resolvedSceneId } = useVideoSimulationLoader(params)
  const sceneId = params.sceneId ?? resolvedSceneId ?? bootData?.resolvedSceneId ?? null
  const tracking = useVideoSimulationTracking()

  const { state, send, projector, currentTimeRef } = useSimulationRun(
    () => {
      const rules = toSimulationRules(params, !shouldDisableSurveyUi())
      return startSimulation({ ...rules, place: readRunPlace(opening) }, bootData)
    },
    (command, current, answer) => {
      if (command.type === 'load') return void loadSimulation(current.rules, answer)
      if (command.type === 'keepEnding')
        return keepEnding(toRunReport(current), current.rules.place?.isEndKept)
      const { segmentIndex } = command
      switch (command.type) {
        case 'trackChoice':
          return tracking.trackSegmentOptionSelected(videoId, segmentIndex, command.option - 1, false, {
            option_count: command.optionCount,
          })
        case 'trackPractice': {
          const track = {
            opened: tracking.trackPronunciationModalOpened,
            closed: tracking.trackPronunciationModalClosed,
            continued: tracking.trackPronunciationModalContinued,
          }[command.what]
          return track(videoId, segmentIndex, command.option)
        }
        case 'trackLoading':
          return LoggerService.info('video-simulation', 'Playback loading started', {
            videoId,
            segmentIndex,
            lastUserAction: command.lastUserAction,
          })
        case 'trackStuck': {
          const { lastUserAction } = command
          const report = { videoId, segmentIndex, sceneId, lastUserAction, stuckDurationMs: LONG_WAIT_MS }
          const service = 'VideoSimulationPlaybackStuckDetector'
          LoggerService.warn(service, 'Playback stuck detected', report)
          const tags = { feature: 'video-simulation', last_user_action: lastUserAction }
          crash.captureMessage('Video simulation playback stuck', { service, tags, details: report })
          return tracking.trackPlaybackStuck(report)
        }
        case 'trackLateSound': {
          const { hasAudioUrl } = command
          const why = hasAudioUrl
            ? { reason: 'load_timeout', timeoutMs: SOUND_LATE_MS }
            : { reason: 'url_missing', timeoutMs: 0 }
          return tracking.trackAudioLoadFailed({
            videoId,
            segmentIndex,
            ...why,
            hasAudioUrl,
            playbackPhase: 'playing',
          })
        }
      }
    },
  )

  useRunPlace(opening, state)

  const settings = useLearningPlaybackSettings()
  useEffect(() => projector.setSpeed(settings.playbackSpeed), [projector, settings.playbackSpeed])

  const { metadata, currentSegmentIndex, exit } = state
  const progress = useSimulationProgress({
    params,
    sceneId,
    metadata,
    currentSegmentIndex,
    isVideoReady: isVideoReady(state),
  })
  const { keepEnding, handleEndSimulation, handleClose } = useSimulationNavigation({
    navigation,
    params,
    sceneId,
    run: toRunReport(state),
  })

  const latest = useLatestRef({ params, navigation })
  useEffect(() => {
    useGlobalLoaderStore.getState().reset()
    const properties = buildVideoSimulationScreenMountCheckpointProperties(latest.current.params)
    captureEvent(CourseEvents.PROGRESS_FLOW_CHECKPOINT, properties)
  }, [latest])

  useEffect(() => {
    if (!exit) return
    if (exit === 'end') return handleEndSimulation()
    const { params, navigation } = latest.current
    // Onboarding opens whatever is still pending, which would be this run again.
    if (params.onboardingExitTarget) void forgetPendingRun().then(handleClose)
    else if (exit === 'back' && hasScreenBelow(navigation)) navigation.goBack()
    else handleClose()
  }, [exit, latest, handleEndSimulation, handleClose])

  useBackFromLoneScreen(navigation, () => send({ type: 'LEAVE', exit: 'back' }))

  const isAnonymous = useCurrentAnonymousUser()
  return {
    state,
    send,
    projector,
    currentTimeRef,
    params,
    sceneId,
    settings,
    progress,
    sample: useAudioPreload(videoId, state),
    shouldHideCloseButton: shouldHideSimulationCloseButton({ ...params, isAnonymous }),
    trackPronunciationAttemptComplete: tracking.trackPronunciationAttemptComplete,
    submitExitSurvey(result: SimulationExitSurveyResult) {
      tracking.trackExitSurveySubmit(videoId, result)
      send({ type: 'SURVEY_DONE' })
    },
    skipExitSurvey() {
      tracking.trackExitSurveySkip(videoId)
      send({ type: 'SURVEY_DONE' })
    },
  }
}

export type SimulationScreenController = ReturnType<typeof useVideoSimulationScreenController>
