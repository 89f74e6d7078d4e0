import {
  isLessonProgressCompleted,
  resolveLessonSourceCourseItemDomainType,
  resolveLessonSourceCourseItemType,
  resolveLessonSourceProgressItemId,
} from '@/core/lessonSource'
import type { LessonType } from '@/core/records/lesson'
import type { LessonContentParams } from '../types'

/** What follows from the way a lesson was opened; it holds for as long as the screen lives. */
export type LessonFacts = {
  lessonId: string
  /** The type and id under which progress is kept; without them it belongs to the lesson alone. */
  itemType: LessonType | undefined
  progressItemId: string | undefined
  /** The lesson was finished before: nothing is written, nothing comes back. */
  isReplay: boolean
  startIndex: number
  isSceneLesson: boolean
  isDramaLesson: boolean
  isLibraryVocabulary: boolean
  retries: boolean
  confirmsSpeech: boolean
  thumbnailUrl: string | null
  /** The lesson is part of a newcomer's first minutes. */
  isOnboarding: boolean
  signupGateAfterCompletion: boolean
  forceCourseOverviewOnExit: boolean
  /** A newcomer who quits is asked why. */
  asksWhyOnQuit: boolean
}

export function describeLesson(params: LessonContentParams, isAnonymous: boolean): LessonFacts {
  const { preloadedLessonData: lesson, lessonId, sourceCourseItemId, sceneId } = params
  const lessonType = lesson?.lesson_type
  const isScene = resolveLessonSourceCourseItemDomainType(params.sourceCourseItemDomainType) === 'scene'
  const itemType = resolveLessonSourceCourseItemType({
    sourceCourseItemDomainType: params.sourceCourseItemDomainType,
    lessonType,
  })
  const isDramaLesson = lessonType === 'drama_flash_card'
  const withPicture = lessonType === 'simulation_card' || isDramaLesson
  const data = lesson?.data
  const isReplay = isLessonProgressCompleted(lesson?.progress)
  const isOnboarding = params.allowExitSurveyOnOnboarding === true || Boolean(params.onboardingExitTarget)
  return {
    lessonId,
    itemType,
    progressItemId: resolveLessonSourceProgressItemId({
      progressBridgeItemType: itemType,
      sourceCourseItemId,
      sceneId,
    }),
    isReplay,
    startIndex: isReplay ? 0 : (params.currentProblemIndex ?? 0),
    isSceneLesson: itemType === 'simulation_card',
    isDramaLesson,
    isLibraryVocabulary: lessonId.startsWith('library-voca-'),
    retries: withPicture && !isReplay,
    confirmsSpeech: (isScene && itemType === 'simulation_card') || itemType === 'drama_flash_card',
    thumbnailUrl: (withPicture && data && !Array.isArray(data) && data.thumbnailUrl) || null,
    isOnboarding,
    signupGateAfterCompletion: isAnonymous && params.allowExitSurveyOnOnboarding === true,
    asksWhyOnQuit:
      isAnonymous && params.allowExitSurveyOnOnboarding === true && Boolean(params.onboardingExitTarget),
    forceCourseOverviewOnExit: !isAnonymous && isOnboarding && Boolean(params.sourceCourseId),
  }
}
