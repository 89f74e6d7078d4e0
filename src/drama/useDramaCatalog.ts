import { useQuery } from '@tanstack/react-query'
import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect } from 'react'
import { LoggerService } from '@/core/loggerService'
import { DramaEpisodeProgressEventService } from '@/learner/dramaEpisodeProgressEventService'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { loadLearnerDramaCatalog } from './services/dramaCatalogService'

/**
 * The published dramas with the learner's progress, read anew whenever the screen is entered or an episode is
 * completed. What is shown stays when that fails.
 */
export function useDramaCatalog() {
  const userId = useResolvedAuthUserId()
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['dramaCatalog', userId],
    queryFn: () =>
      loadLearnerDramaCatalog(userId).catch((error: unknown) => {
        LoggerService.error('useDramaCatalog', 'Failed to load published drama catalog', error)
        throw error
      }),
    networkMode: 'always',
    refetchOnReconnect: 'always',
    retry: false,
  })
  useFocusEffect(useCallback(() => void refetch({ cancelRefetch: false }), [refetch]))
  useEffect(() => DramaEpisodeProgressEventService.onEpisodeCompleted(() => void refetch()), [refetch])
  return { dramas: data, hasFailed: isError && !isFetching, retry: () => void refetch() }
}
