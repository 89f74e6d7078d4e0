import { useEffect, useMemo, useState } from 'react'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { useAppStore } from '@/core/useAppStore'
import { useCourses } from '@/courses/useCourses'
import { useCoursesWithProgress } from '@/courses/useCoursesWithProgress'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { getAvailableCategories, getPreferredCategoryId } from '../model/categorySelection'
import { getUserCategoryKey, useCourseCategories } from './useCourseCategories'
import type { StudyCharacter } from './useStudyCharacter'

const OLD_KEY = 'dede-vu-last-selected-category-id'

/** The categories with courses of the learner's character; with those of the others when it has none. */
function useAvailableCategories({ selectedCharacterId: characterId, isLoading }: StudyCharacter) {
  const difficulty = useAppStore(({ userProfile }) =>
    userProfile?.korean_level === 'absolute_beginner' ? 'absolute_beginner' : 'beginner',
  )
  const categories = useCourseCategories()
  const own = useCourses({ characterId, difficulty, surfaceType: 'course' }, { enabled: !isLoading })
  const others = useCourses({ difficulty, surfaceType: 'course' }, { enabled: own.data?.length === 0 })
  const courses = own.data?.length ? own.data : others.data
  const isKnown = !isLoading && ![categories, own, others].some((query) => query.isLoading)
  return {
    isKnown,
    categories: useMemo(
      () => (isKnown ? getAvailableCategories(categories.data ?? [], courses ?? []) : []),
      [isKnown, categories.data, courses],
    ),
    retry: () => {
      for (const query of [categories, own, others]) if (query.isError) void query.refetch()
    },
  }
}

/** The overview's tabs, the one that is selected, and its courses with the learner's progress. */
export function useCourseOverviewCategorySelection(character: StudyCharacter, linkedId?: string | null) {
  const userId = useAppStore(({ userProfile }) => userProfile?.id)
  const motivation = useAppStore(({ userProfile }) => userProfile?.motivation)
  const { trackCategoryChange } = useCourseTracking()
  const available = useAvailableCategories(character)
  const { categories, isKnown } = available

  const [choice, setChoice] = useState({ linkedId, id: linkedId })
  if (choice.linkedId !== linkedId) setChoice({ linkedId, id: linkedId ?? choice.id })
  const storedId = userId && MMKVStorageService.getMMKVStorage().getString(getUserCategoryKey(userId))
  const wantedId = choice.id ?? storedId
  const selectedCategoryId = categories.find(({ id }) => id === wantedId)?.id

  // The wanted category's courses are asked for beside the tabs. Where it has no tab, all of them decide.
  const isUndecided = categories.length > 0 && !selectedCategoryId
  const courses = useCoursesWithProgress(
    userId,
    isUndecided ? null : wantedId,
    character.selectedCharacterId,
    {
      enabled: !character.isLoading,
    },
  )
  const preferredId =
    isUndecided && !courses.isLoading && !courses.hasFailed
      ? getPreferredCategoryId(categories, courses.data, motivation)
      : undefined

  const isFirstChoice = !choice.id
  useEffect(() => {
    if (!preferredId) return
    setChoice((before) => ({ ...before, id: preferredId }))
    if (userId && isFirstChoice) void MMKVStorageService.setItem(getUserCategoryKey(userId), preferredId)
  }, [preferredId, userId, isFirstChoice])

  useEffect(() => {
    if (userId) for (const key of [OLD_KEY, `${OLD_KEY}-${userId}`]) void MMKVStorageService.removeItem(key)
  }, [userId])

  return {
    categories,
    selectedCategoryId,
    courses,
    isChoosing: !isKnown || isUndecided,
    retry: () => {
      available.retry()
      courses.retry()
    },
    handleCategoryChange: (id: string) => {
      setChoice({ linkedId, id })
      if (userId) void MMKVStorageService.setItem(getUserCategoryKey(userId), id)
      trackCategoryChange(selectedCategoryId, id, categories.find((one) => one.id === id)?.name)
    },
  }
}
