import type { CategoryId } from './categories'

export type WatchHistoryEntry = { videoId: string; categoryId?: string | null; watchedAt: number }
export type CategoryCounts = { total: number; byCategory: Record<string, number> }

const MAX_REPORTED_IDS = 100

/** What is reported once every clip of a topic, or of the whole catalogue, has been watched; null before. */
export function describeCompletion(
  history: readonly WatchHistoryEntry[],
  counts: CategoryCounts,
  topic: CategoryId | null,
) {
  const total = topic ? (counts.byCategory[topic] ?? 0) : counts.total
  const watched = history
    .filter(({ categoryId }) => !topic || categoryId === topic)
    .sort((a, b) => b.watchedAt - a.watchedAt)
  const [newest, oldest] = [watched[0], watched.at(-1)]
  if (!newest || !oldest || total <= 0 || watched.length < total) return null

  const breakdown: Record<string, number> = {}
  for (const { categoryId } of watched) {
    const name = categoryId ?? 'unknown'
    breakdown[name] = (breakdown[name] ?? 0) + 1
  }
  return {
    category_id: topic ?? 'all',
    total_watched: watched.length,
    category_total: total,
    watched_ratio: watched.length / total,
    first_watched_at: new Date(oldest.watchedAt).toISOString(),
    last_watched_at: new Date(newest.watchedAt).toISOString(),
    span_seconds: Math.round((newest.watchedAt - oldest.watchedAt) / 1000),
    watched_video_ids: watched.slice(0, MAX_REPORTED_IDS).map(({ videoId }) => videoId),
    subcategory_breakdown: breakdown,
  }
}
