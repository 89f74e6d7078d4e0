/** @jest-environment node */
import { startTestBackend, type TestBackend } from '@/core/testBackend'
import { device } from '@/platform/device'

const DAY = 86_400_000
let backend: TestBackend
let SupabaseService: typeof import('@/core/supabaseService').SupabaseService
let service: import('./streakService').StreakService
let userId: string

beforeAll(async () => {
  backend = await startTestBackend()
  SupabaseService = require('@/core/supabaseService').SupabaseService
  service = require('./streakService').StreakService.getInstance()
}, 60_000)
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

test('days in a row make a streak; several activities of a day are counted, not lost', async () => {
  expect(await service.getUserStreakData(userId)).toEqual({
    currentStreak: 0,
    longestStreak: 0,
    lastActivityDate: null,
    todayHasActivity: false,
    weeklyActivity: {},
  })
  const now = Date.now()
  await service.recordLessonActivity(userId, new Date(now - 2 * DAY))
  await service.recordLessonActivity(userId, new Date(now - DAY))
  expect(await service.getUserStreakData(userId)).toMatchObject({ currentStreak: 2, todayHasActivity: false })

  await Promise.all([
    service.recordLessonActivity(userId),
    service.recordLessonActivity(userId),
    service.recordPronunciationActivity(userId),
  ])
  const today = service.getTodayInTimezone('UTC')
  const streak = await service.getUserStreakData(userId)
  expect(streak).toMatchObject({
    currentStreak: 3,
    longestStreak: 3,
    todayHasActivity: true,
    lastActivityDate: today,
  })
  expect(streak.weeklyActivity[today]).toMatchObject({ lesson_count: 2, pronunciation_count: 1 })

  const [year = 0, month = 0] = today.split('-').map(Number)
  const calendar = await service.getMonthlyActivityCalendar(userId, year, month)
  expect(calendar.activities.find((day) => day.activityDate === today)).toMatchObject({
    hasActivity: true,
    lessonCount: 2,
  })
})

test('the day is that of the learner, and an unknown time zone counts as UTC', async () => {
  for (const [timezone, finishedAt, day] of [
    ['Asia/Seoul', new Date('2026-03-05T15:30:00Z'), '2026-03-06'],
    ['Nowhere/Land', new Date('2026-03-05T15:31:00Z'), '2026-03-05'],
  ] as const) {
    await SupabaseService.updateUserProfile({ timezone })
    await service.recordLessonActivity(userId, finishedAt)
    const { activities } = await service.getMonthlyActivityCalendar(userId, 2026, 3)
    expect(activities.find((entry) => entry.activityDate === day)).toMatchObject({ hasActivity: true })
  }
})

test('before a new profile has taken the zone of the device, the day is already the device’s', async () => {
  jest.spyOn(device, 'timeZone').mockReturnValue('Asia/Seoul')
  await service.recordLessonActivity(userId, new Date('2026-03-05T15:30:00Z'))
  const { activities } = await service.getMonthlyActivityCalendar(userId, 2026, 3)
  expect(activities.map((day) => day.activityDate)).toEqual(['2026-03-06'])
})

test('an activity waits for the time zone rather than counting on the wrong day', async () => {
  await SupabaseService.updateUserProfile({ timezone: 'Asia/Seoul' })
  const send = globalThis.fetch
  let refused = 0
  const cut = jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    if (refused > 0 || !String(input).includes('select=timezone')) return send(input, init)
    refused += 1
    return new Response('{"message":"Bad gateway"}', { status: 502 })
  })
  await service.recordLessonActivity(userId, new Date('2026-03-05T15:30:00Z'))
  cut.mockRestore()
  expect(refused).toBe(1)
  const { activities } = await service.getMonthlyActivityCalendar(userId, 2026, 3)
  expect(activities.map((day) => day.activityDate)).toEqual(['2026-03-06'])
})

test('a read that was under way while a lesson was recorded does not bring the old streak back', async () => {
  const read = jest.spyOn(service, 'fetchUserStreakData')
  read.mockImplementationOnce(async (id) => {
    read.mockRestore()
    const old = await service.fetchUserStreakData(id)
    await service.recordLessonActivity(id)
    return old
  })
  expect((await service.getUserStreakData(userId)).currentStreak).toBe(1)
})

test('a recorded activity shows at once wherever the streak is on screen', async () => {
  const { listenToStreak } = require('./services/sharedStreaks') as typeof import('./services/sharedStreaks')
  const shown = await new Promise<number>((resolve) => {
    listenToStreak(userId, ({ currentStreak }) => resolve(currentStreak))
    void service.recordPronunciationActivity(userId)
  })
  expect(shown).toBe(1)
})

test('a lesson that two tabs report, or whose answer was lost, counts once', async () => {
  const finishedAt = new Date('2026-04-10T12:00:00Z')
  await service.recordLessonActivity(userId, finishedAt)
  await service.recordLessonActivity(userId, finishedAt)
  await service.sendActivity(userId, 'lesson', finishedAt)
  expect((await service.getMonthlyActivityCalendar(userId, 2026, 4)).activities).toMatchObject([
    { lessonCount: 1 },
  ])
})
