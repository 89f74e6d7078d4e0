import { createLibraryMainResetAction } from '@/courses/useCourseItemCompletionCloseHandler'
import type { StreakShareParams } from '@/learner/streakTypes'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { resetTo } from '@/navigation/resetTo'
import { buildHomeHref, openSignupGate } from '@/navigation/routerHrefs'

/** Leaves the celebration for the place that the completion flow has chosen. */
export function continueFromStreakFlow({
  continueTo,
  simulationCompleteParams,
  navigation,
}: Pick<StreakShareParams, 'continueTo' | 'simulationCompleteParams'> & {
  navigation: Pick<LegacyNavigation, 'replace' | 'dispatch' | 'canGoBack' | 'goBack' | 'leaveFor'>
}) {
  if (simulationCompleteParams) return navigation.replace('SimulationComplete', simulationCompleteParams)
  switch (continueTo?.type) {
    case 'href':
      return navigation.leaveFor(continueTo.href)
    case 'signup_gate':
      return openSignupGate()
    case 'course_overview_reset':
      return navigation.dispatch(resetTo('CourseOverview'))
    case 'library_lesson_reset':
      // A replace would leave a second copy of the library beneath.
      return navigation.dispatch(createLibraryMainResetAction(continueTo.initialTab ?? 'cardlesson'))
    default:
      if (navigation.canGoBack()) navigation.goBack()
      else navigation.leaveFor(buildHomeHref())
  }
}
