import { act, renderHook } from '@testing-library/react'
import type { HomeLearningPathContent, HomeLearningPathNode } from '../types'
import { useHomeLearningPath } from './useHomeLearningPath'

let mockLearner = 'mina'
const mockDone = jest.fn<Promise<Set<string>>, [string]>()
const mockPath = jest.fn()

jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}))
jest.mock('@/learner/useResolvedAuthUserId', () => ({ useResolvedAuthUserId: () => mockLearner }))
jest.mock('@/core/useKoreanLevel', () => ({ useKoreanLevel: () => undefined }))
jest.mock('@/core/useAppStore', () => ({
  useAppStore: Object.assign(() => mockLearner, { getState: () => ({ loadUserProfile: async () => null }) }),
}))
jest.mock('@/vocabulary/libraryVocaProgressService', () => ({
  LibraryVocaProgressService: { getCompletedLessonIds: () => [], restore: async () => {} },
}))
jest.mock('../homePathService', () => ({
  getWaitingCompletedEpisodes: () => ({}),
  loadHomeLearningPathContent: () => mockPath(),
  loadCompletedDramaEpisodeIds: ({ userId }: { userId: string }) => mockDone(userId),
  loadCompletedDramaFlashCardEpisodeIds: async () => new Set(),
}))

const node = (id: string): HomeLearningPathNode => ({
  id,
  kind: 'story',
  label: id,
  lessonTitle: id,
  subtitle: '',
  unitId: 'u1',
  unitOrder: 1,
  unitTitle: 'One',
  status: 'available',
  tone: 'teal',
  align: 'center',
  groupIndex: 0,
  lessonOrder: 1,
  thumbnailUrl: null,
})
const path: HomeLearningPathContent = {
  units: [{ id: 'u1', title: 'One', tone: 'teal', unitOrder: 1, nodeIds: ['a', 'b', 'c'] }],
  nodes: ['a', 'b', 'c'].map(node),
  storyTargetsByNodeId: Object.fromEntries(
    ['a', 'b', 'c'].map((id) => [id, { dramaId: 'd', episodeId: `e-${id}` }]),
  ),
  flashCardTargetsByNodeId: {},
  vocaLessonsByNodeId: {},
  levelWindows: {},
}

const answers = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 0)))

/** Where the home tab says that the learner stands, in its first frame and once everything has been asked for. */
async function open(userId: string) {
  mockLearner = userId
  const { result, unmount } = renderHook(useHomeLearningPath)
  const first = result.current.activeNode?.id
  await answers()
  const then = result.current.activeNode?.id
  unmount()
  return [first, then]
}

test('each learner stands where they were, also without a connection; a new one isn’t sent back first', async () => {
  mockPath.mockResolvedValue(path)
  mockDone.mockImplementation(async (userId) => new Set(userId === 'mina' ? ['e-a', 'e-b'] : []))
  expect(await open('mina')).toEqual([undefined, 'c'])
  expect(await open('juno')).toEqual([undefined, 'a'])

  jest.spyOn(console, 'error').mockImplementation(() => {})
  mockPath.mockRejectedValue(new Error('offline'))
  mockDone.mockRejectedValue(new Error('offline'))
  expect(await open('mina')).toEqual(['c', 'c'])
  expect(await open('juno')).toEqual(['a', 'a'])
})

test('a lesson that is put before finished ones doesn’t lock them', async () => {
  mockLearner = 'sora'
  mockPath.mockResolvedValue(path)
  mockDone.mockResolvedValue(new Set(['e-a', 'e-c']))
  const { result } = renderHook(useHomeLearningPath)
  await answers()
  const statuses = result.current.displayNodes.map(({ status }) => status)
  expect(statuses.slice(0, 4)).toEqual(['complete', 'active', 'complete', 'locked'])
})
