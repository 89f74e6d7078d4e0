import { forgetConversations } from './forgetConversations'
import { runtimeCache } from './services/runtimeCache'

test('a sign-out leaves no conversation behind but one with a message that could not be sent', () => {
  const runtime = {
    chatTitle: '',
    messages: [],
    suggestions: [],
    pendingInteraction: null,
    isCompleted: false,
  }
  const turn = { id: 't', kind: 'text', ko: '안녕' } as const
  const rooms = [
    ['mina', 'answered', null],
    ['mina', 'unsent', turn],
    ['juno', 'answered', null],
  ] as const
  for (const [userId, sessionId, unsent] of rooms)
    runtimeCache(userId, sessionId).write({ ...runtime, sessionId }, unsent)
  forgetConversations('mina')
  expect(rooms.map(([userId, sessionId]) => runtimeCache(userId, sessionId).read() !== null)).toEqual([
    false,
    true,
    true,
  ])
})
