/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import { newLearner, startTestServer, type TestServer } from './testServer'

/** Every form in which the app asks for rows, with the real client. */

let server: TestServer
let learner: SupabaseClient
let userId: string

beforeAll(async () => {
  server = await startTestServer()
  ;({ client: learner, userId } = await newLearner(server.url))
})
afterAll(() => server?.stop())

const card = (content_id: string, more = {}) => ({
  user_id: userId,
  content_type: 'card',
  content_id,
  status: 'in_progress',
  ...more,
})

type Call = (
  client: SupabaseClient,
) => PromiseLike<{ data: unknown; error: unknown; status: number; count?: unknown }>

test.each<[string, Call, unknown]>([
  [
    'a list in order',
    (c) => c.from('characters').select('key').order('display_order'),
    [{ key: 'do_min' }, { key: 'min_ji' }, { key: 'taeo' }],
  ],
  ['an empty list', (c) => c.from('lessons').select('id').eq('id', 'none'), []],
  [
    'one row',
    (c) => c.from('characters').select('id,key').eq('key', 'min_ji').single(),
    { id: 'c2', key: 'min_ji' },
  ],
  [
    'at most one row, found none',
    (c) => c.from('characters').select().eq('key', 'nobody').maybeSingle(),
    null,
  ],
  ['a page', (c) => c.from('characters').select('id').order('display_order').range(1, 1), [{ id: 'c2' }]],
  [
    'the newest first',
    (c) => c.from('video_subtitles').select('id').order('created_at', { ascending: false }).limit(1),
    [{ id: 'clip2' }],
  ],
  [
    'a parent by its table',
    (c) => c.from('courses').select('id,course_categories(id,name)').order('id'),
    [
      { id: 'e1', course_categories: { id: 'cat1', name: 'Korean Life' } },
      { id: 's1', course_categories: null },
    ],
  ],
  [
    'a parent by its column',
    (c) =>
      c
        .from('course_item_vocabulary')
        .select('role,word_media:word_media_key(roman)')
        .eq('word_media_key', 'keopi'),
    [{ role: 'target', word_media: { roman: 'keopi' } }],
  ],
  [
    'a parent with a hint',
    (c) =>
      c
        .from('course_item_vocabulary')
        .select('word_media!word_media_key(media_type)')
        .eq('word_media_key', 'keopi'),
    [{ word_media: { media_type: 'word' } }],
  ],
  [
    'children in their order, each with a parent',
    (c) =>
      c
        .from('lessons')
        .select('id,lesson_videos(id,exposure_end_time,video_subtitles!video_id(video_id))')
        .order('display_order', { referencedTable: 'lesson_videos' }),
    [
      {
        id: 'lesson1',
        lesson_videos: [
          { id: 'lv1', exposure_end_time: 1.5, video_subtitles: { video_id: 'yt1' } },
          { id: 'lv2', exposure_end_time: 1, video_subtitles: { video_id: 'yt2' } },
        ],
      },
    ],
  ],
  [
    'is null, not null, differs',
    (c) =>
      c
        .from('characters')
        .select('id')
        .is('unlock_streak_days', null)
        .not('unlock_policy', 'is', null)
        .neq('id', 'c1'),
    [{ id: 'c2' }],
  ],
  [
    'in a list with difficult values',
    (c) => c.from('word_media').select('storage_key').in('meaning_en', ['Yes, gladly', 'a "b" (c)', 'x\\y']),
    [{ storage_key: 'ne_joayo' }],
  ],
  ['in no list at all', (c) => c.from('word_media').select('storage_key').in('storage_key', []), []],
  [
    'not in a list',
    (c) =>
      c.from('word_media').select('storage_key').eq('media_type', 'word').not('storage_key', 'in', '(keopi)'),
    [{ storage_key: 'annyeong' }],
  ],
  [
    'two alternatives that must both hold',
    (c) =>
      c
        .from('courses')
        .select('id')
        .or('surface_type.eq.course,and(surface_type.is.null,course_type.eq.course)')
        .or('character_id.is.null,character_id.in.(c1,c2)'),
    [{ id: 'e1' }],
  ],
  [
    'pairs with quoted values',
    (c) =>
      c
        .from('word_media')
        .select('storage_key')
        .or(
          'and(media_type.eq.word,roman.eq."keopi"),and(media_type.eq.sentence,meaning_en.eq."Yes, gladly")',
        )
        .order('storage_key'),
    [{ storage_key: 'keopi' }, { storage_key: 'ne_joayo' }],
  ],
  [
    'text inside a document',
    (c) => c.from('video_subtitles').select('id').eq('practice_scenarios->>category_id', 'kdrama'),
    [{ id: 'clip1' }],
  ],
])('reads %s', async (_, call, expected) => {
  const { data, error, status } = await call(learner)
  expect({ data, error, status }).toEqual({ data: expected, error: null, status: 200 })
})

test('counts without rows', async () => {
  const all = await learner.from('video_subtitles').select('*', { count: 'exact', head: true })
  const none = await learner.from('video_subtitles').select('*', { count: 'exact', head: true }).eq('id', 'x')
  expect([all.count, all.data, none.count]).toEqual([2, null, 0])
})

test.each<[string, Call, { code: string; status: number; message?: RegExp }]>([
  [
    'no row where one is needed',
    (c) => c.from('characters').select().eq('id', 'x').single(),
    {
      code: 'PGRST116',
      status: 406,
      message: /JSON object requested, multiple \(or no\)/,
    },
  ],
  [
    'two rows where at most one may be',
    (c) => c.from('characters').select().maybeSingle(),
    { code: 'PGRST116', status: 406 },
  ],
  ['an unknown column', (c) => c.from('characters').select('secret'), { code: '42703', status: 400 }],
  ['an unknown table', (c) => c.from('secrets').select(), { code: 'PGRST205', status: 404 }],
  ['an unknown procedure', (c) => c.rpc('do_anything'), { code: 'PGRST202', status: 404 }],
  [
    'arguments that do not fit',
    (c) => c.rpc('get_user_streak_data', { user: 1 }),
    { code: 'PGRST202', status: 404 },
  ],
  [
    'a value of the wrong type',
    (c) => c.from('user_reviews').select().eq('id', 'x'),
    { code: '22P02', status: 400 },
  ],
  [
    'a conflict target without a key',
    (c) => c.from('user_content_progress').upsert(card('x'), { onConflict: 'user_id,status' }),
    { code: '42P10', status: 400 },
  ],
  [
    'a value that is not allowed',
    (c) => c.from('user_content_progress').insert(card('x', { status: 'done' })),
    {
      code: '23514',
      status: 400,
    },
  ],
  [
    'a missing value',
    (c) => c.from('user_content_progress').insert({ user_id: userId, content_type: 'card' }),
    {
      code: '23502',
      status: 400,
    },
  ],
  [
    'a row of somebody else',
    (c) =>
      c.from('user_content_progress').insert(card('x', { user_id: '11111111-1111-4111-8111-111111111111' })),
    {
      code: '42501',
      status: 403,
    },
  ],
  [
    'a change of content',
    (c) => c.from('characters').update({ key: 'x' }).eq('id', 'c1'),
    { code: '42501', status: 403 },
  ],
])('refuses %s', async (_, call, { code, status, message = /./ }) => {
  const answer = await call(learner)
  expect(answer).toMatchObject({
    data: null,
    status,
    error: { code, message: expect.stringMatching(message) },
  })
})

test('inserts, answers duplicates, and changes only what is sent', async () => {
  const table = () => learner.from('user_content_progress')
  expect(await table().insert(card('a', { metadata: { problemIndex: 1 } }))).toMatchObject({
    status: 201,
    data: null,
  })
  expect(await table().insert(card('a'))).toMatchObject({
    status: 409,
    error: { code: '23505', message: expect.stringContaining('duplicate key') },
  })
  // All or nothing: the second row exists already.
  expect((await table().insert([card('b'), card('a')])).error?.code).toBe('23505')
  expect((await table().select().eq('content_id', 'b')).data).toEqual([])

  const upserted = await table()
    .upsert(card('a', { status: 'completed' }), { onConflict: 'user_id,content_type,content_id' })
    .select()
    .single()
  expect(upserted.data).toMatchObject({ status: 'completed', metadata: { problemIndex: 1 } })

  const older = await table()
    .update({ status: 'in_progress', metadata: { problemIndex: 2 } })
    .eq('content_id', 'a')
    .select()
  expect(older.data).toMatchObject([{ status: 'completed', metadata: { problemIndex: 2 } }])

  expect(await table().update({ metadata: {} }).eq('content_id', 'none')).toMatchObject({
    status: 204,
    error: null,
  })
  expect(
    (await table().update({ metadata: {} }).eq('content_id', 'none').select().single()).error?.code,
  ).toBe('PGRST116')
  expect(await table().delete().eq('content_id', 'a')).toMatchObject({ status: 204, error: null })
  expect((await table().select()).data).toEqual([])
})

test('an update that must return one row changes nothing when it would change two', async () => {
  const table = () => learner.from('user_content_progress')
  await table().insert([card('one'), card('two')])
  const { error } = await table().update({ status: 'completed' }).eq('content_type', 'card').select().single()
  expect(error?.code).toBe('PGRST116')
  expect((await table().select('status')).data).toEqual([
    { status: 'in_progress' },
    { status: 'in_progress' },
  ])
})

const manyKeys = Array.from({ length: 300 }, (_, index) => `a-rather-long-key-of-a-word-${index}`)

test.each<[string, Call, number]>([
  ['an address of more than 8 kB', (c) => c.from('word_media').select().in('storage_key', manyKeys), 414],
  ['a delete without a filter', (c) => c.from('user_reviews').delete(), 400],
  ['an update without a filter', (c) => c.from('user_profiles').update({ display_name: 'x' }), 400],
  ['a limit on a delete', (c) => c.from('user_reviews').delete().eq('user_id', userId).limit(1), 400],
  [
    'a filter on a procedure',
    (c) => c.rpc('get_total_learning_stats', { p_user_id: userId }).eq('total_words', 9),
    400,
  ],
  [
    'an order of what is not embedded',
    (c) => c.from('courses').select().order('id', { referencedTable: 'scenes' }),
    400,
  ],
])('refuses %s', async (_name, call, status) => {
  expect((await call(learner)).status).toBe(status)
})

test('a one-to-one embed is an object', async () => {
  const { data } = await learner.from('courses').select('episode_conversations(id)').eq('id', 'e1')
  expect(data).toEqual([{ episode_conversations: { id: 'ec1' } }])
})

test('a row change arrives at its learner and at nobody else', async () => {
  const { client: stranger } = await newLearner(server.url)
  const seen: unknown[] = []
  const listen = (client: SupabaseClient, name: string) =>
    new Promise((resolve) => {
      client
        .channel('user_content_progress')
        .on(
          'postgres_changes',
          { event: '*', schema: 'public', table: 'user_content_progress', filter: `user_id=eq.${userId}` },
          (change) => seen.push([name, change.eventType, (change.new as { content_id?: string }).content_id]),
        )
        .subscribe(resolve)
    })
  await Promise.all([listen(learner, 'learner'), listen(stranger, 'stranger')])
  await learner.from('user_content_progress').insert(card('watched'))
  await learner.from('user_content_progress').delete().eq('content_id', 'watched')
  const deadline = Date.now() + 5000
  while (seen.length < 2 && Date.now() < deadline) await new Promise((resolve) => setTimeout(resolve, 20))
  expect(seen).toEqual([
    ['learner', 'INSERT', 'watched'],
    ['learner', 'DELETE', undefined],
  ])
  // The client keeps a timer for ten seconds after its socket has closed; the test runner need not wait for it.
  const setTimer = setTimeout
  const timers = jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((...given: Parameters<typeof setTimeout>) =>
      (setTimer(...given) as unknown as NodeJS.Timeout).unref()) as never)
  await Promise.all([learner.removeAllChannels(), stranger.removeAllChannels()])
  timers.mockRestore()
})
