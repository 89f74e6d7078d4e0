import type { StreakShareParams } from '@/learner/streakTypes'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { openSignupGate } from '@/navigation/routerHrefs'
import { takeExit } from '@/navigation/takeExit'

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
      return takeExit(navigation, { to: 'courseOverview' })
    case 'library_lesson_reset':
      // A replace would leave a second copy of the library beneath.
      return takeExit(navigation, { to: 'library', tab: continueTo.initialTab ?? 'cardlesson' })
    default:
      return takeExit(navigation, { to: navigation.canGoBack() ? 'back' : 'home' })
  }
}
