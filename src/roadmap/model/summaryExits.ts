import type { CourseItem } from '@/core/records/course'
import { buildLessonContinuationParams } from '@/courses/sceneContinuations'
import { resolveEpisodeSceneCompatibilityCourseItemId } from '@/courses/sceneConversation'
import type { OnboardingContinuation, OnboardingSession } from '@/learner/onboardingTypes'
import type { LessonContentParams, SimulationCompleteParams } from '@/navigation/routeParamCoercion'

const countsOf = ({ completedSegments = 0, totalSegments = 0 }: SimulationCompleteParams) => ({
  completedSegments,
  totalSegments,
})

/** Opens the summary's cards under the scene that they belong to, which need not be the finished one. */
export function getReviewParams(params: SimulationCompleteParams): LessonContentParams {
  const { lessonScene: other } = params
  const scene = other
    ? { sceneId: other.sceneId, sourceCourseItemId: other.sceneId, sceneTitle: other.title }
    : { sourceCourseItemId: resolveEpisodeSceneCompatibilityCourseItemId(params) }
  return buildLessonContinuationParams({ ...params, ...scene })
}

/** Opens the next item after the sign-up, and finishes this scene for the new account. */
export function getSkipContinuation(
  params: SimulationCompleteParams,
  next: CourseItem,
  categoryId: string | undefined,
): OnboardingContinuation {
  const { courseId, sceneId, videoId: contentId } = params
  const completion = { contentType: 'simulation_card', contentId, courseId, sceneId, status: 'completed' }
  const deferredProgressUpdate = sceneId ? { ...completion, metadata: countsOf(params) } : undefined
  return {
    type: 'course_item',
    params: { courseId, courseItemId: next.id, categoryId, deferredProgressUpdate },
  }
}

/** The learner has chosen a way on before; the summary doesn't put itself in its place. */
export const hasChosenWayOn = ({ phase, pendingContinuation, backgroundContinuation }: OnboardingSession) =>
  phase === 'awaiting_signup' ||
  pendingContinuation?.type === 'lesson_content' ||
  pendingContinuation?.type === 'course_item' ||
  backgroundContinuation !== null
