import { useCallback, useEffect, useMemo, useState } from 'react'
import { getLessonItemsFromLessonData } from '@/core/lessonItems'
import { isLessonProgressCompleted } from '@/core/lessonSource'
import { LoggerService } from '@/core/loggerService'
import type { LessonItem, LessonWithProgress } from '@/core/records/lesson'
import { selectLearnerId, useAppStore } from '@/core/useAppStore'
import { withTimeLimit } from '@/core/withTimeLimit'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { network } from '@/platform/network'
import { LessonProgressService } from '../lessonProgressService'
import { loadCardsAhead } from '../loadCardsAhead'
import { useLessonAudioPreloader } from '../useLessonAudioPreloader'
import { useLessonImagePreloader } from '../useLessonImagePreloader'
import type { useLessonTracking } from '../useLessonTracking'

const CATEGORY = 'LessonScreen'
const READ_LIMIT_MS = 10_000
const noCards: LessonItem[] = []

type Tracking = Pick<
  ReturnType<typeof useLessonTracking>,
  'trackAssetPreloadStart' | 'trackAssetPreloadComplete'
>
type Opening = { lesson: LessonWithProgress; startedAt: number }

/** The whole lesson, and where the learner stands in it: the list may be older than what was done on another device. */
async function readLesson({ id, progress }: LessonWithProgress): Promise<LessonWithProgress> {
  // The client would try for seconds before it gave up.
  if (!network.isOnline()) throw new Error('No connection')
  const userId = selectLearnerId(useAppStore.getState()) ?? ''
  const [lesson, current] = await Promise.all([
    withTimeLimit(LessonProgressService.getFullLesson(id), READ_LIMIT_MS),
    withTimeLimit(LessonProgressService.getLessonProgress(userId, id), READ_LIMIT_MS).catch(() => progress),
  ])
  return { ...lesson, progress: current ?? undefined }
}

/**
 * Opens a lesson of the list: with its sheet when it has a video, and once its first cards are loaded. Whoever has left
 * the list meanwhile isn't called back.
 */
export function useLessonMainNavigation(
  navigation: LegacyNavigation,
  { trackAssetPreloadStart, trackAssetPreloadComplete }: Tracking,
) {
  const [isReading, setReading] = useState(false)
  const [opening, setOpening] = useState<Opening | null>(null)
  const [selectedCardLesson, setSelectedCardLesson] = useState<LessonWithProgress | null>(null)
  const [showCardModal, setShowCardModal] = useState(false)

  const cards = useMemo(
    () => (opening ? getLessonItemsFromLessonData(opening.lesson.data) : noCards),
    [opening],
  )
  const images = useLessonImagePreloader(cards)
  const audios = useLessonAudioPreloader(cards, {
    priorityIndex: opening ? getStartIndex(opening.lesson) : 0,
  })
  const canOpen = opening !== null && images.canOpen && audios.canOpen

  useEffect(() => {
    if (!canOpen || !opening) return
    setOpening(null)
    if (!navigation.isFocused()) return
    const { lesson, startedAt } = opening
    trackAssetPreloadComplete(lesson.id, 'all', Date.now() - startedAt)
    navigation.navigate('LessonContent', {
      lessonId: lesson.id,
      lessonNumber: lesson.lesson_number,
      currentProblemIndex: getStartIndex(lesson),
      preloadedImageUrls: images.preloadedImageUrls,
      preloadedAudioUrls: audios.preloadedAudioUrls,
      preloadedLessonData: lesson,
      source: 'lesson_screen',
    })
  }, [
    canOpen,
    opening,
    navigation,
    trackAssetPreloadComplete,
    images.preloadedImageUrls,
    audios.preloadedAudioUrls,
  ])

  const start = useCallback(
    async (chosen: LessonWithProgress) => {
      setReading(true)
      try {
        const lesson = await readLesson(chosen)
        trackAssetPreloadStart(lesson.id, 'all')
        loadCardsAhead(lesson)
        setOpening({ lesson, startedAt: Date.now() })
      } catch (error) {
        LoggerService.error(CATEGORY, 'Failed to fetch full lesson data', error)
        if (!navigation.isFocused()) return
        navigation.navigate('LessonContent', {
          lessonId: chosen.id,
          lessonNumber: chosen.lesson_number,
          currentProblemIndex: 0,
          source: 'lesson_screen',
        })
      } finally {
        setReading(false)
      }
    },
    [navigation, trackAssetPreloadStart],
  )

  const proceedWithLesson = useCallback(
    async (lesson: LessonWithProgress) => {
      if (!lesson.videos?.length) return start(lesson)
      try {
        setSelectedCardLesson(await readLesson(lesson))
      } catch (error) {
        LoggerService.error(CATEGORY, 'Failed to fetch card lesson data', error)
        setSelectedCardLesson(lesson)
      }
      setShowCardModal(navigation.isFocused())
    },
    [navigation, start],
  )

  return {
    isPreloadingAssets: isReading || opening !== null,
    selectedCardLesson,
    showCardModal,
    proceedWithLesson,
    closeCardModal: useCallback(() => {
      setShowCardModal(false)
      setSelectedCardLesson(null)
    }, []),
    handleStartCardLesson: useCallback(
      (lesson: LessonWithProgress) => {
        setShowCardModal(false)
        return start(lesson)
      },
      [start],
    ),
  }
}

/** A finished lesson starts over. */
const getStartIndex = ({ progress }: LessonWithProgress): number =>
  isLessonProgressCompleted(progress) ? 0 : (progress?.current_problem_index ?? 0)
