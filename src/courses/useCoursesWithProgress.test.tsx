import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import type { CourseWithItems } from '@/core/records/course'
import type { ContentProgress } from '@/core/records/progress'
import { useAppStore } from '@/core/useAppStore'
import { upsertUserProgressCache } from './upsertUserProgressCache'
import { useCoursesWithProgress } from './useCoursesWithProgress'

const mockLists: Record<string, string[]> = {}
let mockRows: Partial<ContentProgress>[] = []
let mockIsInFront = true
let mockSubscriptions = 0
let mockJoined = () => {}

jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) =>
    require('react').useEffect(() => (mockIsInFront ? effect() : undefined), [effect, mockIsInFront]),
}))
jest.mock('@/characters/useCharacterAccess', () => ({
  useCharacterAccess: () => ({ accessibleCharacterIds: [], isLoading: false }),
}))
let mockNeedCharacters = async () => {}
jest.mock('@/characters/characterListQuery', () => ({ needCharacterList: () => mockNeedCharacters() }))
jest.mock('./courseService', () => ({
  CourseService: {
    getCoursesWithItems: async (
      category: string | null,
      character: string | null,
    ): Promise<CourseWithItems[]> =>
      (mockLists[`${category} ${character}`] ?? []).map((id) => {
        const item = { id: `${id}-item`, itemType: 'simulation', itemId: id, isRequired: true }
        return { id, items: [item] } as CourseWithItems
      }),
  },
}))
jest.mock('./contentProgressService', () => ({
  ContentProgressService: {
    getUserAllProgress: async () => mockRows,
    subscribeToProgressUpdates: (_userId: string, _onUpdate: unknown, onJoined: () => void) => {
      mockSubscriptions += 1
      mockJoined = onJoined
      const unsubscribe = () => {
        mockSubscriptions -= 1
      }
      return { unsubscribe }
    },
  },
}))
jest.mock('@/core/useAppStore', () => ({
  useAppStore: require('zustand').create(() => ({
    userProfile: { id: 'u' },
    isProfileLoading: false,
    profileError: null,
    loadUserProfile: async () => null,
  })),
}))

const row = (fields: Partial<ContentProgress>) =>
  ({
    contentType: 'simulation',
    contentId: 'a',
    metadata: {},
    updatedAt: '2026-01-01',
    ...fields,
  }) as ContentProgress

const setUp = () => {
  const queryClient = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  )
  return { queryClient, wrapper }
}

beforeEach(() => {
  mockNeedCharacters = async () => {}
  for (const key of Object.keys(mockLists)) delete mockLists[key]
  mockRows = []
})

test.each([
  ['the requested list', ['k c', 'null c', 'k null', 'null null'], 'k c'],
  ['the character’s other courses', ['null c', 'k null', 'null null'], 'null c'],
  ['the category’s other courses', ['k null', 'null null'], 'k null'],
  ['any course', ['null null'], 'null null'],
])('the nearest list that holds a course is shown: %s', async (_name, filled, expected) => {
  for (const key of filled) mockLists[key] = [key]
  const { result } = renderHook(() => useCoursesWithProgress('u', 'k', 'c'), { wrapper: setUp().wrapper })
  await waitFor(() => expect(result.current.data.map((course) => course.id)).toEqual([expected]))
})

test('a finished course stays finished, whichever row or patch comes later', async () => {
  mockLists['null null'] = ['a']
  mockRows = [
    row({ status: 'in_progress', updatedAt: '2026-02-01' }),
    row({ status: 'completed', completedAt: '2026-01-01' }),
  ]
  const { queryClient, wrapper } = setUp()
  // A patch before the first load must not pass for the whole map.
  const patch = (progress: ContentProgress) => upsertUserProgressCache({ queryClient, userId: 'u', progress })
  patch(row({ contentId: 'b', status: 'in_progress' }))
  const { result } = renderHook(() => useCoursesWithProgress('u', null, null), { wrapper })
  expect(result.current.hasProgress).toBe(false)
  await waitFor(() => expect(result.current.data[0]?.progress?.status).toBe('completed'))
  patch(row({ status: 'in_progress', updatedAt: '2026-03-01' }))
  await waitFor(() => expect(result.current.data[0]?.progress).toMatchObject({ status: 'completed' }))
  expect(result.current.isLoading).toBe(false)
})

test('while nobody knows the characters the list has failed and isn’t merely empty', async () => {
  mockNeedCharacters = () => Promise.reject(new Error('Out of order'))
  mockLists['null null'] = ['a']
  const { result } = renderHook(() => useCoursesWithProgress('u', null, null), { wrapper: setUp().wrapper })
  await waitFor(() => expect(result.current.hasFailed).toBe(true))
})

test('a profile that can’t be read is a failure until it comes or the learner asks again', async () => {
  const store = (change: object) => act(async () => useAppStore.setState(change))
  await store({ userProfile: null, isProfileLoading: true })
  const { result } = renderHook(() => useCoursesWithProgress(undefined, null, null), {
    wrapper: setUp().wrapper,
  })
  expect(result.current.hasFailed).toBe(false)
  await store({ isProfileLoading: false, profileError: 'Too slow' })
  await store({ isProfileLoading: true, profileError: null })
  expect(result.current.hasFailed).toBe(true)
  await act(async () => result.current.retry())
  expect(result.current.hasFailed).toBe(false)
})

test('other devices are heard only while the screen is in front', () => {
  const { rerender } = renderHook(() => useCoursesWithProgress('u', null, null), { wrapper: setUp().wrapper })
  const heard = [true, false, true].map((isInFront) => {
    mockIsInFront = isInFront
    rerender()
    return mockSubscriptions
  })
  expect(heard).toEqual([1, 0, 1])
})

test('what another device wrote before this one hears it is read', async () => {
  mockLists['null null'] = ['a']
  const { result } = renderHook(() => useCoursesWithProgress('u', null, null), { wrapper: setUp().wrapper })
  await waitFor(() => expect(result.current.data[0]?.progress?.status).toBe('not_started'))
  mockRows = [row({ status: 'completed' })]
  mockJoined()
  await waitFor(() => expect(result.current.data[0]?.progress?.status).toBe('completed'))
})
