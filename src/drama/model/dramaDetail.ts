import type { UserLessonProgress } from '@/core/records/lesson'
import type { ContentProgress } from '@/core/records/progress'
import type { DramaCatalogEpisode } from '../types'

/** A new episode, else one whose cards are still to do, else the first. */
export function findUpNextEpisode(episodes: DramaCatalogEpisode[]): DramaCatalogEpisode | undefined {
  const playable = episodes.filter(({ isPlayable }) => isPlayable)
  return (
    playable.find(({ isCompleted }) => !isCompleted) ??
    playable.find(({ isFlashCardsCompleted }) => !isFlashCardsCompleted) ??
    playable[0]
  )
}

/** The number of the episode that has to be finished before this one opens; null for one that is still to come. */
export function findNumberToFinish(
  episodes: DramaCatalogEpisode[],
  { episodeId, requiresPreviousCompletion, availabilityStatus }: DramaCatalogEpisode,
): number | null {
  const number = episodes.findIndex((episode) => episode.episodeId === episodeId)
  const previous = episodes[number - 1]
  const isThere = availabilityStatus === 'published' && previous?.availabilityStatus === 'published'
  return requiresPreviousCompletion && isThere && !previous.isCompleted ? number : null
}

/** The chat that the latest completed episode has opened, else the one that the next episode will open. */
export function findDramaChat<Entrypoint extends { availabilityType: string; dramaEpisodeId: string | null }>(
  episodes: DramaCatalogEpisode[],
  entrypoints: Entrypoint[],
): { entrypoint: Entrypoint; isLocked: boolean } | null {
  const opened = entrypoints.filter(({ availabilityType }) => availabilityType === 'episode_completed')
  const byEpisode = new Map(opened.map((entrypoint) => [entrypoint.dramaEpisodeId, entrypoint]))
  const completed = episodes.filter(({ isCompleted, episodeId }) => isCompleted && byEpisode.has(episodeId))
  const episode = completed.at(-1) ?? findUpNextEpisode(episodes)
  const entrypoint = episode && byEpisode.get(episode.episodeId)
  return entrypoint ? { entrypoint, isLocked: !episode.isCompleted } : null
}

const readNumber = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : 0)

export function getDramaFlashCardStartIndex(
  progress: ContentProgress | undefined,
  cardCount: number,
): number {
  if (!progress || progress.status === 'completed') return 0
  return Math.max(0, Math.min(Math.floor(readNumber(progress.metadata.problemIndex)), cardCount - 1))
}

export const toUserLessonProgress = ({ metadata, ...row }: ContentProgress): UserLessonProgress => ({
  ...metadata,
  id: row.id,
  user_id: row.userId,
  lesson_id: row.contentId,
  current_problem_index: readNumber(metadata.problemIndex),
  total_problems: readNumber(metadata.totalProblems),
  status: row.status,
  started_at: row.startedAt,
  completed_at: row.completedAt,
  updated_at: row.updatedAt,
})
