import { renderHook } from '@testing-library/react'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { getUserCategoryKey } from '@/roadmap/useCourseCategories'
import { useDefaultCategory } from './useDefaultCategory'

let mockLearner = 'mina'
jest.mock('@/core/useAppStore', () => ({
  useAppStore: (select: (state: object) => unknown) => select({ userProfile: { id: mockLearner } }),
}))
jest.mock('@/roadmap/useCourseCategories', () => ({
  getUserCategoryKey: (userId: string) => `category-${userId}`,
  useCourseCategories: () => ({ data: [{ id: 'travel' }, { id: 'drama' }] }),
}))
jest.mock('../model/defaultCategory', () => ({ getDefaultCategoryId: () => 'travel' }))

const store = MMKVStorageService.getMMKVStorage()

test.each([
  ['stays', 'drama', 'drama'],
  ['that is gone gives way', 'cooking', 'travel'],
])('a learner’s own category %s, and the next learner begins without it', (_, chosen, kept) => {
  store.set(getUserCategoryKey('mina'), chosen)
  for (mockLearner of ['mina', 'juno']) renderHook(useDefaultCategory)
  expect(['mina', 'juno'].map((id) => store.getString(getUserCategoryKey(id)))).toEqual([kept, 'travel'])
})
