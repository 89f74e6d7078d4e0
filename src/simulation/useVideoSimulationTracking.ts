import { useMemo } from 'react'
import { VideoSimulationEvents as Events, SimulationPronunciationEvents } from '@/core/analyticsEvents'
import { type CaptureEvent, usePostHogCapture } from '@/core/usePostHogCapture'
import type { AnalyticsProperties } from '@/platform/analytics/types'

type Text = string | null | undefined
type Extras = AnalyticsProperties

type ExitSurveyAnswer = {
  reaction?: Text
  reason?: Text
  reasonIndex?: number | null
  requestedSupport?: Text
  requestedSupportLabel?: Text
}

/** By the place of the reason in the survey. */
const EXIT_INSIGHTS = [
  ['needs_foundation_before_simulation', 'pre_simulation_lessons', 'add_more_basic_lessons_before_video_sim'],
  [
    'prefers_flashcards_before_simulation',
    'flashcard_to_simulation_bridge',
    'add_flashcard_first_path_before_video_sim',
  ],
  ['wants_audio_instead_of_video', 'audio_only_practice', 'add_audio_only_simulation_mode'],
  ['content_flow_feels_repetitive', 'simulation_content_variety', 'add_more_varied_activity_mix'],
  ['other', 'qualitative_feedback', 'review_open_text_feedback'],
] as const
const NO_INSIGHT = ['unknown', 'unknown', 'needs_follow_up'] as const

export function getExitSurveyInsight({ reasonIndex }: ExitSurveyAnswer) {
  const [retentionBarrier, productArea, suggestedAction] = EXIT_INSIGHTS[reasonIndex ?? -1] ?? NO_INSIGHT
  return { retentionBarrier, productArea, suggestedAction }
}

/** An event names its screen first and ends with its moment, as `<moment>_timestamp`, and the caller's extras. */
const senderFor =
  (capture: CaptureEvent, $screen_name: string) =>
  (event: string, moment: string, properties: AnalyticsProperties, extras?: Extras) =>
    capture(event, {
      $screen_name,
      ...properties,
      [`${moment}_timestamp`]: new Date().toISOString(),
      ...extras,
    })

function createVideoSimulationDiscoveryTrackingHandlers(capture: CaptureEvent) {
  const result = senderFor(capture, 'SimulationResult')
  const list = senderFor(capture, 'VideoSimulationList')
  const detail = senderFor(capture, 'VideoSimulationSubcategoryDetail')
  return {
    trackResultView: (
      video_id: string,
      average_score: number,
      total_segments: number,
      completed_segments: number,
      course_id?: Text,
    ) =>
      result(Events.RESULT_VIEW, 'view', {
        video_id,
        average_score,
        total_segments,
        completed_segments,
        course_id,
      }),
    trackResultDone: (
      video_id: string,
      final_average_score: number,
      course_id?: Text,
      is_course_completed?: boolean,
    ) =>
      result(Events.RESULT_DONE, 'done', { video_id, final_average_score, course_id, is_course_completed }),
    trackListView: (total_simulations: number, category_id?: Text) =>
      list(Events.LIST_VIEW, 'view', { total_simulations, category_id }),
    trackListCategoryChange: (previous_category_id: Text, new_category_id: string, category_name: string) =>
      list(Events.LIST_CATEGORY_CHANGE, 'change', { previous_category_id, new_category_id, category_name }),
    trackListSimulationClick: (
      video_id: string,
      video_title: string,
      category_id?: Text,
      subcategory_id?: Text,
    ) => list(Events.LIST_SIMULATION_CLICK, 'click', { video_id, video_title, category_id, subcategory_id }),
    trackSubcategoryView: (subcategory_id: string, subcategory_name: string, simulation_count: number) =>
      detail(Events.SUBCATEGORY_VIEW, 'view', { subcategory_id, subcategory_name, simulation_count }),
    trackSubcategorySimulationClick: (video_id: string, video_title: string, subcategory_id: string) =>
      detail(Events.SUBCATEGORY_SIMULATION_CLICK, 'click', { video_id, video_title, subcategory_id }),
  }
}

function createVideoSimulationFlowTrackingHandlers(capture: CaptureEvent) {
  const send = senderFor(capture, 'VideoSimulation')
  const is_tutorial = false
  const ending =
    (event: string, moment: string) => (video_id: string, duration_seconds: number, extras?: Extras) =>
      send(event, moment, { video_id, duration_seconds, is_tutorial }, extras)
  const practice =
    (event: string, moment: string) =>
    (video_id: string, segment_index: number, option_index: number, extras?: Extras) =>
      send(event, moment, { video_id, segment_index, option_index, is_tutorial }, extras)
  return {
    trackSimulationStarted: (video_id: string, extras?: Extras) =>
      send(Events.SIMULATION_START, 'start', { video_id, is_tutorial }, extras),
    trackSimulationCompleted: ending(Events.SIMULATION_COMPLETE, 'completion'),
    trackSimulationClosed: ending(Events.SIMULATION_CLOSE, 'close'),
    trackSegmentStarted: (video_id: string, segment_index: number, is_retry: boolean, extras?: Extras) =>
      send(Events.SEGMENT_START, 'start', { video_id, segment_index, is_tutorial, is_retry }, extras),
    trackSegmentOptionSelected: (
      video_id: string,
      segment_index: number,
      option_index: number,
      is_skipped: boolean,
      extras?: Extras,
    ) =>
      send(
        Events.SEGMENT_OPTION_SELECT,
        'select',
        { video_id, segment_index, option_index, is_tutorial, is_skipped },
        extras,
      ),
    trackPronunciationModalOpened: practice(Events.PRONUNCIATION_MODAL_OPEN, 'open'),
    trackPronunciationModalClosed: practice(Events.PRONUNCIATION_MODAL_CLOSE, 'close'),
    trackPronunciationModalContinued: practice(Events.PRONUNCIATION_MODAL_CONTINUE, 'continue'),
    trackPronunciationAttemptComplete: (attempt: {
      sceneId?: Text
      videoId?: Text
      segmentIndex?: number | null
      optionIndex?: number | null
      attemptNumber: number
      score: number | null
      isPassed: boolean
      hasError: boolean
      koreanText: string
      userTranscript?: Text
    }) =>
      send(SimulationPronunciationEvents.ATTEMPT_COMPLETE, 'attempt', {
        scene_id: attempt.sceneId,
        video_id: attempt.videoId,
        segment_index: attempt.segmentIndex,
        option_index: attempt.optionIndex,
        attempt_number: attempt.attemptNumber,
        score: attempt.score,
        is_passed: attempt.isPassed,
        has_error: attempt.hasError,
        korean_text: attempt.koreanText,
        user_transcript: attempt.userTranscript,
      }),
    trackExitSurveySubmit: (video_id: string, result: ExitSurveyAnswer) => {
      const insight = getExitSurveyInsight(result)
      send(Events.EXIT_SURVEY_SUBMIT, 'submit', {
        video_id,
        reaction: result.reaction ?? null,
        selected_reason: result.reason,
        selected_reason_index: result.reasonIndex,
        retention_barrier: insight.retentionBarrier,
        product_area: insight.productArea,
        suggested_action: insight.suggestedAction,
        requested_support: result.requestedSupport ?? null,
        requested_support_label: result.requestedSupportLabel ?? null,
      })
    },
    trackExitSurveySkip: (video_id: string) => send(Events.EXIT_SURVEY_SKIP, 'skip', { video_id }),
    trackPlaybackStuck: (report: {
      videoId: string
      segmentIndex: number
      lastUserAction: string
      stuckDurationMs: number
      sceneId?: Text
    }) =>
      send(Events.PLAYBACK_STUCK, 'stuck', {
        video_id: report.videoId,
        segment_index: report.segmentIndex,
        last_user_action: report.lastUserAction,
        stuck_duration_ms: report.stuckDurationMs,
        scene_id: report.sceneId,
      }),
    trackAudioLoadFailed: (report: {
      videoId: string
      segmentIndex: number
      reason: string
      timeoutMs: number
      hasAudioUrl: boolean
      playbackPhase: string
    }) =>
      send(Events.AUDIO_LOAD_FAILED, 'detected', {
        video_id: report.videoId,
        segment_index: report.segmentIndex,
        reason: report.reason,
        timeout_ms: report.timeoutMs,
        has_audio_url: report.hasAudioUrl,
        playback_phase: report.playbackPhase,
      }),
  }
}

export const createVideoSimulationTrackingHandlers = (capture: CaptureEvent) => ({
  ...createVideoSimulationFlowTrackingHandlers(capture),
  ...createVideoSimulationDiscoveryTrackingHandlers(capture),
})

type VideoSimulationTracking = ReturnType<typeof createVideoSimulationTrackingHandlers>

/** The analytics events of simulations, their results and their lists. The trackers never change. */
export function useVideoSimulationTracking(): VideoSimulationTracking {
  const { capture } = usePostHogCapture()
  return useMemo(() => createVideoSimulationTrackingHandlers(capture), [capture])
}
