import { optimisticUpdates, queryClient } from '@/core/queryClient'
import type { LessonProgressSnapshot } from '@/core/records/progress'
import { ContentProgressService } from '@/courses/contentProgressService'
import { upsertUserProgressCache } from '@/courses/upsertUserProgressCache'
import { describeDeck } from '@/vocabulary/dramaFlashCardService'
import { LessonProgressService } from '../lessonProgressService'
import type { LessonFacts } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'

/** Keeps how far a learner has come. Nothing waits for it: the step is on the device when this returns. */
export async function saveLessonPosition(
  userId: string,
  params: LessonContentParams,
  { itemType, progressItemId, isReplay }: LessonFacts,
  position: LessonProgressSnapshot,
): Promise<void> {
  if (isReplay) return
  const { lessonId, sceneId, sourceCourseId } = params
  const contentId = itemType === 'drama_flash_card' ? progressItemId || lessonId : progressItemId
  const belongsToItem = itemType === 'card' ? Boolean(sourceCourseId) : Boolean(itemType)
  if (itemType && contentId && belongsToItem) {
    const data = params.preloadedLessonData?.data
    const hasOwnDeck = itemType === 'drama_flash_card' && data && !Array.isArray(data)
    const progress = await ContentProgressService.updateProgress(
      userId,
      { contentType: itemType, contentId, sceneId },
      'in_progress',
      hasOwnDeck ? { ...position, deck: describeDeck(data) } : position,
    )
    upsertUserProgressCache({ queryClient, userId, progress })
  } else {
    const progress = await LessonProgressService.updateProblemIndex(
      userId,
      lessonId,
      position.problemIndex,
      position.totalProblems,
      params.preloadedLessonData?.progress ?? null,
    )
    optimisticUpdates.updateLessonProgress(userId, lessonId, () => progress)
  }
}
