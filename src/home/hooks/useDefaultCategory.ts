import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { LoggerService } from '@/core/loggerService'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { useAppStore } from '@/core/useAppStore'
import { CourseService } from '@/courses/courseService'
import { getDefaultCategoryId } from '../model/defaultCategory'

const TEN_MINUTES = 600_000
const AN_HOUR = 3_600_000
const keyOf = (userId: string) => `dede-vu-selected-category-v2-${userId}`

/**
 * Gives the course overview a category to begin with. The learner's own choice stands under the same key and
 * stays, as long as the category exists.
 */
export function useDefaultCategory(): void {
  const userId = useAppStore((state) => state.userProfile?.id)
  const motivation = useAppStore((state) => state.userProfile?.motivation)
  const { data: categories } = useQuery({
    queryKey: ['courseCategories', 'list'],
    queryFn: () => CourseService.getCategories(),
    staleTime: TEN_MINUTES,
    gcTime: AN_HOUR,
    refetchOnMount: false,
    refetchOnWindowFocus: false,
  })

  useEffect(() => {
    const defaultId = getDefaultCategoryId(categories ?? [], motivation)
    if (!userId || !defaultId) return
    try {
      const store = MMKVStorageService.getMMKVStorage()
      const chosen = store.getString(keyOf(userId))
      if (!categories?.some(({ id }) => id === chosen)) store.set(keyOf(userId), defaultId)
    } catch (error) {
      LoggerService.warn('FreestyleScreen', 'Failed to persist default category', { error: String(error) })
    }
  }, [userId, motivation, categories])
}
