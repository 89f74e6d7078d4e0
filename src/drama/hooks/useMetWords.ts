import { useQuery } from '@tanstack/react-query'
import type { Ending } from '@/learner/endings'
import { collectDramaEpisodeLearningItemIds } from '../model/episodeGraph'
import { findTaughtWords, loadLearningItemWords } from '../services/learningItemWords'
import type { Played } from './useLeaveEpisode'

/**
 * Says what an episode has taught that met these learning items. Their words are read as it begins: at its end the
 * totals are known, also when the connection isn't there.
 */
export function useMetWords({ payload, episodeId }: Played): (learningItemIds: string[]) => Ending {
  const { data } = useQuery({
    queryKey: ['learningItemWords', payload.dramaId, episodeId, payload.publishedVersionId],
    queryFn: () => loadLearningItemWords(collectDramaEpisodeLearningItemIds(payload, episodeId)),
    staleTime: Number.POSITIVE_INFINITY,
  })
  return (learningItemIds) => (data ? { words: findTaughtWords(data, learningItemIds) } : { learningItemIds })
}
