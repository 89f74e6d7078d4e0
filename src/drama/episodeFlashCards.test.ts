/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import type { LessonItem } from '@/core/records/lesson'
import { startTestBackend, type TestBackend } from '@/core/testBackend'
import { createClient } from '../../backend/createClient'
import { serviceKeyOf } from '../../backend/settings'
import type { EpisodeFlashCards } from './episodeFlashCards'

type App = typeof import('./episodeFlashCards') &
  typeof import('./services/learningItemWords') &
  typeof import('@/lessons/services/saveLessonPosition') &
  typeof import('@/courses/contentProgressService') &
  typeof import('@/core/outbox')

let backend: TestBackend
let owner: SupabaseClient
let app: App
let userId: string

const EPISODE = { episodeId: 'night', title: 'Night' }
const WORDS = ['버스', '택시', '라면', '휴대폰', '할머니', '우산']
const SENTENCES = ['여기 가요', '물 좀 주세요', '저는 괜찮아요', '배가 고파요']

const change = async (request: PromiseLike<{ error: unknown }>) => {
  const { error } = await request
  if (error) throw error
}
const addToEpisode = (keys: string[], created_at: string) =>
  change(
    owner.from('drama_episode_learning_items').insert(
      keys.map((word_media_key) => ({
        episode_id: EPISODE.episodeId,
        learning_item_id: `item-${word_media_key}`,
        word_media_key,
        created_at,
      })),
    ),
  )

beforeAll(async () => {
  backend = await startTestBackend()
  app = {
    ...require('./episodeFlashCards'),
    ...require('./services/learningItemWords'),
    ...require('@/lessons/services/saveLessonPosition'),
    ...require('@/courses/contentProgressService'),
    ...require('@/core/outbox'),
  }
  const { SupabaseService } = require('@/core/supabaseService')
  const { data } = await SupabaseService.getClient().auth.signInAnonymously()
  SupabaseService.getClient().auth.stopAutoRefresh()
  userId = data.user.id
  owner = createClient(backend.url, serviceKeyOf(backend.dataDir))
  await change(
    owner.from('drama_episodes').insert({
      id: EPISODE.episodeId,
      drama_id: 'd1',
      title: 'Night',
      display_order: 9,
      availability_status: 'published',
    }),
  )
  await change(
    owner.from('word_media').insert(
      [...WORDS, ...SENTENCES].map((word_kor, place) => ({
        storage_key: word_kor,
        word_kor,
        roman: word_kor.replace(/[가-힣]/g, 'a'),
        meaning_en: `Meaning ${place}`,
        media_type: word_kor.includes(' ') ? 'sentence' : 'word',
        has_image: place % 2 === 0,
        has_audio: place !== 1,
      })),
    ),
  )
  await addToEpisode([...WORDS, ...SENTENCES], '2026-01-02')
})
afterAll(() => backend.stop())

/** What a learner sees of the cards; their files may be new. */
const shownIn = ({ lesson }: EpisodeFlashCards) =>
  JSON.parse(JSON.stringify(lesson.data.cards), (key, value) =>
    /^(mediaUpdatedAt|imgSrc|voice|audioUrl)$/.test(key) ? undefined : value,
  ) as LessonItem[]

async function leaveAt(deck: EpisodeFlashCards, problemIndex: number) {
  const params = app.buildFlashCardLessonParams(deck, 'StoryDramaDetail', 'd1')
  const facts = { itemType: 'drama_flash_card', progressItemId: EPISODE.episodeId, isReplay: false }
  const position = { problemIndex, totalProblems: deck.lesson.data.cards.length, missedCards: [1] }
  await app.saveLessonPosition(userId, params as never, facts as never, position)
  await app.outbox.flush(userId, 4000)
}

test('what was met stands for words and sentences, each once', async () => {
  const met = ['item-버스', 'item-물 좀 주세요', '버스', 'x3', 'unknown']
  expect(app.findTaughtWords(await app.loadLearningItemWords(met), met)).toEqual([
    { key: '버스', isWord: true },
    { key: '물 좀 주세요', isWord: false },
  ])
})

test('a deck goes on with its very cards wherever it is opened, also when the episode teaches other words by now', async () => {
  const metItemIds = [...SENTENCES, ...WORDS].slice(0, 9).map((key) => `item-${key}`)
  const played = await app.buildEpisodeFlashCards({ ...EPISODE, metItemIds })
  expect(played).toMatchObject({ startIndex: 0, usesAllWords: false })
  const fresh = await app.buildEpisodeFlashCards(EPISODE)
  expect(shownIn(fresh)).not.toEqual(shownIn(played))
  await leaveAt(played, 4)

  await addToEpisode(['keopi', 'annyeong'], '2026-01-01')
  const items = owner.from('drama_episode_learning_items')
  await change(items.update({ status: 'rejected' }).eq('word_media_key', WORDS[2]))
  await change(owner.from('word_media').update({ has_image: true }).in('storage_key', WORDS))

  const resumed = await app.buildEpisodeFlashCards(EPISODE)
  expect(shownIn(resumed)).toEqual(shownIn(played))
  expect(resumed).toMatchObject({ startIndex: 4, lesson: { progress: { missedCards: [1] } } })
  await leaveAt(resumed, 5)
  expect(await app.buildEpisodeFlashCards({ ...EPISODE, metItemIds })).toMatchObject({ startIndex: 5 })
})

test('a deck of which a word is gone, and one that is finished, begin anew with what the episode teaches', async () => {
  const begun = await app.buildEpisodeFlashCards(EPISODE)
  await change(owner.from('word_media').delete().eq('storage_key', SENTENCES[0]))
  const renewed = await app.buildEpisodeFlashCards(EPISODE)
  expect(renewed).toMatchObject({
    startIndex: 0,
    lesson: { data: { reviewWordMediaKeys: expect.arrayContaining(['keopi']) } },
  })
  expect(renewed.lesson.progress).toBeUndefined()
  expect(begun.lesson.progress).toBeDefined()

  await leaveAt(renewed, 2)
  expect((await app.buildEpisodeFlashCards(EPISODE)).startIndex).toBe(2)
  await app.ContentProgressService.completeContent(userId, {
    contentType: 'drama_flash_card',
    contentId: EPISODE.episodeId,
  })
  const again = await app.buildEpisodeFlashCards(EPISODE)
  expect([again.startIndex, again.lesson.progress]).toEqual([0, undefined])
})
