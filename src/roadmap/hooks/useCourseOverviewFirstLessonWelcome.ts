import { useEffect, useState } from 'react'
import { useInterruption } from '@/core/interruptions'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import type { CourseItem } from '@/core/records/course'
import { useAppStore } from '@/core/useAppStore'
import type { CourseWithProgress } from '@/courses/types'
import { getFirstLessonWelcomeFlagKey } from '../firstLessonWelcomeFlag'
import { getItemStatusForCourse } from '../model/courseGroups'

/** Greets, once, a learner who is due for it, has played a whole episode and now stands before one of its scenes. */
export function useCourseOverviewFirstLessonWelcome(
  course: CourseWithProgress | undefined,
  item: CourseItem | undefined,
  isLoading: boolean,
) {
  const userId = useAppStore(({ userProfile }) => userProfile?.id)
  const isOnboarded = useAppStore(({ userProfile }) => userProfile?.onboarding_completed === true)
  const [shownTo, setShownTo] = useState<string | null>(null)
  const isEligible =
    item?.itemType === 'simulation_card' &&
    course?.items.some(
      (one) => one.itemType === 'simulation' && getItemStatusForCourse(course, one) === 'completed',
    ) === true

  useEffect(() => {
    if (!userId || isLoading) return
    const key = getFirstLessonWelcomeFlagKey(userId)
    const flag = MMKVStorageService.getMMKVStorage().getString(key)
    if (flag !== 'pending' && flag !== 'true') return
    if (isOnboarded && isEligible) {
      void MMKVStorageService.setItem(key, 'shown')
      setShownTo(userId)
    } else if (!isOnboarded && !isEligible) void MMKVStorageService.removeItem(key)
  }, [userId, isLoading, isOnboarded, isEligible])

  const isShown = useInterruption(shownTo !== null && shownTo === userId)
  return { showFirstLessonWelcomeModal: isShown, hideWelcome: () => setShownTo(null) }
}
