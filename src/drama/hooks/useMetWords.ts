import { useQuery } from '@tanstack/react-query'
import { collectDramaEpisodeLearningItemIds } from '../model/episodeGraph'
import { countLearningItemWords, loadLearningItemWords } from '../services/learningItemWords'
import type { Played } from './useLeaveEpisode'

/**
 * Counts the words and sentences behind learning items; null while that isn't known. They are read as the episode
 * begins: at its end the numbers are there, also when the connection isn't.
 */
export function useMetWords({ payload, episodeId }: Played) {
  const { data } = useQuery({
    queryKey: ['learningItemWords', payload.dramaId, episodeId],
    queryFn: () => loadLearningItemWords(collectDramaEpisodeLearningItemIds(payload, episodeId)),
    staleTime: Number.POSITIVE_INFINITY,
  })
  return (itemIds: string[]) => (data ? countLearningItemWords(data, itemIds) : null)
}
