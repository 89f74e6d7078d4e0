import { useEffect } from 'react'
import { LoggerService } from '@/core/loggerService'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { useAppStore } from '@/core/useAppStore'
import { getUserCategoryKey, useCourseCategories } from '@/roadmap/useCourseCategories'
import { getDefaultCategoryId } from '../model/defaultCategory'

/**
 * Gives the course overview a category to begin with. The learner's own choice stands under the same key and
 * stays, as long as the category exists.
 */
export function useDefaultCategory(): void {
  const userId = useAppStore((state) => state.userProfile?.id)
  const motivation = useAppStore((state) => state.userProfile?.motivation)
  const { data: categories } = useCourseCategories()

  useEffect(() => {
    const defaultId = getDefaultCategoryId(categories ?? [], motivation)
    if (!userId || !defaultId) return
    try {
      const store = MMKVStorageService.getMMKVStorage()
      const chosen = store.getString(getUserCategoryKey(userId))
      if (!categories?.some(({ id }) => id === chosen)) store.set(getUserCategoryKey(userId), defaultId)
    } catch (error) {
      LoggerService.warn('FreestyleScreen', 'Failed to persist default category', { error: String(error) })
    }
  }, [userId, motivation, categories])
}
