import { onlineManager } from '@tanstack/react-query'
import { act, renderHook } from '@testing-library/react'
import { NotificationService } from '@/notifications/notificationService'
import { phone } from '@/platform/notifications/fake'
import type { Room } from '../model/room'
import type { ChatSceneRuntime } from '../model/runtime'
import { useConversation } from './useConversation'

const mockOpen = jest.fn()
const mockSend = jest.fn()
const mockNoteOpened = jest.fn()

jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))
jest.mock('../services/chatFunctions', () => ({
  openSceneChat: (userId: string) => mockOpen(userId),
  sendSceneChatTurn: () => mockSend(),
  generateReplySuggestions: async () => [],
}))
jest.mock('../sceneChatContentService', () => ({
  SceneChatContentService: {
    noteOpened: (userId: string) => mockNoteOpened(userId),
    clearUserCache: () => {},
  },
}))

const greeted: ChatSceneRuntime = {
  sessionId: 'cafe',
  chatTitle: 'Café',
  sceneId: 'one',
  messages: [{ id: 'hello', role: 'character', ko: '안녕' }],
  suggestions: [],
  pendingInteraction: null,
  isCompleted: false,
}
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))

async function enter(userId: string) {
  const room: Room = {
    userId,
    sessionId: 'cafe',
    characterId: 'c1',
    characterKey: 'min_ji',
    chatName: 'Min-ji',
    source: 'scene_chat',
  }
  const { result, unmount } = renderHook(() => useConversation(room))
  await settle()
  const answer = () => act(() => result.current.send({ kind: 'text', ko: '네' }))
  return { state: () => result.current.state, answer, leave: unmount }
}
const planned = () => phone.planned.map(({ id }) => id)

beforeEach(() => {
  jest.useFakeTimers()
  localStorage.clear()
  phone.reset()
  mockOpen.mockReset().mockResolvedValue({ runtime: greeted, newCount: 0 })
  mockSend.mockReset().mockReturnValue(new Promise(() => {}))
})
afterEach(() => jest.useRealTimers())

test('what was written last waits for its own learner, for a day', async () => {
  const first = await enter('mina')
  first.answer()
  first.leave()
  mockOpen.mockReturnValue(new Promise(() => {}))

  expect((await enter('juno')).state()).toMatchObject({ runtime: null, draft: '' })
  expect((await enter('mina')).state()).toMatchObject({ runtime: greeted, draft: '네' })
  await settle(86_400_001)
  expect((await enter('mina')).state()).toMatchObject({ runtime: null, draft: '' })
})

test('the character calls back whoever has written and leaves them without an answer', async () => {
  const room = await enter('mina')
  const reply = { id: 'reply', role: 'character', ko: '좋아요' }
  mockSend.mockResolvedValueOnce({ ...greeted, messages: [...greeted.messages, reply] })
  room.answer()
  await settle()
  expect(planned()).toEqual(['chat_nudge_cafe_h16'])
  // Until the character has typed it.
  await settle(8000)
  room.answer()
  await settle()
  expect(planned()).toEqual([])
})

test('a chat that is over takes its reminder along', async () => {
  const room = await enter('mina')
  await NotificationService.scheduleChatReminder({ sessionId: 'cafe', chatTitle: 'Min-ji' })
  expect(planned()).toEqual(['chat_reminder_cafe'])
  mockSend.mockResolvedValue({ ...greeted, isCompleted: true })
  room.answer()
  await settle()
  expect(planned()).toEqual([])
})

test('a chat is read again when the connection is back', async () => {
  await enter('mina')
  act(() => onlineManager.setOnline(false))
  expect(mockOpen).toHaveBeenCalledTimes(1)
  act(() => onlineManager.setOnline(true))
  await settle()
  expect(mockOpen).toHaveBeenCalledTimes(2)
})

test('an answer that comes after the room was left does nothing', async () => {
  let answer = (_: object) => {}
  mockOpen.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const room = await enter('mina')
  mockNoteOpened.mockClear()
  room.leave()
  answer({ runtime: greeted, newCount: 0 })
  await settle()
  expect(mockNoteOpened).not.toHaveBeenCalled()
})
