/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import { clockCookie } from './clock'
import { newLearner, startTestServer, type TestServer } from './testServer'

/** Steps that arrive twice, also on another day. */

const DAY_MS = 86_400_000

let server: TestServer
let client: SupabaseClient
let userId: string

beforeAll(async () => {
  server = await startTestServer({ testMode: true }, { ACCESS_TOKEN_SECONDS: '9999999' })
})
afterAll(() => server?.stop())

beforeEach(async () => {
  ;({ client, userId } = await newLearner(server.url))
  await client
    .from('user_reviews')
    .insert({ user_id: userId, word_media_key: 'keopi', next_review_at: new Date() })
})

const sum = (table: string, column: string) => async () => {
  const { data } = await client.from(table).select(`count:${column}`)
  return (data as unknown as { count: number }[]).reduce((total, row) => total + row.count, 0)
}
const lessons = sum('user_daily_activities', 'lesson_count')
const call = { p_session_id: 'call1', p_timezone: 'UTC' }
const calls = async () =>
  (await client.rpc('get_call_practice_state', call)).data[0].character_completed_calls

test.each<[string, (place: number) => object, () => Promise<number>]>([
  [
    'increment_daily_activity',
    () => ({ p_user_id: userId, p_activity_date: '2026-02-28', p_activity_type: 'lesson' }),
    lessons,
  ],
  ['record_ending', () => ({ p_time_zone: 'UTC' }), lessons],
  [
    'increment_user_alphabet_progress',
    () => ({ p_characters: ['ㄱ'], p_source: 'tracing' }),
    sum('user_alphabet_progress', 'progress_count'),
  ],
  [
    'advance_user_reviews_stage_by_word_media',
    () => ({ p_word_media_keys: ['keopi'] }),
    sum('user_reviews', 'srs_stage'),
  ],
  [
    'complete_call_practice_session',
    (place) => ({
      ...call,
      p_call_script_id: `script-${place === 0 ? 1 : 2}`,
      p_completed_sentence_count: 3,
      p_duration_seconds: 60,
    }),
    calls,
  ],
])('%s counts each step once', async (procedure, sent, count) => {
  const counts: number[] = []
  for (const [place, stepId] of ['first', 'first', 'second'].entries()) {
    const { error } = await client
      .rpc(procedure, sent(place))
      .setHeader('x-step-id', stepId)
      // Each time a reviewed word is due again.
      .setHeader('cookie', `${clockCookie}=${place * 3 * DAY_MS}`)
    expect(error).toBeNull()
    counts.push(await count())
  }
  expect(counts).toEqual([1, 1, 2])
})

test('an ending whose answer was lost tells again which words were new', async () => {
  const tell = async (age: number) => {
    const { data } = await client
      .rpc('record_ending', { p_time_zone: 'UTC', p_taught: ['keopi', 'annyeong'] })
      .setHeader('x-step-id', 'first')
      .setHeader('x-step-age-ms', String(age))
      .setHeader('cookie', `${clockCookie}=${DAY_MS}`)
    return data.words.filter(({ isNew }: { isNew: boolean }) => isNew)
  }
  const isNew = [{ key: 'annyeong', isWord: true, isNew: true }]
  expect([await tell(0), await tell(20)]).toEqual([isNew, isNew])
})

test('a step belongs to the day on which it was taken, however late it arrives', async () => {
  const days: string[] = []
  for (const age of [3 * DAY_MS, -DAY_MS, 0]) {
    const { data } = await client
      .rpc('record_ending', { p_time_zone: 'UTC' })
      .setHeader('x-step-age-ms', String(age))
    days.push(data.day)
  }
  const dayOf = (ago: number) => new Date(Date.now() - ago * DAY_MS).toISOString().slice(0, 10)
  expect(days).toEqual([dayOf(3), dayOf(0), dayOf(0)])
})

test('a review that arrives late changes nothing where another device has done it', async () => {
  const review = async (at: number, age = 0) => {
    const { error } = await client
      .rpc('advance_user_reviews_stage_by_word_media', { p_word_media_keys: ['keopi'] })
      .setHeader('cookie', `${clockCookie}=${at * DAY_MS}`)
      .setHeader('x-step-age-ms', String(age * DAY_MS))
    expect(error).toBeNull()
    return sum('user_reviews', 'srs_stage')()
  }
  // Due again since the fourth day; the other device has reviewed it on the second.
  expect([await review(1), await review(5, 3), await review(5)]).toEqual([1, 1, 2])
})

test('the ids of counted steps are kept for two months only', async () => {
  const steps: [day: number, stepId: string][] = [
    [0, 'first'],
    [59, 'first'],
    [61, 'second'],
    [61, 'first'],
  ]
  const counts: number[] = []
  for (const [day, stepId] of steps) {
    await client
      .rpc('increment_daily_activity', {
        p_user_id: userId,
        p_activity_date: '2026-02-28',
        p_activity_type: 'lesson',
      })
      .setHeader('x-step-id', stepId)
      .setHeader('cookie', `${clockCookie}=${day * DAY_MS}`)
    counts.push(await lessons())
  }
  expect(counts).toEqual([1, 1, 2, 3])
})

test('requests at the same moment each keep their own day', async () => {
  const days = [3, 0, 1, 0, 2]
  const seen = await Promise.all(
    days.map(async (day, place) => {
      const { data } = await client
        .from('user_content_progress')
        .insert({ user_id: userId, content_type: 'card', content_id: `l${place}`, status: 'in_progress' })
        .select('created_at')
        .single()
        .setHeader('cookie', `${clockCookie}=${day * DAY_MS}`)
      return Math.abs(Math.round((Date.parse(data!.created_at) - Date.now()) / DAY_MS))
    }),
  )
  expect(seen).toEqual(days)
})
