import { LoggerService } from '@/core/loggerService'
import { useLatestRead } from '@/core/useLatestRead'
import { ReviewQueueService } from './reviewQueueService'

const readCount = (userId: string) =>
  ReviewQueueService.getDueReviewCount(userId).catch((error: unknown) => {
    LoggerService.error('useReviewQueue', 'Failed to fetch review queue', error)
    throw error
  })

/** How many reviews are due, as of the last `refresh`. */
export function useReviewQueue(userId: string | undefined) {
  const { value, hasFailed, refresh } = useLatestRead(userId, readCount)
  // An older count may name reviews that are done by now.
  return { dueCount: hasFailed ? null : value, hasFailed, refresh }
}
