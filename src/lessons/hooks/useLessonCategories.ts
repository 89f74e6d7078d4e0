import { useQuery } from '@tanstack/react-query'
import { useCallback, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { queryKeys, STALE_TIME } from '@/core/queryKeys'
import type { TranslationMap } from '@/core/records/course'
import type { LessonWithProgress } from '@/core/records/lesson'
import { SupabaseService } from '@/core/supabaseService'
import { openStore } from '@/platform/keyValueStore'

export type LessonCategory = { id: string; name: string; name_i18n?: TranslationMap | null; color: string }

const store = openStore('lesson-filter-storage')
const SELECTED = 'lesson_selected_category_id'

async function readCategories(ids: string[]): Promise<LessonCategory[]> {
  try {
    const { data } = await SupabaseService.getClient()
      .from('tags')
      .select('id, name, name_i18n, color')
      .in('id', ids)
      .order('name')
    return (data ?? []) as LessonCategory[]
  } catch (error) {
    LoggerService.error('LessonScreen', 'Failed to load categories', error)
    return []
  }
}

/** The categories of the given lessons, and the one the learner has chosen; it is remembered. */
export function useLessonCategories(lessons: readonly LessonWithProgress[] | undefined) {
  const [selected, setSelected] = useState(() => store.getString(SELECTED) ?? null)
  const ids = [...new Set(lessons?.flatMap(({ category_id }) => category_id || []))].sort()
  const { data, isLoading } = useQuery({
    queryKey: [...queryKeys.lessons(), 'categories', ids.join()],
    queryFn: () => readCategories(ids),
    enabled: ids.length > 0,
    staleTime: STALE_TIME.LESSONS,
    placeholderData: (before) => before,
    networkMode: 'always',
  })
  const categories = (ids.length > 0 && data) || []

  const selectCategory = useCallback((id: string | null) => {
    setSelected(id)
    if (id === null) store.remove(SELECTED)
    else store.set(SELECTED, id)
  }, [])

  return {
    categories,
    isLoading,
    /** Null for all; also when the remembered one has gone. */
    selectedId: categories.some(({ id }) => id === selected) ? selected : null,
    selectCategory,
  }
}
