import { useQuery } from '@tanstack/react-query'
import { queryKeys, STALE_TIME } from '@/core/queryKeys'
import { fetchVideoSubtitlesPage } from './services/clipCatalogue'

/** One clip of the catalogue; its data is null when it is gone. */
export function useClip(videoId: string | null | undefined) {
  return useQuery({
    queryKey: queryKeys.videoSubtitles.byVideoId(videoId ?? ''),
    queryFn: async () =>
      (await fetchVideoSubtitlesPage({ offset: 0, limit: 1, filterVideoId: videoId ?? '' })).items[0] ?? null,
    enabled: !!videoId,
    staleTime: STALE_TIME.LESSONS,
  })
}
