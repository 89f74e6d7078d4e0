import { act, renderHook } from '@testing-library/react'
import type { DramaCatalogEpisode } from '../types'
import { useDramaChat } from './useDramaChat'

let mockLearner = 'mina'
const mockStates = jest.fn()
jest.mock('expo-router', () => ({
  useRouter: () => ({}),
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}))
jest.mock('@/learner/useResolvedAuthUserId', () => ({ useResolvedAuthUserId: () => mockLearner }))
jest.mock('@/chat/sceneChatContentService', () => ({
  SceneChatContentService: {
    getEntrypoints: async () => [
      {
        id: 'chat',
        availabilityType: 'episode_completed',
        dramaEpisodeId: 'e1',
        character: { key: 'min_ji', romanName: 'Min-ji' },
      },
    ],
    getUserSessionStates: (userId: string) => mockStates(userId),
  },
}))

test('the badge tells nobody what another learner has read', async () => {
  const episodes = [{ episodeId: 'e1', isCompleted: true }] as DramaCatalogEpisode[]
  mockStates.mockResolvedValueOnce([{ entrypointId: 'chat', turnCount: 2, transcriptPayload: [] }])
  const { result, rerender } = renderHook(() => useDramaChat(episodes))
  await act(async () => {})
  expect(result.current.badge?.unreadCount).toBe(0)

  mockStates.mockResolvedValueOnce([])
  mockLearner = 'juno'
  rerender()
  expect(result.current.badge).toBeNull()
  await act(async () => {})
  expect(result.current.badge?.unreadCount).toBe(1)
})
