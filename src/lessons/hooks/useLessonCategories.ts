import { useQuery } from '@tanstack/react-query'
import { useCallback, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { queryKeys, STALE_TIME } from '@/core/queryKeys'
import { readRowsByIds } from '@/core/readRows'
import { TranslationsSchema } from '@/core/recordSchemas'
import type { LessonWithProgress } from '@/core/records/lesson'
import { type Infer, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { openStore } from '@/platform/keyValueStore'

const CategorySchema = row({ id: text, name: text, name_i18n: TranslationsSchema, color: text })
export type LessonCategory = Infer<typeof CategorySchema>

const store = openStore('lesson-filter-storage')
const SELECTED = 'lesson_selected_category_id'

async function readCategories(ids: string[]): Promise<LessonCategory[]> {
  const tags = () => SupabaseService.getClient().from('tags').select('id, name, name_i18n, color')
  try {
    const categories = await readRowsByIds(CategorySchema, tags, 'id', ids, 'LessonScreen.categories')
    return categories.sort((a, b) => a.name.localeCompare(b.name))
  } catch (error) {
    LoggerService.error('LessonScreen', 'Failed to load categories', error)
    throw error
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
    // The list waits for them, and does without them. They are asked for again at its next opening.
    retry: false,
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
