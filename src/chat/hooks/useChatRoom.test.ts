import { act, renderHook } from '@testing-library/react'
import { phone } from '@/platform/notifications/fake'
import type { Conversation } from '../model/conversation'
import type { Room } from '../model/room'
import { useChatRoom } from './useChatRoom'

const mockSend = jest.fn()
let mockState: object = {}
jest.mock('expo-router', () => ({ useIsFocused: () => true }))
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))
jest.mock('./useConversation', () => ({
  useConversation: () => ({
    state: mockState,
    dispatch() {},
    send: ({ kind }: { kind: string }) => mockSend(kind),
  }),
}))

/** The character asks for notifications. */
const asked = (sceneId: string, more: Partial<Conversation> = {}) => ({
  phase: 'waiting',
  draft: '',
  error: null,
  runtime: { sceneId, suggestions: [], pendingInteraction: { type: 'permission' } },
  ...more,
})
const room = {} as Room

async function enter(state: object) {
  mockState = state
  const { result, rerender } = renderHook(() => useChatRoom(room))
  await act(async () => {})
  return { cards: result.current.cards, rerender }
}

beforeEach(() => {
  phone.reset()
  mockSend.mockClear()
})

test('a chat doesn’t wait for what is allowed already, and after a failure it waits for the learner', async () => {
  await enter(asked('one'))
  expect(mockSend.mock.calls).toEqual([['permission']])
  await enter(asked('one', { error: 'continue' }))
  expect(mockSend).toHaveBeenCalledTimes(1)
})

test.each([
  ['one', 1],
  ['two', 0],
])('an answer to the system’s question for scene one that comes in scene %s', async (sceneId, count) => {
  phone.status = 'undetermined'
  phone.answer = 'denied'
  const { cards, rerender } = await enter(asked('one'))
  cards.onAllow()
  mockState = asked(sceneId)
  rerender()
  await act(async () => {})
  expect(mockSend).toHaveBeenCalledTimes(count)
})
