import { isBackgroundCardType } from '@/core/lessonItems'
import type { LessonItem } from '@/core/records/lesson'
import type { RetryLayoutGroup, RetryProgressFields, RetryQueueEntry } from '@/core/records/progress'

/** How often a missed card comes back. */
export const MAX_SIMULATION_RETRY_APPEARANCES = 2

/** Card index as decimal text → returns scheduled so far. */
export type RetryCounts = Record<string, number>

export type RetryProgressState = { queue: RetryQueueEntry[]; position: number; counts: RetryCounts }

const getRetryLayoutGroup = (item: LessonItem): RetryLayoutGroup =>
  isBackgroundCardType(item.screenType) ? 'background' : 'standard'

/** Missed cards in the order in which they come back: those over the scene's picture first. */
export function buildRetryQueue(
  missed: readonly number[],
  items: readonly LessonItem[],
  counts: RetryCounts,
): RetryQueueEntry[] {
  const entries = missed.flatMap((itemIndex) => {
    const item = items[itemIndex]
    return item
      ? [{ itemIndex, retryAppearance: (counts[itemIndex] ?? 0) + 1, group: getRetryLayoutGroup(item) }]
      : []
  })
  return [
    ...entries.filter((entry) => entry.group === 'background'),
    ...entries.filter((entry) => entry.group !== 'background'),
  ]
}

/** The interrupted second pass that a stored progress describes; null when there is none to go on with. */
export function normalizeRetryProgressState(
  progress: RetryProgressFields | null | undefined,
  items: readonly LessonItem[],
): RetryProgressState | null {
  if (progress?.retryPhase !== 'retry') return null
  const stored: unknown = progress.retryQueue
  const queue = (Array.isArray(stored) ? (stored as RetryQueueEntry[]) : []).filter(
    (entry) =>
      Number.isInteger(entry?.itemIndex) &&
      entry.itemIndex >= 0 &&
      entry.itemIndex < items.length &&
      entry.retryAppearance > 0 &&
      (entry.group === 'background' || entry.group === 'standard'),
  )
  if (queue.length === 0) return null
  const counts = Object.fromEntries(
    Object.entries(progress.retryCounts ?? {})
      .filter(([, count]) => Number.isFinite(count) && count > 0)
      .map(([index, count]) => [index, Math.floor(count)]),
  )
  const position = Math.min(Math.max(0, progress.retryPosition ?? 0), queue.length - 1)
  return { queue, position, counts }
}

export function readMissedCards(
  progress: RetryProgressFields | null | undefined,
  items: readonly LessonItem[],
): number[] {
  const stored = Array.isArray(progress?.missedCards) ? progress.missedCards : []
  return [...new Set(stored)].filter((index) => Number.isInteger(index) && index in items)
}
