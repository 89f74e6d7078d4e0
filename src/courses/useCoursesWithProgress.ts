import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import type { CourseWithItems } from '@/core/records/course'
import { useAppStore } from '@/core/useAppStore'
import { ContentProgressService } from './contentProgressService'
import { getCourseItemProgressKey, getCourseStatus } from './model/courseProgressRules'
import { getContentProgressKey, isBetterProgressRow } from './model/progressRules'
import { progressQueryKeys } from './progressQueryKeys'
import type { ContentProgressMap, CourseItemProgress, CourseWithProgress } from './types'
import { upsertUserProgressCache } from './upsertUserProgressCache'
import { useCoursesWithItems } from './useCourses'

const CATEGORY = 'useCourseProgress'
const KEPT_UNUSED_MS = 600_000
const PROFILE_RETRY_MS = 5_000

/** The parts of courses. Lessons and decks are many more, and no course shows them. */
const COURSE_CONTENT = ['simulation', 'simulation_card'] as const

const loadUserProgressMap = async (userId: string): Promise<ContentProgressMap> => {
  const map: ContentProgressMap = new Map()
  for (const row of await ContentProgressService.getUserAllProgress(userId, COURSE_CONTENT)) {
    const key = getContentProgressKey(row)
    if (!key) throw new Error('simulation_card progress cache requires sceneId')
    if (isBetterProgressRow(row, map.get(key))) map.set(key, row)
  }
  return map
}

/** A learner's rows about courses. Each write patches them, those of other devices while a screen is in front. */
const useUserAllProgress = (userId: string | null | undefined, enabled: boolean) => {
  const queryClient = useQueryClient()
  // The backend compares each write with every open subscription, so only a screen in front has one. What other
  // devices wrote before it hears them is read.
  useFocusEffect(
    useCallback(() => {
      if (!userId || !enabled) return
      const queryKey = progressQueryKeys.user(userId)
      const { unsubscribe } = ContentProgressService.subscribeToProgressUpdates(
        userId,
        (progress) => upsertUserProgressCache({ queryClient, userId, progress }),
        () => void queryClient.invalidateQueries({ queryKey }),
      )
      return unsubscribe
    }, [queryClient, userId, enabled]),
  )
  return useQuery({
    queryKey: progressQueryKeys.user(userId ?? ''),
    queryFn: () => loadUserProgressMap(userId!),
    enabled: enabled && Boolean(userId),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: KEPT_UNUSED_MS,
    refetchOnWindowFocus: false,
  })
}

export const buildCoursesWithProgress = (
  courses: CourseWithItems[],
  progressMap: ContentProgressMap,
  userId: string,
): CourseWithProgress[] =>
  courses.map((course) => {
    if (course.items.length === 0) return { ...course, progress: null }
    const itemProgress = course.items.flatMap((item): CourseItemProgress[] => {
      const key = getCourseItemProgressKey(item)
      if (!key) throw new Error('simulation_card course item requires sceneId')
      const row = progressMap.get(key)
      if (!row) return []
      const { status, completedAt, metadata } = row
      const itemId =
        item.itemType === 'simulation_card' ? (row.sceneId ?? item.sceneId ?? item.id) : item.itemId
      return [{ itemType: item.itemType, itemId, status, completedAt, metadata }]
    })
    const status = getCourseStatus(course.items, progressMap)
    return { ...course, progress: { id: '', userId, courseId: course.id, status, itemProgress } }
  })

/**
 * Asks for a profile that nobody else is loading. A failure is tried again after a while, and told until the profile is
 * there or the learner wants to wait for it once more.
 */
const useProfileSafeguard = (userId: string | null | undefined) => {
  const isMissing = useAppStore(
    (state) =>
      !userId &&
      !state.userProfile?.id &&
      !state.isProfileLoading &&
      state.isAuthenticated &&
      !state.isAuthLoading,
  )
  const isFailure = useAppStore((state) => Boolean(state.profileError))
  const [hasFailed, setFailed] = useState(false)
  if (isFailure && !hasFailed) setFailed(true)

  const load = useCallback(() => {
    useAppStore
      .getState()
      .loadUserProfile()
      .catch((error) => LoggerService.error(CATEGORY, 'Failed to load user profile', error))
  }, [])
  useEffect(() => {
    if (!isMissing) return
    const failedBefore = useAppStore.getState().profileError !== null
    const timer = setTimeout(load, failedBefore ? PROFILE_RETRY_MS : 0)
    return () => clearTimeout(timer)
  }, [isMissing, load])

  return {
    hasFailed: !userId && hasFailed,
    retry: () => {
      load()
      setFailed(false)
    },
  }
}

const FALLBACK_MESSAGES = [
  'Falling back to character-wide course list because category filter returned no courses',
  'Falling back to default-character course list because selected character has no courses for this category',
  'Falling back to default-character course list because selected character has no available course roadmap',
]

/**
 * The courses of a category and character with the learner's progress. When there are none, the nearest list that
 * holds any: the character's other courses, then the category's, then all.
 */
export const useCoursesWithProgress = (
  userId: string | null | undefined,
  categoryId: string | null | undefined,
  characterId: string | null | undefined,
  { enabled = true }: { enabled?: boolean } = {},
) => {
  const queryClient = useQueryClient()
  const profileId = useAppStore((state) => state.userProfile?.id)
  const isProfileLoading = useAppStore((state) => state.isProfileLoading)
  const difficulty = useAppStore((state) =>
    state.userProfile?.korean_level === 'absolute_beginner' ? 'absolute_beginner' : 'beginner',
  )
  const profile = useProfileSafeguard(userId)

  // A list that failed is not empty: another's courses must not stand in for it.
  const isEmpty = (list: {
    isLoading: boolean
    isError: boolean
    isPaused: boolean
    data?: CourseWithItems[]
  }) => !list.isLoading && !list.isError && !list.isPaused && !list.data?.length
  const requested = useCoursesWithItems(categoryId, characterId, difficulty, { enabled })
  const ofCharacter = useCoursesWithItems(null, characterId, difficulty, {
    enabled: enabled && Boolean(categoryId) && isEmpty(requested),
  })
  const noneOfCharacter = enabled && Boolean(characterId) && isEmpty(requested) && isEmpty(ofCharacter)
  const ofCategory = useCoursesWithItems(categoryId, null, difficulty, { enabled: noneOfCharacter })
  const all = useCoursesWithItems(null, null, difficulty, {
    enabled: noneOfCharacter && Boolean(categoryId) && isEmpty(ofCategory),
  })

  const courses = useMemo(() => {
    if (requested.data?.length || !categoryId) return requested.data
    const fallbacks = [ofCharacter.data, ofCategory.data, all.data]
    const index = fallbacks.findIndex((list) => list?.length)
    if (index < 0) return requested.data
    LoggerService.debug(CATEGORY, FALLBACK_MESSAGES[index]!, {
      categoryId,
      characterId,
      effectiveDifficulty: difficulty,
      fallbackCount: fallbacks[index]!.length,
    })
    return fallbacks[index]
  }, [requested.data, ofCharacter.data, ofCategory.data, all.data, categoryId, characterId, difficulty])

  const progress = useUserAllProgress(userId, enabled)
  const data = useMemo((): CourseWithProgress[] => {
    if (!courses?.length) return []
    if (userId && progress.data) return buildCoursesWithProgress(courses, progress.data, userId)
    return courses.map((course) => ({ ...course, progress: null }))
  }, [courses, progress.data, userId])

  const refetch = useCallback(
    () => queryClient.invalidateQueries({ queryKey: progressQueryKeys.user(userId ?? '') }),
    [queryClient, userId],
  )
  const asked = [requested, ofCharacter, ofCategory, all, progress]
  return {
    data,
    hasProgress: progress.data !== undefined,
    /** Something that is needed could not be read, or waits for a connection. */
    hasFailed:
      profile.hasFailed ||
      asked.some(
        (query) => query.data === undefined && (query.isPaused || (query.isError && !query.isFetching)),
      ),
    retry: () => {
      if (profile.hasFailed) profile.retry()
      for (const query of asked) if (query.isError) void query.refetch()
    },
    isLoading: isProfileLoading || (!userId && !profileId) || asked.some((query) => query.isLoading),
    error: requested.error ?? progress.error,
    refetch,
    refetchCourses: requested.refetch,
    refetchProgress: () => void refetch(),
  }
}
