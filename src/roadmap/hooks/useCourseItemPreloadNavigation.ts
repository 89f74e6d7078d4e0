import { useIsFocused } from 'expo-router'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { getLessonItemsFromLessonData } from '@/core/lessonItems'
import { useGlobalLoader } from '@/core/useGlobalLoaderStore'
import { useLessonAudioPreloader } from '@/lessons/useLessonAudioPreloader'
import { useLessonImagePreloader } from '@/lessons/useLessonImagePreloader'
import { useLessonTracking } from '@/lessons/useLessonTracking'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { useHere } from '@/navigation/useHere'
import type { Destination } from '../model/decideItemPress'

export type CourseItemNavigationTarget = Pick<LegacyNavigation, 'navigate' | 'replace'>

/** A list whose next screen doesn't come can be used again. */
const COMING_MS = 3000

type Opening = { destination: Destination; itemId: string; startedAt: number; isWanted: () => boolean }

/**
 * Opens a destination once its screen is in front and, for flash cards, the first pictures and sounds are there; not
 * when the learner has gone elsewhere meanwhile.
 */
export function useCourseItemPreloadNavigation(navigation: CourseItemNavigationTarget, replaces: boolean) {
  const { trackAssetPreloadStart, trackAssetPreloadComplete } = useLessonTracking()
  const isFocused = useIsFocused()
  const { stay } = useHere()
  const [opening, setOpening] = useState<Opening | null>(null)
  const opened = useRef<Opening | null>(null)

  const cardParams = opening?.destination.screen === 'LessonContent' ? opening.destination.params : undefined
  const lesson = cardParams?.preloadedLessonData ?? null
  const cards = useMemo(() => getLessonItemsFromLessonData(lesson?.data), [lesson])
  const { canOpen: hasImages, preloadedImageUrls } = useLessonImagePreloader(cards)
  const { canOpen: hasSounds, preloadedAudioUrls } = useLessonAudioPreloader(cards, {
    priorityIndex: cardParams?.currentProblemIndex,
  })

  useEffect(() => {
    if (!opening) return
    if (!opening.isWanted()) return setOpening(null)
    if (opened.current === opening) return
    if (!isFocused || !hasImages || !hasSounds) return
    opened.current = opening
    const { screen, params } = opening.destination
    trackAssetPreloadComplete(opening.itemId, 'all', Date.now() - opening.startedAt)
    navigation[replaces ? 'replace' : 'navigate'](
      screen,
      screen === 'LessonContent' ? { ...params, preloadedImageUrls, preloadedAudioUrls } : params,
    )
    setTimeout(() => setOpening((now) => (now === opening ? null : now)), COMING_MS)
  })

  // Until the next screen lies over the list, that would look as if the press had failed.
  useGlobalLoader(isFocused && opening !== null && lesson === null)

  return {
    preloadingLesson: lesson,
    isPreloadingAssets: lesson !== null,
    startPreloadingItemNavigation: useCallback(
      (itemId: string, destination: Destination) => {
        trackAssetPreloadStart(itemId, 'all')
        setOpening({ destination, itemId, startedAt: Date.now(), isWanted: stay() })
      },
      [trackAssetPreloadStart, stay],
    ),
  }
}
