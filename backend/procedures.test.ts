/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import { createClient } from './createClient'
import { serviceKeyOf } from './settings'
import { newLearner, startTestServer, type TestServer } from './testServer'

let server: TestServer
let client: SupabaseClient
let userId: string

beforeAll(async () => {
  server = await startTestServer()
})
afterAll(() => server?.stop())

beforeEach(async () => {
  ;({ client, userId } = await newLearner(server.url))
})

const call = async (name: string, sent: object = {}, ageMs = 0) => {
  const { data, error } = await client.rpc(name, sent).setHeader('x-step-age-ms', String(ageMs))
  if (error) throw error
  return data
}
const dayIn = (zone: string, days = 0) =>
  new Date(Date.now() + days * 86_400_000).toLocaleDateString('en-CA', { timeZone: zone })

test.each([
  ['nothing yet', [], [0, 0, false]],
  ['today', [0], [1, 1, true]],
  ['yesterday still counts', [-1, -2], [2, 2, false]],
  ['a gap ends the run', [0, -2, -3, -4], [1, 3, true]],
  ['the day before yesterday is too long ago', [-2, -3], [0, 2, false]],
])('streak: %s', async (_, days, [current, longest, today]) => {
  const zone = 'Asia/Seoul'
  await client.from('user_profiles').update({ timezone: zone }).eq('id', userId)
  for (const day of days as number[]) {
    const sent = { user_id: userId, activity_date: dayIn(zone, day), lesson_count: 1, pronunciation_count: 0 }
    expect((await client.from('user_daily_activities').insert(sent).select().single()).error).toBeNull()
  }
  const [row] = await call('get_user_streak_data', { p_user_id: userId })
  expect(row).toMatchObject({ current_streak: current, longest_streak: longest, today_has_activity: today })
  expect(Object.keys(row.weekly_activity)).toHaveLength((days as number[]).length)
  const { data } = await client.from('user_profiles').select('streak').single()
  expect(data!.streak).toMatchObject({ current, longest })
})

test('the calendar lists active days only, and a second activity adds to its day', async () => {
  for (const type of ['lesson', 'lesson', 'pronunciation']) {
    await call('increment_daily_activity', {
      p_user_id: userId,
      p_activity_date: '2026-02-28',
      p_activity_type: type,
    })
  }
  const month = (p_month: number) =>
    call('get_monthly_activity_calendar', { p_user_id: userId, p_year: 2026, p_month })
  expect(await month(2)).toEqual([
    { activity_date: '2026-02-28', lesson_count: 2, pronunciation_count: 1, has_activity: true },
  ])
  expect(await month(3)).toEqual([])
})

test('a lesson finished by a clock that is ahead counts today', async () => {
  const finish = (p_activity_date: string) =>
    call('increment_daily_activity', { p_user_id: userId, p_activity_date, p_activity_type: 'lesson' })
  const days = async () =>
    (await client.from('user_daily_activities').select('activity_date').order('activity_date')).data
  await client.from('user_profiles').update({ timezone: 'Pacific/Honolulu' }).eq('id', userId)
  await finish(dayIn('Pacific/Honolulu', 400))
  expect((await days())![0]).toEqual({ activity_date: dayIn('Pacific/Honolulu') })
})

test('a reviewed word comes back after growing pauses, also when two devices reviewed it', async () => {
  const service = createClient(server.url, serviceKeyOf(server.dataDir))
  const due = { user_id: userId, word_media_key: 'keopi', next_review_at: new Date(0).toISOString() }
  await client.from('user_reviews').insert(due)
  const pauses: number[] = []
  for (let stage = 1; stage <= 6; stage++) {
    await service.from('user_reviews').update({ next_review_at: due.next_review_at }).eq('user_id', userId)
    for (let device = 0; device < 2; device++) {
      await call('advance_user_reviews_stage_by_word_media', { p_word_media_keys: ['keopi', 'unknown'] })
    }
    const { data } = await client
      .from('user_reviews')
      .select('srs_stage,next_review_at,last_reviewed_at')
      .single()
    expect(data!.srs_stage).toBe(stage)
    pauses.push((Date.parse(data!.next_review_at) - Date.parse(data!.last_reviewed_at)) / 86_400_000)
  }
  expect(pauses).toEqual([3, 7, 14, 30, 60, 60])
  expect(await call('get_total_learning_stats', { p_user_id: userId })).toEqual([
    { total_words: 1, total_phrases: 0, word_media_keys: ['keopi'] },
  ])
})

test('letters are counted in the order sent, once each, up to ten', async () => {
  const practise = (letters: string[]) =>
    call('increment_user_alphabet_progress', { p_characters: letters, p_source: 'tracing' })
  for (let i = 0; i < 9; i++) await practise(['ㄱ'])
  const step = (character: string, before_count: number, after_count: number) => ({
    character,
    before_count,
    after_count,
    increment: after_count - before_count,
    mastered_before: before_count === 10,
    mastered_after: after_count === 10,
  })
  expect(await practise(['ㅏ', 'ㄱ'])).toEqual([step('ㅏ', 0, 1), step('ㄱ', 9, 10)])
  expect(await practise(['ㄱ'])).toEqual([step('ㄱ', 10, 10)])
  await expect(practise(['가'])).rejects.toMatchObject({ code: '22023' })
  await expect(practise([])).rejects.toMatchObject({ code: '22023' })
})

test('an episode keeps its ending and opens the next one', async () => {
  type Episode = { episodeId: string; isPlayable: boolean; isCompleted: boolean }
  const episodes = async () =>
    (await call('list_available_drama_catalog'))[0].episodes.map((e: Episode) => [
      e.episodeId,
      e.isPlayable,
      e.isCompleted,
    ])
  expect(await episodes()).toEqual([
    ['d1e1', true, false],
    ['d1e2', false, false],
  ])
  const finish = (p_episode_id: string, more = {}) =>
    call('mark_drama_episode_completed', { p_episode_id, ...more })
  await finish('d1e1')
  await finish('d1e1', { p_terminal_route_status: 'next_episode_id', p_next_episode_id: 'd1e2' })
  expect(await finish('d1e1', { p_terminal_route_status: null, p_next_episode_id: null })).toEqual({
    episodeCompleted: true,
    dramaCompleted: false,
    dramaId: 'd1',
    episodeId: 'd1e1',
  })
  expect((await client.from('user_drama_episode_progress').select().single()).data).toMatchObject({
    terminal_route_status: 'next_episode_id',
    next_episode_id: 'd1e2',
  })
  expect(await episodes()).toEqual([
    ['d1e1', true, true],
    ['d1e2', true, false],
  ])
  expect(await finish('d1e2', { p_terminal_route_status: 'complete' })).toMatchObject({
    dramaCompleted: true,
  })
  await expect(finish('nothing')).rejects.toMatchObject({ code: 'P0001', message: 'Drama episode not found' })
})

test('a finished episode stays open when a new one is put before it', async () => {
  await call('mark_drama_episode_completed', { p_episode_id: 'd1e2' })
  const [{ episodes }] = await call('list_available_drama_catalog')
  expect(episodes).toMatchObject([{ isCompleted: false }, { isCompleted: true, accessStatus: 'playable' }])
})

test('a device whose clock is days ahead neither puts a new word off nor reviews one for ever', async () => {
  const aheadByDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString()
  const learned = {
    user_id: userId,
    word_media_key: 'keopi',
    created_at: aheadByDays(9),
    next_review_at: aheadByDays(10),
  }
  const { data } = await client.from('user_reviews').insert(learned).select().single()
  expect(Date.parse(data!.next_review_at)).toBeLessThanOrEqual(Date.parse(aheadByDays(1)))
  expect(Date.parse(data!.created_at)).toBeLessThanOrEqual(Date.now())
  await call('advance_user_reviews_stage_by_word_media', { p_word_media_keys: ['keopi'] })
  const due = { p_user_id: userId, p_now: aheadByDays(9), p_limit: 10 }
  expect(await call('get_due_reviews', due)).toEqual({ due_count: 0, reviews: [] })
  // A reminder asks how many there will be when it comes.
  expect(await call('get_due_reviews', { ...due, p_limit: 0 })).toEqual({ due_count: 1, reviews: [] })
})

test('review words of an episode and of single items, without the rejected ones', async () => {
  const keys = (list: { word_media_key: string }[]) => list.map((row) => row.word_media_key)
  expect(keys(await call('get_drama_episode_review_word_media_keys', { p_episode_id: 'd1e1' }))).toEqual([
    'keopi',
    'annyeong',
  ])
  expect(
    keys(await call('get_drama_review_word_media_keys', { p_learning_item_ids: ['x2', 'x3', 'x1'] })),
  ).toEqual(['annyeong', 'keopi'])
})

test('one call a day, with the next script tomorrow', async () => {
  const session = { p_session_id: 'call1', p_timezone: 'Asia/Seoul' }
  expect(await call('get_call_practice_state', session)).toMatchObject([
    {
      can_start_today: true,
      completed_today: false,
      next_script_id: 'script-1',
      character_completed_calls: 0,
    },
  ])
  const done = {
    ...session,
    p_call_script_id: 'script-1',
    p_completed_sentence_count: 3,
    p_duration_seconds: 60,
  }
  for (let i = 0; i < 2; i++) {
    expect(await call('complete_call_practice_session', done)).toMatchObject([
      {
        can_start_today: false,
        completed_today: true,
        next_script_id: 'script-2',
        character_completed_calls: 1,
      },
    ])
  }
  const p_scheduled_at = new Date(Date.now() + 60_000).toISOString()
  const booked = await call('schedule_episode_chat_call', { ...session, p_scheduled_at })
  expect(booked).toMatchObject({ status: 'scheduled', character_id: 'c1', timezone: 'Asia/Seoul' })
  expect(await call('cancel_episode_chat_call', { p_call_id: booked.id })).toMatchObject({
    status: 'canceled',
  })
  await expect(call('mark_episode_chat_call_answered', { p_call_id: 'x' })).rejects.toMatchObject({
    message: 'Call not found',
  })
})

const finishedCall = (p_call_script_id: string) => ({
  p_session_id: 'call1',
  p_timezone: 'Asia/Seoul',
  p_call_script_id,
  p_completed_sentence_count: 3,
  p_duration_seconds: 60,
})

test('a call counts for its own day, once; after the last script comes the one done longest ago', async () => {
  const complete = async (script: string, daysAgo: number) =>
    (await call('complete_call_practice_session', finishedCall(script), daysAgo * 86_400_000))[0]
  await complete('script-2', 3)
  expect(await complete('script-1', 3)).toMatchObject({ character_completed_calls: 1 })
  expect(await complete('script-1', 2)).toMatchObject({
    can_start_today: true,
    all_scripts_completed: true,
    next_script_id: 'script-2',
    last_completed_local_date: dayIn('Asia/Seoul', -2),
  })
  expect(await complete('script-2', -5)).toMatchObject({ completed_today: true, next_script_id: 'script-1' })
})

test('a booked call that is taken counts on top of the day’s own, once', async () => {
  const today = async (script: string) =>
    (await call('complete_call_practice_session', finishedCall(script)))[0].character_completed_calls
  const before = await today('script-1')
  expect(await today('script-2')).toBe(before)
  const p_scheduled_at = new Date(Date.now() + 60_000).toISOString()
  const booking = { p_session_id: 'call1', p_timezone: 'Asia/Seoul', p_scheduled_at }
  const { id } = await call('schedule_episode_chat_call', booking)
  expect(await today('script-2')).toBe(before)
  await call('mark_episode_chat_call_answered', { p_call_id: id })
  expect(await today('script-2')).toBe(before + 1)
  expect(await today('script-1')).toBe(before + 1)
})

test.each([{ p_call_script_id: 'unknown' }, { p_duration_seconds: -1 }, { p_completed_sentence_count: -1 }])(
  'a call with %j is refused',
  async (fault) => {
    await expect(
      call('complete_call_practice_session', { ...finishedCall('script-1'), ...fault }),
    ).rejects.toMatchObject({ code: '22023' })
  },
)

test('a booking that arrives twice is one call, until that call is over', async () => {
  const p_scheduled_at = new Date(Date.now() + 3_600_000).toISOString()
  const book = async (more = {}) =>
    (
      await call('schedule_episode_chat_call', {
        p_session_id: 'call1',
        p_timezone: 'UTC',
        p_scheduled_at,
        ...more,
      })
    ).id
  const [first, again, later] = await Promise.all([
    book(),
    book(),
    book({ p_scheduled_at: new Date(Date.now() + 7_200_000).toISOString() }),
  ])
  expect(again).toBe(first)
  expect(later).not.toBe(first)
  await call('cancel_episode_chat_call', { p_call_id: first })
  expect(await book()).not.toBe(first)
})

test('an answered call cannot be cancelled', async () => {
  const booking = { p_session_id: 'call1', p_timezone: 'UTC', p_scheduled_at: new Date().toISOString() }
  const p_call_id = (await call('schedule_episode_chat_call', booking)).id
  await call('mark_episode_chat_call_answered', { p_call_id })
  await expect(call('cancel_episode_chat_call', { p_call_id })).rejects.toMatchObject({
    message: 'Call already answered',
  })
})

test('a referral counts once and never for oneself', async () => {
  const [{ referral_code: own }] = await call('get_or_create_referral_code', { p_user_id: userId })
  expect(own).toMatch(/^[A-Z0-9]{8}$/)
  const redeem = async (p_referral_code: string) =>
    (await call('process_referral_signup', { p_invitee_id: userId, p_referral_code }))[0]
  expect(await redeem(own)).toMatchObject({ success: false })
  expect(await redeem('NOBODY00')).toMatchObject({ success: false })
  const { client: friend, userId: inviter_id } = await newLearner(server.url)
  const { data } = await friend.rpc('get_or_create_referral_code', { p_user_id: inviter_id })
  const code = data[0].referral_code.toLowerCase()
  expect(await redeem(code)).toEqual({ success: true, inviter_id, error_message: null })
  expect(await redeem(code)).toMatchObject({ success: false })
})

test('a missing profile is made from the metadata, once', async () => {
  const service = createClient(server.url, serviceKeyOf(server.dataDir))
  await service.from('user_profiles').delete().eq('id', userId)
  await expect(call('mark_anonymous_onboarding_started')).rejects.toMatchObject({
    message: expect.stringContaining('User profile not found'),
  })
  const create = () =>
    call('create_user_profile', {
      user_id: userId,
      user_metadata: { native_language: 'fr', timezone: 'Mars/Olympus', full_name: 'Mina' },
    })
  expect(await create()).toMatchObject({
    id: userId,
    native_language: 'fr',
    timezone: 'UTC',
    display_name: 'Mina',
  })
  await expect(create()).rejects.toMatchObject({ code: '23505' })
  await call('mark_anonymous_onboarding_started')
  await call('mark_anonymous_first_simulation_completed')
  await call('complete_user_onboarding', { user_id_param: userId })
  const { data } = await client.from('user_profiles').select().single()
  for (const column of [
    'first_simulation_started_at',
    'first_simulation_completed_at',
    'onboarding_completed_at',
  ]) {
    expect(data![column]).toBeTruthy()
  }
})

test.each([
  ['no streak: today and what follows', { p_current_streak: 0 }, [0]],
  ['a short streak from its first day', { p_current_streak: 3, p_last_activity_date: -1 }, [-3, -2, -1, 0]],
  [
    'a long streak to its last day',
    { p_current_streak: 9, p_last_activity_date: 0 },
    [-5, -4, -3, -2, -1, 0],
  ],
  ['an unknown streak: the last week', {}, [-6, -5, -4, -3, -2, -1, 0]],
])('learned words of the week with %s', async (_, sent: Record<string, number>, days) => {
  const service = createClient(server.url, serviceKeyOf(server.dataDir))
  const words = Array.from({ length: 9 }, (_, ago) => ({
    user_id: userId,
    word_media_key: `${userId}-${ago}`,
    next_review_at: new Date(),
    created_at: new Date(Date.now() - ago * 86_400_000),
  }))
  const media = words.map((row) => ({
    storage_key: row.word_media_key,
    word_kor: '말',
    roman: 'mal',
    meaning_en: 'word',
    media_type: 'word',
  }))
  await service.from('word_media').insert(media)
  await client.from('user_reviews').insert(words)
  const last = sent.p_last_activity_date
  const [row] = await call('get_weekly_learning_stats', {
    p_user_id: userId,
    ...sent,
    ...(last === undefined ? {} : { p_last_activity_date: dayIn('UTC', last) }),
  })
  expect(row.total_words).toBe(9)
  expect(Object.keys(row.daily_stats).sort()).toEqual(days.map((day) => dayIn('UTC', day)))
})
