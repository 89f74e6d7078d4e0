import { useQuery } from '@tanstack/react-query'
import { needCharacterList } from '@/characters/characterListQuery'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { queryClient } from '@/core/queryClient'
import { COURSE_GC_TIME, COURSE_STALE_TIME, courseQueryKeys } from './courseQueryKeys'
import { CourseService } from './courseService'
import type { CourseAccessOptions, CourseFilters } from './types'

type ListOptions = { enabled?: boolean }

/** Reads once the characters that the learner may use are known, and anew whenever they change. */
const useCourseQuery = <T>(
  key: readonly string[],
  read: (access: CourseAccessOptions) => Promise<T>,
  { enabled, isPendingWithAccess }: { enabled: boolean; isPendingWithAccess: boolean },
) => {
  const { accessibleCharacterIds, isLoading: isAccessLoading } = useCharacterAccess()
  const known = [...accessibleCharacterIds].sort().join(',') || 'public-only'
  const query = useQuery({
    queryKey: [...key, isAccessLoading ? 'access-pending' : known],
    queryFn: async () => {
      await needCharacterList()
      return read({ accessibleCharacterIds })
    },
    enabled: enabled && !isAccessLoading,
    staleTime: COURSE_STALE_TIME,
    gcTime: COURSE_GC_TIME,
    refetchOnMount: false,
    refetchOnWindowFocus: false,
  })
  const waits = isAccessLoading && isPendingWithAccess
  return { ...query, isLoading: query.isLoading || waits, isPending: query.isPending || waits }
}

export const useCourses = (filters: CourseFilters = {}, { enabled = true }: ListOptions = {}) =>
  useCourseQuery(
    courseQueryKeys.list(filters),
    (access) => CourseService.getCourses({ ...filters, ...access }),
    { enabled, isPendingWithAccess: enabled },
  )

export const useCourse = (courseId: string | null | undefined) =>
  useCourseQuery(
    courseQueryKeys.detail(courseId ?? ''),
    (access) => CourseService.getCourse(courseId!, access),
    { enabled: Boolean(courseId), isPendingWithAccess: true },
  )

export const useCourseWithItems = (courseId: string | null | undefined) =>
  useCourseQuery(
    [...courseQueryKeys.detail(courseId ?? ''), 'withItems'],
    (access) => CourseService.getCourseWithItems(courseId!, access),
    { enabled: Boolean(courseId), isPendingWithAccess: true },
  )

/** Drama episodes with everything that can be played in them. */
export const useCoursesWithItems = (
  categoryId?: string | null,
  characterId?: string | null,
  difficulty?: string | null,
  { enabled = true }: ListOptions = {},
) =>
  useCourseQuery(
    courseQueryKeys.withItems(categoryId, characterId, difficulty),
    (access) => CourseService.getCoursesWithItems(categoryId, characterId, difficulty, access),
    { enabled, isPendingWithAccess: enabled },
  )

/** A course as a list has already shown it, for a screen that may open without a connection. */
export const findListedCourse = (courseId: string) =>
  queryClient
    .getQueriesData<Awaited<ReturnType<typeof CourseService.getCoursesWithItems>>>({
      queryKey: courseQueryKeys.withItems(),
    })
    .flatMap(([, courses]) => courses ?? [])
    .find(({ id }) => id === courseId)
