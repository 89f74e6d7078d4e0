import type { AuthRouteParams } from '@/navigation/authRouteParams'
import type { LessonContentParams, SimulationCompleteParams } from '@/navigation/routeParamCoercion'
import { normalizeTalkingStyle } from './useSceneCompletionBackNavigation'

type LessonContinuationInput = Pick<
  LessonContentParams,
  | 'lessonId'
  | 'lessonNumber'
  | 'preloadedLessonData'
  | 'preloadedImageUrls'
  | 'preloadedAudioUrls'
  | 'sceneId'
  | 'allowExitSurveyOnOnboarding'
  | 'onboardingExitTarget'
> & { courseId: string; sourceCourseItemId?: string | null; sceneTitle?: string }

/** Opens a scene's flash cards at their first card. */
export function buildLessonContinuationParams(input: LessonContinuationInput): LessonContentParams {
  const { sceneId, onboardingExitTarget } = input
  return {
    lessonId: input.lessonId,
    lessonNumber: input.lessonNumber,
    currentProblemIndex: 0,
    preloadedLessonData: input.preloadedLessonData,
    preloadedImageUrls: input.preloadedImageUrls,
    preloadedAudioUrls: input.preloadedAudioUrls,
    sourceCourseId: input.courseId,
    sourceCourseItemDomainType: 'scene',
    sourceCourseItemId: input.sourceCourseItemId ?? sceneId,
    sourceCourseItemTitle: input.sceneTitle,
    sceneId,
    ...(input.allowExitSurveyOnOnboarding === true && {
      allowExitSurveyOnOnboarding: true,
      hideCloseButtonOnOnboarding: true,
    }),
    ...(onboardingExitTarget && { onboardingExitTarget }),
  }
}

/** A screen of the course stack, kept until the learner has signed up. */
export type CourseContinuation = { type: 'auth_route'; params: AuthRouteParams }

export const buildCourseContinuation = (screen: string, params: object): CourseContinuation => ({
  type: 'auth_route',
  params: { screen: 'Course', params: { screen, params: { ...params } } },
})

/** Leads back to a scene's summary. */
export const buildSimulationCompleteContinuation = (params: SimulationCompleteParams): CourseContinuation =>
  buildCourseContinuation('SimulationComplete', {
    ...params,
    sourceCourseItemId: params.sourceCourseItemId ?? params.sceneId,
    talkingStyle: normalizeTalkingStyle(params.talkingStyle),
  })

/** A copy to stand behind the gate: what changes on the one doesn't reach the other. */
export function buildSimulationCompleteSkipContinuation(
  continuation: CourseContinuation,
): CourseContinuation {
  const target = continuation.params.screen === 'Course' ? continuation.params.params : undefined
  return target ? buildCourseContinuation(target.screen, target.params ?? {}) : { ...continuation }
}
