import { LoggerService } from '@/core/loggerService'
import { getCompletionLimitMs } from '@/core/outbox'
import { queryClient } from '@/core/queryClient'
import type { ContentProgressMetadata, ContentProgressStatus } from '@/core/records/progress'
import { withTimeLimit } from '@/core/withTimeLimit'
import { ContentProgressService, getContentProgressKey } from '@/courses/contentProgressService'
import { progressQueryKeys } from '@/courses/progressQueryKeys'
import type { ContentProgressMap } from '@/courses/types'
import { upsertUserProgressCache } from '@/courses/upsertUserProgressCache'
import { recordEnding } from '@/learner/endings'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { CourseItemVocabularyService } from '@/vocabulary/courseItemVocabularyService'
import {
  getCarriedCount,
  getContentType,
  shouldSuppressEpisodeSimulationProgress,
} from '../model/progressIdentity'
import {
  type CountedVisit,
  countSegments,
  countTaughtSegments,
  isTeachingRun,
  type Visit,
} from '../model/waysOut'
import { resolveSimulationSessionEntryKind } from '../sessionEntry'

const CATEGORY = 'useSimulationProgress'

const identityOf = (params: VideoSimulationParams) => {
  const contentType = getContentType(params)
  return {
    contentType,
    contentId: params.videoId,
    sceneId: contentType === 'simulation_card' ? params.sceneId : null,
  }
}

function getKnownRow(userId: string, params: VideoSimulationParams) {
  const rows = queryClient.getQueryData<ContentProgressMap>(progressQueryKeys.user(userId))
  return rows?.get(getContentProgressKey(identityOf(params)) ?? '')
}

/** The step is on the device at once. Never fails. */
async function write(
  userId: string,
  params: VideoSimulationParams,
  status: ContentProgressStatus,
  metadata?: ContentProgressMetadata,
  at?: string,
): Promise<void> {
  if (shouldSuppressEpisodeSimulationProgress(params)) return
  try {
    const content = identityOf(params)
    const progress = await ContentProgressService.updateProgress(userId, content, status, metadata, at)
    upsertUserProgressCache({ queryClient, userId, progress })
  } catch (error) {
    LoggerService.error(CATEGORY, 'Failed to update simulation content progress', error)
  }
}

/** A guided run opens where it stands; a free one with what an earlier visit has reached. */
export async function recordStart(userId: string, visit: CountedVisit): Promise<void> {
  const { params } = visit
  if (resolveSimulationSessionEntryKind(params) !== 'default') return recordPlace(userId, visit)
  const read = ContentProgressService.getProgress(userId, identityOf(params))
  const stored = await withTimeLimit(read, getCompletionLimitMs()).catch(() => getKnownRow(userId, params))
  // A place that nobody can name stays where it is.
  if (stored === undefined) return write(userId, params, 'in_progress')
  const { totalSegments } = countSegments(visit)
  const completedSegments = getCarriedCount(stored?.metadata, totalSegments)
  await write(userId, params, 'in_progress', { completedSegments, totalSegments })
}

/**
 * Keeps the place of a run, with the moment when it was reached: another device may have gone on since. A run that never
 * loaded has none.
 */
export async function recordPlace(userId: string, visit: CountedVisit, reachedAt?: string): Promise<void> {
  const counts = countSegments(visit)
  if (counts.totalSegments === 0) return
  // Marked, so that a teaching that is played again never moves the place in the conversation.
  const teaching = isTeachingRun(visit) && { teachingInProgress: true }
  await write(userId, visit.params, 'in_progress', { ...counts, ...teaching }, reachedAt)
}

/** A teaching is finished as a whole, also one that was skipped. */
export const recordFinishedTeaching = (userId: string, params: VideoSimulationParams, total: number) =>
  write(userId, params, 'in_progress', {
    completedSegments: total,
    totalSegments: total,
    teachingCompletedOnly: true,
  })

/** Everything that a finished run has achieved is on the device when this returns. */
export function recordEnd(userId: string, visit: Visit): void {
  const { sceneId } = identityOf(visit.params)
  const words = sceneId ? CourseItemVocabularyService.getTaughtWords(sceneId) : undefined
  // A film without a scene to play has taught nothing.
  const hasPlayed = visit.run.history.length > 0
  if (isTeachingRun(visit)) {
    if (hasPlayed) recordEnding(userId)
    void recordFinishedTeaching(userId, visit.params, countTaughtSegments(visit))
    return
  }
  if (hasPlayed) recordEnding(userId, { sceneId, words })
  void write(userId, visit.params, 'completed', countSegments(visit))
}
