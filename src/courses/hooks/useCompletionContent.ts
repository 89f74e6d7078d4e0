import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { SimulationMedia } from '@/core/simulationMedia'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { CourseItemVocabularyService } from '@/vocabulary/courseItemVocabularyService'
import { getDramaEpisodeFlashCardThumbnailUrl } from '@/vocabulary/dramaFlashCardThumbnail'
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

export type CompletionWord = Pick<VocabularyWithRole, 'wordKor' | 'meaningEn' | 'meaningI18n' | 'roman'> & {
  storageKey: string | null
  isWord?: boolean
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

/** The picture behind the screen: the piece's own, else its episode's or simulation's, else its course's. */
export function useCompletionPicture(params: CourseItemCompletionParams): string | null {
  const { thumbnailUrl, courseId, itemType, itemId } = params
  const given = resolvePublicStorageAssetUrl(thumbnailUrl, 'video-simulations')
  const { data: ofEpisode } = useQuery({
    queryKey: ['dramaEpisodeThumbnail', itemId],
    queryFn: () => getDramaEpisodeFlashCardThumbnailUrl(itemId),
    enabled: itemType === 'drama_flash_card' && Boolean(itemId) && !given,
  })
  const own = given ?? ofEpisode ?? null
  const { data: course, isPending } = useQuery({
    queryKey: [...courseQueryKeys.detail(courseId ?? ''), 'with-items'],
    queryFn: () => CourseService.getCourseWithItems(courseId ?? ''),
    enabled: Boolean(courseId) && !own,
  })
  if (own || (courseId && isPending)) return own
  const conversation = course?.items.find((item) => isEpisodeConversationCourseItemType(item.itemType))
  // In a course the item is named by its conversation, and the picture lies with the simulation that it plays.
  if (isEpisodeConversationCourseItemType(itemType) && itemId) {
    return SimulationMedia.getThumbnailUrl(conversation?.id === itemId ? conversation.itemId : itemId)
  }
  if (course?.thumbnailUrl) return resolvePublicStorageAssetUrl(course.thumbnailUrl, 'video-simulations')
  return conversation ? SimulationMedia.getThumbnailUrl(conversation.itemId) : null
}
