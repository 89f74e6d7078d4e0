import { useEffect } from 'react'
import { BackHandler } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { takeExit } from '@/navigation/takeExit'
import { getLessonExit } from '../model/lessonEnding'
import type { LessonFacts } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'

type Routes = Parameters<typeof getLessonExit>[2]

/** Leaves a lesson in the middle, to where it was opened. */
export function useLessonExit(
  params: LessonContentParams,
  facts: LessonFacts,
  navigation: LegacyNavigation,
): () => void {
  const getRoutes = () => ((navigation.getState() ?? {}) as { routes?: Routes }).routes ?? []
  const leave = () => {
    const routes = getRoutes()
    const exit = getLessonExit(params, facts, routes)
    if (exit.to === 'back' && routes.length < 2) navigation.replace('LessonMain')
    else takeExit(navigation, exit)
  }

  // After a reload nothing lies beneath the lesson, and the system's back would fall through to home. A lesson of
  // the home path has whatever was left in the story tab beneath it.
  const onSystemBack = useLatestRef(() => {
    if (params.disableHardwareBackOnOnboarding || !navigation.isFocused()) return false
    const exit = getLessonExit(params, facts, [])
    if (getRoutes().length > 1 && exit.to !== 'home') return false
    if (exit.to === 'library' && exit.tab === 'cardlesson') navigation.replace('LessonMain')
    else leave()
    return true
  })
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => onSystemBack.current())
    return () => subscription.remove()
  }, [onSystemBack])
  return leave
}
