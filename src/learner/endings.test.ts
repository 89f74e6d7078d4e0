/** @jest-environment node */
import { startTestBackend, type TestBackend } from '@/core/testBackend'
import { device } from '@/platform/device'

const DAY = 86_400_000
let backend: TestBackend
let SupabaseService: typeof import('@/core/supabaseService').SupabaseService
let outbox: typeof import('@/core/outbox').outbox
let endings: typeof import('./endings')
let service: import('./streakService').StreakService
let userId: string

beforeAll(async () => {
  backend = await startTestBackend()
  SupabaseService = require('@/core/supabaseService').SupabaseService
  outbox = require('@/core/outbox').outbox
  endings = require('./endings')
  service = require('./streakService').StreakService.getInstance()
})
beforeEach(async () => {
  jest.spyOn(device, 'timeZone').mockReturnValue('UTC')
  const { data, error } = await SupabaseService.getClient().auth.signInAnonymously()
  if (error) throw error
  userId = data.user?.id ?? ''
})
afterAll(async () => {
  await SupabaseService.getClient().auth.stopAutoRefresh()
  await backend.stop()
})

const readStreak = () => service.getUserStreakData(userId, { force: true })
const land = () => outbox.flush(userId, 10_000)
const finishedAt = (at: number, ending: import('./endings').Ending = {}) =>
  outbox.add({ kind: 'ending', userId, record: 'endings', payload: ending, at: new Date(at).toISOString() })

test('days in a row make a streak; several things of a day are counted, not lost', async () => {
  expect(await readStreak()).toEqual({
    currentStreak: 0,
    longestStreak: 0,
    lastActivityDate: null,
    todayHasActivity: false,
    weeklyActivity: {},
  })
  const now = Date.now()
  for (const age of [2 * DAY, DAY]) finishedAt(now - age)
  await land()
  expect(await readStreak()).toMatchObject({ currentStreak: 2, todayHasActivity: false })

  endings.recordEnding(userId)
  endings.recordEnding(userId)
  void service.recordPronunciationActivity(userId)
  await land()
  const today = new Date(now).toISOString().slice(0, 10)
  const streak = await readStreak()
  expect(streak).toMatchObject({
    currentStreak: 3,
    longestStreak: 3,
    todayHasActivity: true,
    lastActivityDate: today,
  })
  expect(streak.weeklyActivity[today]).toMatchObject({ lesson_count: 2, pronunciation_count: 1 })
})

test('a device whose clock is days off changes no day', async () => {
  const realNow = Date.now
  for (const [days, streak] of [
    [-2, 1],
    [3, 1],
  ] as const) {
    jest.spyOn(Date, 'now').mockImplementation(() => realNow() + days * DAY)
    endings.recordEnding(userId)
    await land()
    expect(await readStreak()).toMatchObject({ currentStreak: streak, todayHasActivity: true })
    jest.mocked(Date.now).mockRestore()
  }
  const { data } = await SupabaseService.getClient().from('user_daily_activities').select('activity_date')
  expect(data).toEqual([{ activity_date: new Date().toISOString().slice(0, 10) }])
})

test('the day is that of the place where something was finished, also when it is sent from another one', async () => {
  const fifteenHalf = new Date(Date.now() - 5 * DAY).setUTCHours(15, 30, 0, 0)
  const [day, nextDay] = [0, DAY].map((later) => new Date(fifteenHalf + later).toISOString().slice(0, 10))
  jest.spyOn(device, 'timeZone').mockReturnValue('Asia/Seoul')
  finishedAt(fifteenHalf)
  jest.spyOn(device, 'timeZone').mockReturnValue('America/Los_Angeles')
  await land()
  expect(await readStreak()).toMatchObject({ lastActivityDate: nextDay })
  expect(await SupabaseService.getUserProfile()).toMatchObject({ timezone: 'Asia/Seoul' })

  finishedAt(fifteenHalf)
  await land()
  expect(Object.keys((await readStreak()).weeklyActivity)).toEqual([day, nextDay])
})

test('what was taught comes up for review a day later, each word once', async () => {
  const words = [
    { key: 'keopi', isWord: true },
    { key: 'no-media', isWord: true },
  ]
  finishedAt(Date.now() - 3 * DAY, { words })
  await land()
  endings.recordEnding(userId, { words: [...words, { key: 'ne_joayo', isWord: false }] })
  await land()
  expect(endings.getLatelyTaught(userId)).toEqual([
    { key: 'keopi', isWord: true, isNew: false },
    { key: 'ne_joayo', isWord: false, isNew: true },
  ])
  const { data } = await SupabaseService.getClient().from('user_reviews').select('*').order('created_at')
  expect(data).toMatchObject([{ word_media_key: 'keopi', srs_stage: 0 }, { word_media_key: 'ne_joayo' }])
  const [review] = data!
  expect(Date.parse(review!.next_review_at) - Date.parse(review!.created_at)).toBe(DAY)
  expect(Math.round((Date.now() - Date.parse(review!.created_at)) / DAY)).toBe(3)
})

test('what the backend refuses counts on no screen for long', async () => {
  const { getStreak, listenToStreak } =
    require('./services/sharedStreaks') as typeof import('./services/sharedStreaks')
  await readStreak()
  const shown: unknown[] = []
  const stop = listenToStreak(userId, () => shown.push(getStreak(userId)?.currentStreak))
  endings.recordEnding(userId, { activityType: 'unheard of' as 'lesson' })
  await land()
  stop()
  expect([shown[0], shown.at(-1)]).toEqual([1, 0])
})

test('an answer that was on its way while something was finished does not take it back', async () => {
  const send = globalThis.fetch
  const old = jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    const answer = await send(...request)
    old.mockRestore()
    endings.recordEnding(userId)
    await land()
    return answer
  })
  expect(await readStreak()).toMatchObject({ currentStreak: 1, todayHasActivity: true })
})

test('an account that is gone is noticed by the first step, which takes all others along', async () => {
  const { authEventEmitter } = require('@/core/authEvents') as typeof import('@/core/authEvents')
  await SupabaseService.getClient().functions.invoke('delete-user-account', {
    body: { confirmation: 'DELETE' },
  })
  const signedOut = new Promise((resolve) => authEventEmitter.on('forceLogout', () => resolve(true)))
  outbox.add({ kind: 'unknown', userId, record: 'r', payload: null })
  endings.recordEnding(userId)
  expect(await signedOut).toBe(true)
  expect(outbox.waiting(userId)).toEqual([])
})
