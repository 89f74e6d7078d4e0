import { queryKeys } from '@/core/queryKeys'
import type { CourseFilters } from './types'

/** A cached course counts as fresh for five minutes and is dropped half an hour after its last use. */
export const COURSE_STALE_TIME = 300_000
export const COURSE_GC_TIME = 1_800_000

/** Keys of cached courses. Invalidating `all` refreshes everything about courses. */
export const courseQueryKeys = {
  all: queryKeys.courses(),
  lists: () => ['courses', 'list'] as const,
  list: (filters: CourseFilters = {}): readonly string[] => {
    const { categoryId, characterId, difficulty, surfaceType } = filters
    if (!categoryId && !characterId && !difficulty && !surfaceType) return courseQueryKeys.lists()
    return [
      ...courseQueryKeys.lists(),
      categoryId ?? 'all-categories',
      characterId ?? 'all-characters',
      difficulty ?? 'all-difficulties',
      surfaceType ?? 'all-surfaces',
    ]
  },
  details: () => ['courses', 'detail'] as const,
  detail: (courseId: string) => ['courses', 'detail', courseId] as const,
  withItems: (
    categoryId?: string | null,
    characterId?: string | null,
    difficulty?: string | null,
  ): readonly string[] => [
    'courses',
    'withItems',
    ...[categoryId, characterId, difficulty].flatMap((value) => value || []),
  ],
  /** One learner's progress in one course. */
  progress: (courseId: string, userId: string) =>
    ['courses', 'detail', courseId, 'progress', userId] as const,
}
