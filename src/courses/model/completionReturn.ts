import type { Exit } from '@/navigation/takeExit'
import { findCourseReturnScreen, type StackRoute } from '../findCourseReturnScreen'

/** How a finished piece of content was opened. */
export type CompletionOrigin = {
  courseId?: string
  returnTo?: string
  returnDramaId?: string
  returnLibraryTab?: string
  source?: string
}

const getLibraryTab = ({ returnLibraryTab, source }: CompletionOrigin): string | undefined =>
  returnLibraryTab || (source === 'lesson_screen' ? 'cardlesson' : undefined)

const isHome = ({ returnTo }: CompletionOrigin) =>
  returnTo === 'HomeLearningPath' || returnTo === 'HomeRoadmap'

const getDramaId = ({ returnTo, returnDramaId }: CompletionOrigin) =>
  returnTo === 'StoryDramaDetail' && returnDramaId ? returnDramaId : undefined

/** Where "Continue" leads: to where the piece was started. */
export function getCompletionReturn(origin: CompletionOrigin, routes: readonly StackRoute[]): Exit {
  if (isHome(origin)) return { to: 'home' }
  const dramaId = getDramaId(origin)
  if (dramaId) return { to: 'drama', dramaId }
  const tab = getLibraryTab(origin)
  if (tab) return { to: 'library', tab }
  if (!origin.courseId || findCourseReturnScreen(routes) !== 'CourseRoadmap') return { to: 'courseOverview' }
  const position = routes.findIndex(({ name }) => name === 'CourseRoadmap')
  return position < 0 ? { to: 'courseOverview' } : { to: 'back', steps: routes.length - 1 - position }
}

export type StreakContinueTarget =
  | { type: 'href'; target: 'home' }
  | { type: 'href'; target: 'drama'; dramaId: string }
  | { type: 'library_lesson_reset'; initialTab: string }
  | { type: 'course_overview_reset' | 'go_back' }

/** Where the streak celebration leads when it comes first. */
export function getStreakContinueTarget(
  origin: CompletionOrigin,
  routes: readonly StackRoute[],
): StreakContinueTarget {
  if (isHome(origin)) return { type: 'href', target: 'home' }
  const dramaId = origin.courseId ? undefined : getDramaId(origin)
  if (dramaId) return { type: 'href', target: 'drama', dramaId }
  const initialTab = getLibraryTab(origin)
  if (initialTab) return { type: 'library_lesson_reset', initialTab }
  return origin.courseId && routes.some(({ name }) => name === 'CourseRoadmap')
    ? { type: 'go_back' }
    : { type: 'course_overview_reset' }
}
