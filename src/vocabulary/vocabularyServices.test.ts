/** @jest-environment node */

import { startTestBackend, type TestBackend } from '@/core/testBackend'

type App = {
  CourseItemVocabularyService: typeof import('./courseItemVocabularyService')['CourseItemVocabularyService']
  FallbackVocabularyService: typeof import('./fallbackVocabularyService')['FallbackVocabularyService']
  LibraryVocaProgressService: typeof import('./libraryVocaProgressService')['LibraryVocaProgressService']
  MMKVStorageService: typeof import('@/core/mmkvStorageService')['MMKVStorageService']
} & typeof import('./dramaFlashCardService') &
  typeof import('./dramaFlashCardThumbnail') &
  typeof import('./mediaUtils') &
  typeof import('./reviewStatsService') &
  typeof import('@/courses/sceneSimulationService')

let backend: TestBackend
let app: App

beforeAll(async () => {
  backend = await startTestBackend()
  app = {
    ...require('./courseItemVocabularyService'),
    ...require('./fallbackVocabularyService'),
    ...require('./libraryVocaProgressService'),
    ...require('@/core/mmkvStorageService'),
    ...require('./dramaFlashCardService'),
    ...require('./dramaFlashCardThumbnail'),
    ...require('./mediaUtils'),
    ...require('./reviewStatsService'),
    ...require('@/courses/sceneSimulationService'),
  }
})
afterEach(() => jest.restoreAllMocks())
afterAll(() => backend.stop())

const breakNetwork = () =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response('{"message":"out of order"}', { status: 500 }))

const keysOf = (media: { storageKey: string }[]) => media.map(({ storageKey }) => storageKey)

test('a scene gives its words in order, and its place on the video', async () => {
  const words = app.CourseItemVocabularyService
  const vocabulary = await words.getVocabularyWithRoles('sc1')
  expect(vocabulary).toMatchObject([
    { storageKey: 'keopi', wordKor: '커피', role: 'target', displayOrder: 1, hasImage: true },
    { storageKey: 'ne_joayo', mediaType: 'sentence' },
  ])
  await expect(words.getVocabularyWithRoles('e1')).rejects.toThrow('requires scene id for course item e1')
  expect(await words.getVocabularyWithRolesForScene('e1')).toEqual([])
  expect(keysOf(await words.getWordMediaByKeys(['ne_joayo', 'gone,"(', 'keopi']))).toEqual([
    'ne_joayo',
    'keopi',
  ])

  const info = { simulationId: 'v1', segmentStart: 0, segmentEnd: 1, segmentPhase: 'conversation' }
  const nowhere = { simulationId: null, segmentStart: null, segmentEnd: null }
  expect(await app.SceneSimulationService.getSimulationInfoForCourseItem('sc1')).toEqual(info)
  expect(await app.SceneSimulationService.getSimulationInfoForCourseItem('gone')).toEqual(nowhere)
  expect(await app.SceneSimulationService.getSimulationInfosForCourseItems(['gone', 'sc1'])).toEqual(
    new Map<string, unknown>([
      ['gone', nowhere],
      ['sc1', info],
    ]),
  )
  expect(await app.SceneSimulationService.getScopedSceneItemForEpisodeConversation('ec1', 'v1')).toEqual({
    sceneCourseItemId: 'sc1',
    segmentRange: { start: 0, end: 1 },
    sceneTitle: null,
  })
  expect(await app.SceneSimulationService.getScopedSceneItemForEpisodeConversation('ec1', 'v2')).toBeNull()
})

test('spare words meet the requirements and are never excluded ones', async () => {
  const draw = app.FallbackVocabularyService.getFallbackOptions
  const found = await draw('mina', { mediaType: 'word', hasImage: true }, [], 5)
  expect(keysOf(found).sort()).toEqual(['annyeong', 'keopi'])
  expect(await draw('mina', { mediaType: 'word', hasImage: true }, [], 5)).toEqual(found)
  expect(keysOf(await draw(undefined, { mediaType: 'any' }, ['keopi', 'annyeong'], 5))).toEqual(['ne_joayo'])
  breakNetwork()
  expect(await draw('mina', { mediaType: 'any' }, [], 5)).toEqual([])
})

test.each<[string, { learningItemIds: string[]; wordMediaKeys?: string[] }, string[] | null]>([
  ['its learning items', { learningItemIds: [' x2 ', '', 'x2', 'x1'] }, ['annyeong', 'keopi']],
  ['given words', { learningItemIds: ['x1'], wordMediaKeys: ['keopi', 'annyeong'] }, ['keopi', 'annyeong']],
  ['words instead of learning items', { learningItemIds: ['annyeong'], wordMediaKeys: [' '] }, ['annyeong']],
  ['nothing known: the episode’s own words', { learningItemIds: ['gone'] }, ['keopi', 'annyeong']],
  ['given words that are gone', { learningItemIds: ['x1'], wordMediaKeys: ['gone'] }, null],
  ['nothing', { learningItemIds: [] }, null],
])('the flash cards of an episode from %s', async (_, asked, keys) => {
  const lesson = await app.buildDramaFlashCardLesson({ episodeId: 'd1e1', title: 'One', ...asked })
  expect(lesson?.data.reviewWordMediaKeys ?? null).toEqual(keys)
  if (!keys) return
  expect(lesson).toMatchObject({
    id: 'd1e1',
    lesson_type: 'drama_flash_card',
    data: { simulationId: 'd1e1' },
  })
  expect(lesson?.data).not.toHaveProperty('thumbnailUrl')
  expect(lesson?.data.cards).toMatchObject([{ screenType: 'Hangul_typing', filePath: keys.at(-1) }])
})

test('the first picture that is given stands behind the cards', async () => {
  expect(app.resolveDramaFlashCardThumbnailUrl('', null, '  ', ' rain/a b.jpg ', 'other.jpg')).toBe(
    `${backend.url}/storage/v1/object/public/video-simulations/rain/a%20b.jpg`,
  )
  expect(await app.getDramaEpisodeFlashCardThumbnailUrl('d1e1')).toBeNull()
})

test('a recording that could not be looked up is looked up again', async () => {
  const network = breakNetwork()
  expect(await app.resolveVoiceKeyToWordMedia('p_ne_joayo')).toBeNull()
  network.mockRestore()
  const found = await app.resolveVoiceKeyToWordMedia('p_ne_joayo')
  expect(found).toMatchObject({ storageKey: 'ne_joayo', mediaType: 'sentence' })
  expect(await app.resolveVoiceKeyToWordMedia('gone')).toBeNull()

  breakNetwork()
  expect(await app.resolveVoiceKeyToWordMedia('p_ne_joayo')).toEqual(found)
  expect(await app.getAudioUrl('gone')).toBe(
    `${backend.url}/storage/v1/object/public/audio-files/lessons/voice/gone.mp3`,
  )
})

test('finished days are kept for each learner, once, and only those of the vocabulary course', () => {
  const days = app.LibraryVocaProgressService
  const store = app.MMKVStorageService.getMMKVStorage()
  store.set('library-voca-completed-lessons-v1:mina', JSON.stringify([' voca_3 ', 4, 'voca_3', '']))
  for (const id of ['library-voca-1', ' library-voca-1', 'lesson-5', 'voca_', 'voca_1a']) {
    days.markLessonCompleted('mina', id)
  }
  expect(days.getCompletedLessonIds('mina')).toEqual(['voca_3', 'library-voca-1'])
  expect(days.getCompletedLessonIds('jun')).toEqual([])
  store.set('library-voca-completed-lessons-v1:jun', '{not json')
  expect(days.getCompletedLessonIds('jun')).toEqual([])
})

test('a start shows the words that arrived last before it has asked for them', async () => {
  const { recordEnding } = require('@/learner/endings') as typeof import('@/learner/endings')
  const { outbox } = require('@/core/outbox') as typeof import('@/core/outbox')
  const { SupabaseService } = require('@/core/supabaseService') as typeof import('@/core/supabaseService')
  const { data } = await SupabaseService.getClient().auth.signInAnonymously()
  const userId = data.user!.id
  const { ReviewStatsService } = app
  await ReviewStatsService.getTotalLearningStats(userId)
  const word = { key: 'keopi', isWord: true }
  recordEnding(userId, { words: [word] })
  await outbox.flush(userId, 10_000)
  for (const _ of [1, 2]) ReviewStatsService.remember(userId, [word.key])
  expect(ReviewStatsService.recall(userId)).toEqual(await ReviewStatsService.getTotalLearningStats(userId))
  expect(ReviewStatsService.recall(userId)).toMatchObject({ total_words: 1, total_phrases: 0 })
})
