import { useQuery } from '@tanstack/react-query'
import { useEffect, useMemo, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { CourseItemVocabularyService } from '@/vocabulary/courseItemVocabularyService'
import { ReviewStatsService, type TotalLearningStats } from '@/vocabulary/reviewStatsService'
import type { VocabularyWithRole } from '@/vocabulary/types'
import { courseQueryKeys } from '../courseQueryKeys'
import { CourseService } from '../courseService'
import {
  isEpisodeConversationCourseItemType,
  isSceneCourseItemType,
  resolveCourseItemType,
} from '../courseTypes'
import type { CourseItemCompletionParams } from '../model/completionParams'

const CATEGORY = 'CourseItemCompletionScreen'
/** The words just learned reach the totals a moment later. */
const SECOND_READ_MS = 2000

export type LearnedTotals = TotalLearningStats
export type CompletionWord = Pick<VocabularyWithRole, 'wordKor' | 'meaningEn' | 'meaningI18n' | 'roman'> & {
  storageKey: string | null
}

/** How much the learner has learned in all; null until it is known. */
export function useLearnedTotals(
  given: LearnedTotals | undefined,
  userId: string | undefined,
): LearnedTotals | null {
  const [totals, setTotals] = useState<LearnedTotals | null>(null)
  useEffect(() => {
    if (given || !userId) return
    let isCurrent = true
    const read = () =>
      ReviewStatsService.getTotalLearningStats(userId).then(
        (next) => isCurrent && setTotals(next),
        (error: unknown) => LoggerService.error(CATEGORY, 'Failed to fetch stats', error),
      )
    void read()
    const timer = setTimeout(read, SECOND_READ_MS)
    return () => {
      isCurrent = false
      clearTimeout(timer)
    }
  }, [given, userId])
  return given ?? totals
}

/** The words of the piece that was finished. */
export function useCompletionWords(params: CourseItemCompletionParams): CompletionWord[] {
  const { completionVocabulary: given, itemType, itemId, courseId, sceneId } = params
  const [words, setWords] = useState<CompletionWord[]>([])
  const resolvedType = resolveCourseItemType(itemType)
  useEffect(() => {
    if (given || !isSceneCourseItemType(resolvedType)) return
    if (!sceneId) {
      LoggerService.warn(CATEGORY, 'Skipping scene completion vocabulary fetch because sceneId is missing', {
        courseId: courseId ?? null,
        itemId,
        itemType: resolvedType,
      })
      return
    }
    let isCurrent = true
    CourseItemVocabularyService.getVocabularyWithRolesForScene(sceneId).then(
      (all) => isCurrent && setWords(all.filter((word) => word.role === 'target')),
      (error: unknown) => LoggerService.error(CATEGORY, 'Failed to fetch vocabulary', error),
    )
    return () => {
      isCurrent = false
    }
  }, [given, resolvedType, sceneId, courseId, itemId])
  return given ?? words
}

/** The picture behind the screen: the piece's own, else its course's. */
export function useCompletionPicture({ thumbnailUrl, courseId }: CourseItemCompletionParams): string | null {
  const own = resolvePublicStorageAssetUrl(thumbnailUrl, 'video-simulations')
  const { data: course } = useQuery({
    queryKey: [...courseQueryKeys.detail(courseId ?? ''), 'with-items'],
    queryFn: () => CourseService.getCourseWithItems(courseId ?? ''),
    enabled: Boolean(courseId) && !own,
  })
  return useMemo(() => {
    if (own || !course) return own
    const conversation = course.items.find((item) => isEpisodeConversationCourseItemType(item.itemType))
    const path = course.thumbnailUrl || (conversation && `${conversation.itemId}/thumbnail.jpg`)
    return resolvePublicStorageAssetUrl(path, 'video-simulations')
  }, [own, course])
}
