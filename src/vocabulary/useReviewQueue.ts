import { LoggerService } from '@/core/loggerService'
import { useLatestRead } from '@/core/useLatestRead'
import { ReviewQueueService } from './reviewQueueService'
import { getWaitingReviewKeys } from './reviewSteps'

/** The count leaves out what was reviewed by then. */
async function readCount(userId: string) {
  const reviewed = getWaitingReviewKeys(userId)
  try {
    return { dueCount: await ReviewQueueService.getDueReviewCount(userId), reviewed }
  } catch (error) {
    LoggerService.error('useReviewQueue', 'Failed to fetch review queue', error)
    throw error
  }
}

/** How many reviews are due, as of the last `refresh`. */
export function useReviewQueue(userId: string | undefined) {
  const { value, hasFailed, refresh } = useLatestRead(userId, readCount)
  if (!userId || !value || !hasFailed) return { dueCount: value?.dueCount ?? null, hasFailed, refresh }
  // An older count may name reviews that are done by now. Once all of them are, nothing is left that it could name.
  const since = getWaitingReviewKeys(userId).filter((key) => !value.reviewed.includes(key)).length
  const isAllDone = since > 0 && since >= value.dueCount
  return { dueCount: isAllDone ? 0 : null, hasFailed: !isAllDone, refresh }
}
