import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { goHome } from '@/navigation/routerHrefs'

/** One screen back; home from a screen that a link has opened. */
export const leaveCourseScreen = (navigation: LegacyNavigation) =>
  navigation.canGoBack() ? navigation.goBack() : goHome()
