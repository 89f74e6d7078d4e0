import { renderHook } from '@testing-library/react'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { getUserCategoryKey } from './useCourseCategories'
import { useCourseOverviewCategorySelection } from './useCourseOverviewCategorySelection'
import type { StudyCharacter } from './useStudyCharacter'

const mockCategories = ['Korean Life', 'Career'].map((name) => ({ id: name, name }))
const mockPlayed = { category: mockCategories[1], progress: { status: 'in_progress', itemProgress: [] } }
let mockCourses = {}
jest.mock('@/core/useAppStore', () => ({
  useAppStore: (select: (state: object) => unknown) => select({ userProfile: { id: 'mina' } }),
}))
jest.mock('@/courses/useCourses', () => ({ useCourses: () => ({ data: [] }) }))
jest.mock('@/courses/useCoursesWithProgress', () => ({ useCoursesWithProgress: () => mockCourses }))
jest.mock('./useCourseCategories', () => ({
  getUserCategoryKey: (userId: string) => `category-${userId}`,
  useCourseCategories: () => ({ data: mockCategories }),
}))

const store = MMKVStorageService.getMMKVStorage()
const key = getUserCategoryKey('mina')

test.each([
  ['was chosen', 'Korean Life', 'Korean Life'],
  ['was played, on a device that remembers no choice', '', 'Career'],
  ['was played, when the chosen one is gone', 'Cooking', 'Career'],
])('the overview opens with the category that %s', async (_, chosen, expected) => {
  store.set(key, chosen)
  mockCourses = { data: [], hasFailed: true }
  const { result, rerender } = renderHook(() =>
    useCourseOverviewCategorySelection({ isLoading: false } as StudyCharacter),
  )
  // What nobody could read decides nothing.
  expect(store.getString(key)).toBe(chosen)
  mockCourses = { data: [mockPlayed] }
  rerender()
  expect([result.current.selectedCategoryId, store.getString(key)]).toEqual([expected, expected])
})
