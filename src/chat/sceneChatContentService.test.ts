/** @jest-environment node */
import { startTestBackend, type TestBackend } from '@/core/testBackend'
import { createClient } from '../../backend/createClient'
import { serviceKeyOf } from '../../backend/settings'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend?.stop())

test('the list knows which chats have begun without reading what was said in them', async () => {
  const { SupabaseService } = require('@/core/supabaseService') as typeof import('@/core/supabaseService')
  const { SceneChatContentService: chats } =
    require('./sceneChatContentService') as typeof import('./sceneChatContentService')
  const { hasStartedSceneChat } = require('./hasStartedSceneChat') as typeof import('./hasStartedSceneChat')
  const { data } = await SupabaseService.getClient().auth.signInAnonymously()
  const userId = data.user!.id
  const said = Array.from({ length: 50 }, (_, at) => ({
    id: `m${at}`,
    role: 'user',
    text: '안녕'.repeat(50),
  }))
  const stored = { user_id: userId, character_id: 'c1' }
  const { error } = await createClient(backend.url, serviceKeyOf(backend.dataDir))
    .from('user_scene_chat_session_state')
    .insert([
      { ...stored, entrypoint_id: 'begun', transcript_payload: said },
      { ...stored, entrypoint_id: 'untouched', transcript_payload: [] },
    ])
  expect(error).toBeNull()

  const answers: string[] = []
  const send = globalThis.fetch
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    const answer = await send(...request)
    answers.push(await answer.clone().text())
    return answer
  })
  const states = await chats.getUserSessionStates(userId)
  expect(states.filter(hasStartedSceneChat).map(({ entrypointId }) => entrypointId)).toEqual(['begun'])
  expect(answers.join('')).not.toContain('안녕')
  expect(await chats.getTranscript(userId, 'begun')).toEqual(said)
})

test('a chat that one learner has opened is new to the next', async () => {
  const { SceneChatContentService: chats } =
    require('./sceneChatContentService') as typeof import('./sceneChatContentService')
  const [mina, juno] = [crypto.randomUUID(), crypto.randomUUID()]
  chats.noteOpened(mina, { id: 'cafe', characterId: 'c1' })
  expect(await chats.getUserSessionStates(mina)).toMatchObject([{ entrypointId: 'cafe' }])
  expect(await chats.getUserSessionStates(juno)).toEqual([])
})
