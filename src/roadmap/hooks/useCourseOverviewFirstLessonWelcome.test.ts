import { renderHook } from '@testing-library/react'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import type { CourseItem } from '@/core/records/course'
import type { CourseWithProgress } from '@/courses/types'
import { getFirstLessonWelcomeFlagKey } from '../firstLessonWelcomeFlag'
import { useCourseOverviewFirstLessonWelcome } from './useCourseOverviewFirstLessonWelcome'

const mockProfile = { id: 'mina', onboarding_completed: true }
jest.mock('@/core/useAppStore', () => ({
  useAppStore: (select: (state: object) => unknown) => select({ userProfile: mockProfile }),
}))
jest.mock('../model/courseGroups', () => ({ getItemStatusForCourse: () => 'completed' }))

const scene = { itemType: 'simulation_card' } as CourseItem
const course = { items: [{ itemType: 'simulation' }, scene] } as CourseWithProgress

function isGreeted(userId: string) {
  mockProfile.id = userId
  const { result, unmount } = renderHook(() => useCourseOverviewFirstLessonWelcome(course, scene, false))
  const { showFirstLessonWelcomeModal } = result.current
  unmount()
  return showFirstLessonWelcomeModal
}

test('only the learner who is due for it is greeted, and once', () => {
  void MMKVStorageService.setItem(getFirstLessonWelcomeFlagKey('mina'), 'pending')
  expect(['juno', 'mina', 'mina'].map(isGreeted)).toEqual([false, true, false])
})
