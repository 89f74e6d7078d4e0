import type { LegacyNavigation } from './legacyNavigationAdapter'
import { resetTo } from './resetTo'
import { buildHomeHref } from './routerHrefs'

/** Where a learner lands who leaves something, finished or not: mostly where it was opened. */
export type Exit =
  | { to: 'home' | 'courseOverview' }
  | { to: 'drama'; dramaId: string }
  | { to: 'library'; tab: string }
  /** One screen back, unless it says how many. */
  | { to: 'back'; steps?: number }

export function takeExit(navigation: Pick<LegacyNavigation, 'dispatch' | 'goBack' | 'leaveFor'>, exit: Exit) {
  switch (exit.to) {
    case 'home':
      return navigation.leaveFor(buildHomeHref())
    case 'courseOverview':
      return navigation.dispatch(resetTo('CourseOverview'))
    case 'drama':
      return navigation.dispatch(resetTo('DramaDetail', { dramaId: exit.dramaId, backTarget: 'story' }))
    case 'library':
      return navigation.dispatch(
        resetTo('Library', { screen: 'LibraryMain', params: { initialTab: exit.tab } }),
      )
    case 'back':
      if (exit.steps) return navigation.dispatch({ type: 'POP', payload: { count: exit.steps } })
      return navigation.goBack()
  }
}
