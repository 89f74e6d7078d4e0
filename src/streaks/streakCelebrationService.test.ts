import { formatLocalDateYYYYMMDD } from '@/core/localDate'
import type { StreakData } from '@/learner/streakTypes'
import { openStore } from '@/platform/keyValueStore'
import { StreakCelebrationService } from './streakCelebrationService'

const mockRead = jest.fn<Promise<StreakData>, [string, object]>()
let mockKnown: StreakData | null = null
let mockBegunIdle = false
const mockFlush = jest.fn<Promise<boolean>, [string, number]>(async () => true)
jest.mock('@/learner/streakService', () => ({
  StreakService: {
    getInstance: () => ({
      getUserStreakData: (id: string, options: object) => mockRead(id, options),
      getKnownStreak: () => mockKnown,
      hasBegunIdle: () => mockBegunIdle,
    }),
  },
}))
jest.mock('@/core/outbox', () => ({
  outbox: { flush: (id: string, limit: number) => mockFlush(id, limit) },
  getCompletionLimitMs: () => 2000,
}))

const streakOf = (currentStreak: number, more: Partial<StreakData> = {}): StreakData => ({
  currentStreak,
  longestStreak: currentStreak,
  lastActivityDate: '2026-03-05',
  todayHasActivity: true,
  weeklyActivity: {},
  ...more,
})
const idle = streakOf(4, { lastActivityDate: '2026-03-04', todayHasActivity: false })

const decide = (after: StreakData | Error, { userId = 'a', before = null as StreakData | null } = {}) => {
  mockRead.mockImplementationOnce(async () => {
    if (after instanceof Error) throw after
    return after
  })
  return StreakCelebrationService.decideAfterCompletion({ userId, before })
}

beforeEach(() => {
  openStore('dede-vu-streak-celebration').clear()
  mockRead.mockReset()
})

test('the first completion of a day is celebrated, once for each learner and day', async () => {
  const due = { shouldShow: true, optimisticCurrentStreak: 5, activityDate: '2026-03-05' }
  expect(await decide(streakOf(5), { before: idle })).toEqual(due)
  expect(await decide(streakOf(5))).toEqual({ shouldShow: false })
  expect(await decide(streakOf(5), { userId: 'b' })).toEqual(due)
  expect(await decide(streakOf(6, { lastActivityDate: '2026-03-06' }))).toMatchObject({ shouldShow: true })
})

test.each([
  ['today was active before', streakOf(5), streakOf(5)],
  ['today has no activity', idle, idle],
  ['the streak can not be read', new Error('offline'), null],
])('nothing is celebrated when %s, and a later completion still can be', async (_, after, before) => {
  expect(await decide(after, { before })).toEqual({ shouldShow: false })
  expect(await decide(streakOf(5))).toMatchObject({ shouldShow: true })
})

test('what counts without a celebration, such as a review or a teaching, leaves it to what follows', async () => {
  mockBegunIdle = true
  expect(await decide(streakOf(5), { before: streakOf(5) })).toMatchObject({ shouldShow: true })
  expect(await decide(streakOf(5), { before: streakOf(5) })).toEqual({ shouldShow: false })
  mockBegunIdle = false
})

test('without a connection the day is celebrated as the device knows it', async () => {
  mockKnown = streakOf(5)
  expect(await decide(new Error('offline'), { before: idle })).toMatchObject({ optimisticCurrentStreak: 5 })
  mockKnown = null
})

test('an answer that comes too late does not use the celebration up', async () => {
  jest.useFakeTimers()
  mockFlush.mockImplementationOnce(() => new Promise((resolve) => setTimeout(() => resolve(true), 5000)))
  const late = decide(streakOf(5))
  await jest.advanceTimersByTimeAsync(3900)
  expect(await late).toEqual({ shouldShow: false })
  await jest.advanceTimersByTimeAsync(5000)
  jest.useRealTimers()
  expect(await decide(streakOf(5))).toMatchObject({ shouldShow: true })
})

test('what the backend leaves open', async () => {
  expect(await decide(streakOf(0, { lastActivityDate: null }))).toEqual({
    shouldShow: true,
    optimisticCurrentStreak: 1,
    activityDate: formatLocalDateYYYYMMDD(new Date()),
  })
})

test('without a learner nothing is read', async () => {
  expect(await StreakCelebrationService.captureBefore('')).toBeNull()
  expect(await StreakCelebrationService.decideAfterCompletion({ userId: '', before: null })).toEqual({
    shouldShow: false,
  })
  expect(mockRead).not.toHaveBeenCalled()
})
