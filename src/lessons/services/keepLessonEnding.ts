import { isVocaProgressLessonId } from '@/core/lessonSource'
import { LoggerService } from '@/core/loggerService'
import { invalidateQueries, optimisticUpdates, queryClient } from '@/core/queryClient'
import { withTimeLimit } from '@/core/withTimeLimit'
import { getCompletionHandlers } from '@/courses/completionHandlers'
import { ContentProgressService } from '@/courses/contentProgressService'
import { courseQueryKeys } from '@/courses/courseQueryKeys'
import { progressQueryKeys } from '@/courses/progressQueryKeys'
import { upsertUserProgressCache } from '@/courses/upsertUserProgressCache'
import type { AlphabetProgressDelta } from '@/hangul/alphabetProgressEvents'
import { AlphabetProgressService } from '@/hangul/alphabetProgressService'
import { extractAlphabetProgressCharactersFromLessonData } from '@/hangul/alphabetSections'
import { markDramaEpisodeCompletedAfterFlashCards } from '@/learner/dramaEpisodeCompletion'
import { recordEnding } from '@/learner/endings'
import { CourseItemVocabularyService } from '@/vocabulary/courseItemVocabularyService'
import { toUserLessonProgress } from '../lessonProgressService'
import { getTaught } from '../model/lessonEnding'
import type { LessonFacts } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'

const CATEGORY = 'LessonContentScreen'
/** No step at the end of a lesson keeps the learner longer than this; it is on the device by then. */
const STEP_LIMIT_MS = 4000

/** Waits for the backend's answer to a step that is stored. Its failure or slowness holds nothing up. */
const answerTo = <T>(name: string, answer: Promise<T>): Promise<T | undefined> =>
  withTimeLimit(answer, STEP_LIMIT_MS).catch((error) => {
    LoggerService.error(CATEGORY, `${name} failed in completeLesson`, error)
    return undefined
  })

async function complete(userId: string, params: LessonContentParams, facts: LessonFacts, total: number) {
  const { lessonId, sceneId, sourceCourseId: courseId } = params
  const { itemType, progressItemId } = facts
  const isEpisode = itemType === 'drama_flash_card'
  const belongsToItem = isEpisode || Boolean(courseId && itemType && progressItemId)
  const contentType = belongsToItem && itemType ? itemType : 'card'
  const contentId = (belongsToItem && progressItemId) || lessonId
  const written = ContentProgressService.completeContent(
    userId,
    { contentType, contentId, sceneId },
    { problemIndex: total, totalProblems: total },
  )
  if (isEpisode) void markDramaEpisodeCompletedAfterFlashCards(userId, contentId)

  const progress = await written
  upsertUserProgressCache({ queryClient, userId, progress })
  optimisticUpdates.updateLessonProgress(userId, lessonId, () => toUserLessonProgress(progress, lessonId))
  void invalidateQueries.invalidateLessonProgress(userId, lessonId)
  const courseKeys = courseId ? [courseQueryKeys.progress(courseId, userId), courseQueryKeys.withItems()] : []
  for (const queryKey of [progressQueryKeys.user(userId), ...courseKeys])
    void queryClient.invalidateQueries({ queryKey })
}

/**
 * Keeps that a lesson is finished. Everything is on the device when this returns. What it answers is settled once the
 * backend has it, or after a while: how the letters stand that were typed.
 */
export function keepLessonEnding(
  userId: string,
  params: LessonContentParams,
  facts: LessonFacts,
  totalCards: number,
): Promise<AlphabetProgressDelta[]> {
  const { preloadedLessonData: lesson, lessonId, sceneId } = params
  recordEnding(
    userId,
    sceneId ? { sceneId, words: CourseItemVocabularyService.getTaughtWords(sceneId) } : getTaught(lesson),
  )
  const letters = lesson ? extractAlphabetProgressCharactersFromLessonData(lesson) : []
  const practised = AlphabetProgressService.applyProgress(userId, letters, 'flash_card')
  if (isVocaProgressLessonId(lessonId))
    void getCompletionHandlers().markVocabularyLessonCompleted?.(userId, lessonId)
  const written = facts.isReplay ? undefined : complete(userId, params, facts, totalCards)
  return Promise.all([answerTo('letters', practised), written && answerTo('completeLesson', written)]).then(
    ([deltas]) => deltas ?? [],
  )
}
