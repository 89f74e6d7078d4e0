import { useQuery } from '@tanstack/react-query'
import { useFocusEffect, useIsFocused } from 'expo-router'
import { useCallback, useEffect, useMemo, useSyncExternalStore } from 'react'
import { LoggerService } from '@/core/loggerService'
import { ContentProgressService } from '@/courses/contentProgressService'
import { getLatelyCompletedEpisodes } from '@/learner/dramaEpisodeCompletion'
import { DramaEpisodeProgressEventService } from '@/learner/dramaEpisodeProgressEventService'
import { countEndingChanges, onEnding } from '@/learner/endings'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { layFinishedOver } from './model/dramaDetail'
import { loadLearnerDramaCatalog } from './services/dramaCatalogService'

/**
 * The published dramas with the learner's progress, read anew whenever the screen is entered or an episode is
 * completed. What is shown stays when that fails, and holds what was finished since.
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
  const isFocused = useIsFocused()
  const endings = useSyncExternalStore(onEnding, countEndingChanges)
  // biome-ignore lint/correctness/useExhaustiveDependencies: something may have been finished by then
  const dramas = useMemo(() => {
    if (!userId) return data
    const finishedAt = getLatelyCompletedEpisodes(userId)
    const withCards = ContentProgressService.getWaitingCompletions(userId, 'drama_flash_card')
    return data?.map((drama) => layFinishedOver(drama, finishedAt, withCards))
  }, [data, userId, endings, isFocused])
  return { dramas, hasFailed: isError && !isFetching, retry: () => void refetch() }
}
