/** @jest-environment node */
import { WebSocket } from 'ws'
import { startTestBackend, type TestBackend } from '@/core/testBackend'

let backend: TestBackend
let home: typeof import('./homePathService')
let client: import('@supabase/supabase-js').SupabaseClient
const send = globalThis.fetch

beforeAll(async () => {
  Object.assign(globalThis, { WebSocket })
  backend = await startTestBackend()
  home = require('./homePathService')
  client = require('@/core/supabaseService').SupabaseService.getClient()
})

afterAll(async () => {
  client?.auth.stopAutoRefresh()
  await backend?.stop()
})

test('the published path comes with its words, episodes and level windows', async () => {
  const content = await home.loadHomeLearningPathContent()
  expect(content.nodes).toMatchObject([
    { id: 'voca_1', vocaLessonId: 'voca_1' },
    { id: 'story_1', lessonTitle: 'One' },
  ])
  expect(content.vocaLessonsByNodeId.voca_1?.words).toMatchObject([{ storageKey: 'keopi' }])
  expect(content.levelWindows.beginner).toEqual({ startUnitOrder: 1, endUnitOrder: null })
})

test('a path that is on screen already gives way to a whole one only', async () => {
  globalThis.fetch = async (input, init) =>
    String(input).includes('home_learning_path_units')
      ? new Response('{}', { status: 500 })
      : send(input, init)
  await expect(home.loadHomeLearningPathContent()).resolves.toMatchObject({ nodes: [{}, {}] })
  await expect(home.loadHomeLearningPathContent({ isWhole: true })).rejects.toBeTruthy()
  globalThis.fetch = send
})

test('what was finished a moment ago counts before the backend has it', async () => {
  const { ContentProgressService } = require('@/courses/contentProgressService')
  const userId = (await client.auth.signInAnonymously()).data.user!.id
  globalThis.fetch = async (input, init) => {
    if (init?.method === 'POST') throw new TypeError('Failed to fetch')
    return send(input, init)
  }
  void ContentProgressService.completeContent(userId, { contentType: 'drama_flash_card', contentId: 'd1e1' })
  const { markDramaEpisodeCompletedAfterFlashCards } = require('@/learner/dramaEpisodeCompletion')
  void markDramaEpisodeCompletedAfterFlashCards(userId, 'd1e2')
  expect(home.getWaitingCompletedEpisodes(userId)).toEqual({ story: ['d1e2'], flashCard: ['d1e1'] })
  const request = { userId, episodeIds: ['d1e1', 'd1e2', 'd1e1'] }
  await expect(home.loadCompletedDramaFlashCardEpisodeIds(request)).resolves.toEqual(new Set(['d1e1']))
  await expect(home.loadCompletedDramaEpisodeIds(request)).resolves.toEqual(new Set(['d1e2']))
  globalThis.fetch = send
})

test('on a new device the word lessons that the backend knows as finished are done', async () => {
  const { LibraryVocaProgressService } = require('@/vocabulary/libraryVocaProgressService')
  const user_id = (await client.auth.signInAnonymously()).data.user!.id
  const row = { user_id, content_type: 'card', status: 'completed' }
  const rows = ['voca_2', 'library-voca-5', 'vocabulary'].map((content_id) => ({ ...row, content_id }))
  await client
    .from('user_content_progress')
    .insert([...rows, { ...row, content_id: 'voca_3', status: 'in_progress' }])
  await LibraryVocaProgressService.restore(user_id)
  expect(LibraryVocaProgressService.getCompletedLessonIds(user_id).sort()).toEqual([
    'library-voca-5',
    'voca_2',
  ])
})
