import { NoConnectionError } from '@/core/connectionFailure'
import { SceneChatContentService } from '../sceneChatContentService'
import { openSceneChat, sendSceneChatTurn } from './chatFunctions'

const mockInvoke = jest.fn()
jest.mock('@/core/supabaseService', () => ({
  SupabaseService: { getClient: () => ({ functions: { invoke: mockInvoke } }) },
}))

const hello = { id: 'a', role: 'character', text: '안녕' }
const answers = (data: unknown) => mockInvoke.mockResolvedValue({ data, error: null })
const stores = (transcriptPayload: unknown[]) =>
  jest.spyOn(SceneChatContentService, 'getTranscript').mockResolvedValue(transcriptPayload)

test('unreadable messages, and a card that nobody could answer, are dropped', async () => {
  const chips = [{ ko: '우산', meaning: 'umbrella' }]
  answers({
    transcript: [null, hello, { ...hello, role: 'system' }, { ...hello, text: 4 }],
    pendingInteraction: { type: 'cloze', before: '', after: '', answer: '비', chips },
  })
  const { runtime } = await openSceneChat('user', 'chat')
  expect(runtime).toMatchObject({ messages: [{ id: 'a', ko: '안녕' }], pendingInteraction: null })
})

test('an opening without messages takes the stored transcript, and fails without one', async () => {
  answers({ messages: 'none' })
  stores([hello])
  expect(await openSceneChat('user', 'chat')).toMatchObject({
    runtime: { messages: [{ ko: '안녕' }] },
    newCount: 0,
  })
  stores([])
  await expect(openSceneChat('user', 'chat')).rejects.toThrow('no messages')
})

test('an answer that lacks the learner’s message is a failure, so that its text is handed back', async () => {
  answers({ transcript: [hello] })
  await expect(sendSceneChatTurn('chat', { id: '1', kind: 'text', ko: '네' }, 'scene')).rejects.toThrow(
    'lacks',
  )
})

test('a chat whose answer is lost on its way is asked again, with the same turn', async () => {
  const turn = { id: '1', kind: 'text', ko: '네' } as const
  const own = { id: 'turn-1', role: 'user', text: '네' }
  answers({ transcript: [hello, own] })
  for (const ask of [() => openSceneChat('user', 'chat'), () => sendSceneChatTurn('chat', turn, 'scene')]) {
    mockInvoke.mockClear()
    mockInvoke.mockResolvedValueOnce({ data: null, error: { context: new NoConnectionError() } })
    await ask()
    expect(mockInvoke.mock.calls[1]).toEqual(mockInvoke.mock.calls[0])
  }
})
