import { useMemo } from 'react'
import { LessonEvents } from '@/core/analyticsEvents'
import { type CaptureEvent, usePostHogCapture } from '@/core/usePostHogCapture'
import type { SimulationExitSurveyResult } from '@/feedback/types'

const now = () => new Date().toISOString()

const buildTrackers = (capture: CaptureEvent) => {
  const main = { $screen_name: 'LessonMain' }
  const content = { $screen_name: 'LessonContent' }
  return {
    trackLessonView: (lesson_id: string, lesson_number: number, korean_level: string) =>
      capture(LessonEvents.LESSON_CARD_VIEW, { lesson_id, lesson_number, korean_level, ...main }),

    trackLessonStart: (
      lesson_id: string,
      lesson_number: number,
      korean_level: string,
      total_problems: number,
    ) =>
      capture(LessonEvents.LESSON_START, {
        lesson_id,
        lesson_number,
        korean_level,
        total_problems,
        start_timestamp: now(),
        ...content,
      }),

    trackLessonComplete: (
      lesson_id: string,
      lesson_number: number,
      korean_level: string,
      total_problems: number,
      duration_seconds: number,
    ) =>
      capture(LessonEvents.LESSON_COMPLETE, {
        lesson_id,
        lesson_number,
        korean_level,
        total_problems,
        duration_seconds,
        completion_timestamp: now(),
        $screen_name: 'LessonCompletion',
      }),

    trackProblemView: (
      lesson_id: string,
      problem_index: number,
      problem_type: string,
      total_problems: number,
    ) =>
      capture(LessonEvents.PROBLEM_VIEW, {
        lesson_id,
        problem_index,
        problem_type,
        total_problems,
        progress_percentage: Math.round((problem_index / total_problems) * 100),
        ...content,
      }),

    trackAnswerSubmit: (
      lesson_id: string,
      problem_index: number,
      problem_type: string,
      is_correct: boolean,
      user_answer: string,
      correct_answer: string,
    ) =>
      capture(LessonEvents.ANSWER_SUBMIT, {
        lesson_id,
        problem_index,
        problem_type,
        is_correct,
        user_answer,
        correct_answer,
        submit_timestamp: now(),
        ...content,
      }),

    trackAudioPlay: (lesson_id: string, problem_index: number, problem_type: string, audio_type: string) =>
      capture(LessonEvents.AUDIO_PLAY, { lesson_id, problem_index, problem_type, audio_type, ...content }),

    trackAssetPreloadStart: (lesson_id: string, asset_type: string) =>
      capture(LessonEvents.ASSET_PRELOAD_START, { lesson_id, asset_type, ...main }),

    trackAssetPreloadComplete: (lesson_id: string, asset_type: string, duration_ms: number) =>
      capture(LessonEvents.ASSET_PRELOAD_COMPLETE, { lesson_id, asset_type, duration_ms, ...main }),

    trackExitSurveySubmit: (lesson_id: string, answer: SimulationExitSurveyResult) =>
      capture(LessonEvents.EXIT_SURVEY_SUBMIT, {
        lesson_id,
        reaction: answer.reaction,
        selected_reason: answer.reason,
        selected_reason_index: answer.reasonIndex,
        requested_support: answer.requestedSupport,
        requested_support_label: answer.requestedSupportLabel,
        submit_timestamp: now(),
        ...content,
      }),

    trackExitSurveySkip: (lesson_id: string) =>
      capture(LessonEvents.EXIT_SURVEY_SKIP, { lesson_id, skip_timestamp: now(), ...content }),
  }
}

/** Names and shapes the analytics events of lessons. The trackers never change between renders. */
export const useLessonTracking = () => {
  const { capture } = usePostHogCapture()
  return useMemo(() => buildTrackers(capture), [capture])
}
