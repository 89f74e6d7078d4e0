import { findCourseReturnScreen, type StackRoute } from '../findCourseReturnScreen'

/** How a finished piece of content was opened. */
export type CompletionOrigin = {
  courseId?: string
  returnTo?: string
  returnDramaId?: string
  returnLibraryTab?: string
  source?: string
}

export type CompletionReturn =
  | { to: 'home' | 'courseOverview' | 'back' }
  | { to: 'drama'; dramaId: string }
  | { to: 'library'; tab: string }
  /** Back to the roadmap this many screens below. */
  | { to: 'roadmap'; steps: number }

const getLibraryTab = ({ returnLibraryTab, source }: CompletionOrigin): string | undefined =>
  returnLibraryTab || (source === 'lesson_screen' ? 'cardlesson' : undefined)

const isHome = ({ returnTo }: CompletionOrigin) =>
  returnTo === 'HomeLearningPath' || returnTo === 'HomeRoadmap'

const getDramaId = ({ returnTo, returnDramaId }: CompletionOrigin) =>
  returnTo === 'StoryDramaDetail' && returnDramaId ? returnDramaId : undefined

/** Where "Continue" leads: to where the piece was started. */
export function getCompletionReturn(
  origin: CompletionOrigin,
  routes: readonly StackRoute[],
): CompletionReturn {
  if (isHome(origin)) return { to: 'home' }
  const dramaId = getDramaId(origin)
  if (dramaId) return { to: 'drama', dramaId }
  const tab = getLibraryTab(origin)
  if (tab) return { to: 'library', tab }
  if (!origin.courseId || findCourseReturnScreen(routes) !== 'CourseRoadmap') return { to: 'courseOverview' }
  const position = routes.findIndex(({ name }) => name === 'CourseRoadmap')
  const steps = routes.length - 1 - position
  if (position < 0) return { to: 'courseOverview' }
  return steps > 0 ? { to: 'roadmap', steps } : { to: 'back' }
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
