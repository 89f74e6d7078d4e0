import type { LessonLength, NpsSurveyContext } from '../types'

/** Only the best of all answers is not asked what should change. */
export const needsFeedback = (score: number, length: LessonLength): boolean =>
  !(score === 10 && length === 'just_right')

export const npsContextKey = ({ type, courseId, courseItemId, sceneId, sceneTitle }: NpsSurveyContext) =>
  [type, courseId, courseItemId, sceneId ?? 'none', sceneTitle ?? 'none'].join(':')

/** A scene is named by itself, anything else by its course item. */
export const describeNpsContext = (context: NpsSurveyContext) => ({
  context_type: context.type,
  course_id: context.courseId,
  course_title: context.courseTitle,
  ...(context.type === 'simulation_card'
    ? { scene_id: context.sceneId ?? null, scene_title: context.sceneTitle ?? context.courseItemTitle }
    : { course_item_id: context.courseItemId, course_item_title: context.courseItemTitle }),
})
