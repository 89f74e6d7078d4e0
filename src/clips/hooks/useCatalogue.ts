import { useInfiniteQuery, useQuery } from '@tanstack/react-query'
import { queryKeys } from '@/core/queryKeys'
import { type ClipFilter, fetchCategoryCounts, fetchVideoSubtitlesPage } from '../services/clipCatalogue'

export function useInfiniteVideoSubtitles({ pageSize = 50, ...filter }: ClipFilter & { pageSize?: number }) {
  return useInfiniteQuery({
    queryKey: [
      ...queryKeys.videoSubtitles.all(),
      'infinite',
      pageSize,
      filter.filterVideoId,
      filter.filterCategoryId,
    ],
    queryFn: ({ pageParam }) => fetchVideoSubtitlesPage({ ...filter, offset: pageParam, limit: pageSize }),
    initialPageParam: 0,
    getNextPageParam: (page) => page.nextOffset,
    staleTime: 0,
  })
}

export const useVideoCategoryCounts = () =>
  useQuery({ queryKey: ['video_category_counts'], queryFn: fetchCategoryCounts, staleTime: 0 })
