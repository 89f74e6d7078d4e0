import type { UserLessonProgress } from '@/core/records/lesson'
import type { ContentProgress } from '@/core/records/progress'
import type { DramaCatalogEpisode, DramaCatalogItem } from '../types'

/** The drama once these episodes, each with its moment, and the cards of these are done: that opens what follows. */
export function layFinishedOver(
  drama: DramaCatalogItem,
  finishedAt: ReadonlyMap<string, string>,
  withCards: readonly string[],
): DramaCatalogItem {
  const isDone = (episode: DramaCatalogEpisode | undefined) =>
    episode !== undefined && (episode.isCompleted || finishedAt.has(episode.episodeId))
  if (!drama.episodes.some(({ episodeId }) => finishedAt.has(episodeId) || withCards.includes(episodeId)))
    return drama
  const episodes = drama.episodes.map((episode, index) => {
    const { episodeId, availabilityStatus } = episode
    const isOut = drama.availabilityStatus === 'published' && availabilityStatus === 'published'
    return {
      ...episode,
      isCompleted: isDone(episode),
      isFlashCardsCompleted: episode.isFlashCardsCompleted || withCards.includes(episodeId),
      lastViewedAt: finishedAt.get(episodeId) ?? episode.lastViewedAt,
      ...(isOut && isDone(drama.episodes[index - 1]) && { isPlayable: true, accessStatus: 'playable' }),
    }
  })
  return { ...drama, episodes }
}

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
