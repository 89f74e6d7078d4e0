import type { LessonWithProgress } from '@/core/records/lesson'
import type { AuthRouteParams } from '@/navigation/authRouteParams'
import { buildLibraryVocaLessonContent, LIBRARY_VOCA_LESSONS } from '@/vocabulary/libraryVocaLessonContent'
import type { OnboardingLearningPathEntry } from '../services/learningPathEntry'

/** Where the first content is, and what has to be kept and counted when it opens. */
export type OnboardingDestination = {
  pendingContinuation: { type: 'auth_route'; params: AuthRouteParams }
  recommendedCourseId: string | null
  recommendedCourseItemId: string | null
  completeOnboardingAfterLogin: boolean
  destinationMetadata: Record<string, string | number>
}

/** The first day lesson. */
export const ONBOARDING_VOCA_LESSON_ID = 'library-voca-1'
export const ONBOARDING_VOCA_LESSON_NUMBER = 1

export const buildOnboardingVocaLessonContent = (): LessonWithProgress =>
  buildLibraryVocaLessonContent(LIBRARY_VOCA_LESSONS[0]!, ONBOARDING_VOCA_LESSON_NUMBER)

/** The first lesson has no way out but its end, where the learner is asked to sign up. */
function toLesson(
  lesson: LessonWithProgress,
  recommendedCourseId: string | null,
  opening: Record<string, unknown>,
  metadata: OnboardingDestination['destinationMetadata'],
): OnboardingDestination {
  const lessonNumber = lesson.lesson_number
  const params = {
    lessonId: lesson.id,
    lessonNumber,
    currentProblemIndex: 0,
    preloadedLessonData: lesson,
    ...opening,
    allowExitSurveyOnOnboarding: true,
    hideCloseButtonOnOnboarding: true,
    disableHardwareBackOnOnboarding: true,
  }
  return {
    pendingContinuation: {
      type: 'auth_route',
      params: { screen: 'Course', params: { screen: 'LessonContent', params } },
    },
    recommendedCourseId,
    recommendedCourseItemId: lesson.id,
    completeOnboardingAfterLogin: true,
    destinationMetadata: {
      destination_content_type: 'lesson_content',
      destination_content_id: lesson.id,
      destination_lesson_number: lessonNumber,
      ...metadata,
    },
  }
}

export const buildControlLessonDestination = (): OnboardingDestination =>
  toLesson(buildOnboardingVocaLessonContent(), null, { source: 'lesson_screen' }, {})

export function buildLearningPathDestination(
  entry: OnboardingLearningPathEntry,
  locale: string,
): OnboardingDestination {
  const metadata = {
    destination_learning_path_level: entry.level,
    destination_learning_path_node_id: entry.nodeId,
    destination_learning_path_node_kind: entry.nodeKind,
    destination_learning_path_lesson_order: entry.lessonOrder,
  }
  if (entry.nodeKind === 'voca') {
    return toLesson(entry.preloadedLessonData, null, { returnTo: 'HomeLearningPath' }, metadata)
  }
  const { dramaId, episodeId } = entry.storyTarget
  if (entry.nodeKind === 'flash_card') {
    const opening = {
      returnTo: 'HomeLearningPath',
      sourceCourseItemId: episodeId,
      sourceCourseItemTitle: entry.title,
      source: 'course',
    }
    return toLesson(entry.preloadedLessonData, dramaId, opening, {
      ...metadata,
      destination_drama_id: dramaId,
      destination_episode_id: episodeId,
    })
  }
  return {
    pendingContinuation: {
      type: 'auth_route',
      params: {
        screen: 'DramaEpisode',
        params: { dramaId, episodeId, locale, tab: 'story', hideExitButtonOnOnboarding: true },
      },
    },
    recommendedCourseId: dramaId,
    recommendedCourseItemId: episodeId,
    completeOnboardingAfterLogin: false,
    destinationMetadata: {
      destination_content_type: 'drama_episode',
      destination_content_id: episodeId,
      destination_drama_id: dramaId,
      ...metadata,
    },
  }
}
