import { useRouter } from 'expo-router'
import { useCallback } from 'react'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { buildHomeHref } from '@/navigation/routerHrefs'
import { getLessonExit } from '../model/lessonEnding'
import type { LessonFacts } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'

type Routes = Parameters<typeof getLessonExit>[2]

const resetTo = (name: string, params?: object) => ({
  type: 'RESET',
  payload: { index: 0, routes: [{ name, params }] },
})

/** Leaves a lesson in the middle, to where it was opened. */
export function useLessonExit(
  params: LessonContentParams,
  facts: LessonFacts,
  navigation: LegacyNavigation,
): () => void {
  const router = useRouter()
  return useCallback(() => {
    const { routes = [] } = (navigation.getState() ?? {}) as { routes?: Routes }
    const exit = getLessonExit(params, facts, routes)
    switch (exit.to) {
      case 'home':
        return router.replace(buildHomeHref())
      case 'drama':
        return navigation.dispatch(resetTo('DramaDetail', { dramaId: exit.dramaId, backTarget: 'story' }))
      case 'library':
        return navigation.dispatch(
          resetTo('Library', { screen: 'LibraryMain', params: { initialTab: exit.tab } }),
        )
      case 'courseOverview':
        return navigation.dispatch(resetTo('CourseOverview'))
      case 'back':
        if (navigation.canGoBack()) navigation.goBack()
    }
  }, [params, facts, navigation, router])
}
