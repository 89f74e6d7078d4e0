import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { SceneChatContentService } from './sceneChatContentService'
import { useCharacterChats } from './useCharacterChats'

let mockLearner: string | undefined
jest.mock('@/learner/useAuth', () => ({ useAuth: () => ({ user: { id: 'mina' }, isAnonymous: false }) }))
jest.mock('@/learner/useResolvedAuthUserId', () => ({ useResolvedAuthUserId: () => mockLearner }))
jest.mock('@/characters/useCharacterAccess', () => ({ useCharacterAccess: () => ({ characterAccess: [] }) }))
jest.mock('./sceneChatContentService')

const client = new QueryClient()
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
)

test('nobody’s chats are asked for in the moment in which a sign-out is half known', () => {
  const { getEntrypoints, getUserSessionStates: read } = jest.mocked(SceneChatContentService)
  getEntrypoints.mockReturnValue(new Promise(() => {}))
  read.mockReturnValue(new Promise(() => {}))
  const { rerender } = renderHook(useCharacterChats, { wrapper })
  expect(read).not.toHaveBeenCalled()
  mockLearner = 'mina'
  rerender()
  expect(read).toHaveBeenCalledWith('mina')
})
