import type { StreakData } from '../streakTypes'
import { countDays } from './countDays'

const told = (currentStreak: number, last: number | null, more: Partial<StreakData> = {}): StreakData => ({
  currentStreak,
  longestStreak: currentStreak,
  lastActivityDate: last === null ? null : day(last),
  todayHasActivity: false,
  weeklyActivity: {},
  ...more,
})
const [NEW_YORK, SEOUL] = ['America/New_York', 'Asia/Seoul']
const day = (of: number) => `2026-03-${String(of).padStart(2, '0')}`

/** Today is the tenth. */
test.each<[string, StreakData, readOn: number, finished: number[], [number, boolean] | null]>([
  ['nothing ever', told(0, null), 10, [], [0, false]],
  ['the first thing ever', told(0, null), 10, [10], [1, true]],
  ['yesterday’s streak goes on', told(4, 9), 9, [], [4, false]],
  ['and grows by what was finished today', told(4, 9), 9, [10], [5, true]],
  ['once only', told(5, 10, { todayHasActivity: true }), 10, [10], [5, true]],
  ['days without a connection join it', told(4, 7), 7, [8, 9, 10], [7, true]],
  ['a missed day ends it', told(0, 8, { longestStreak: 6 }), 10, [10], [1, true]],
  [
    'a day that arrives late closes a gap',
    told(0, 8, { weeklyActivity: { [day(8)]: { lesson_count: 1 } } }),
    10,
    [9],
    [2, false],
  ],
  ['another device may have filled the day', told(4, 8), 8, [10], null],
  ['nobody knows whether it has ended', told(4, 8), 9, [], null],
])('%s', (_, data, readOn, finished, expected) => {
  const days = finished.map((of): [string, string] => [day(of), SEOUL])
  const counted = countDays({ data, readOn: day(readOn) }, days, { day: day(10), zone: SEOUL })
  expect(counted && [counted.currentStreak, counted.todayHasActivity]).toEqual(expected)
  if (counted) expect(counted.longestStreak).toBe(Math.max(data.longestStreak, counted.currentStreak))
})

type Place = [day: number, zone: string]

/** The backend's rule, on a device that has no connection: `backend/journeys.test.ts` asks the database the same. */
test.each<[string, told: Place[], finished: Place[], now: Place, [streak: number, skipped: number[]] | null]>(
  [
    [
      'a flight east took the day before',
      [
        [7, NEW_YORK],
        [8, NEW_YORK],
      ],
      [],
      [10, SEOUL],
      [2, [9]],
    ],
    [
      'and the lesson after it goes on',
      [
        [7, NEW_YORK],
        [8, NEW_YORK],
      ],
      [[10, SEOUL]],
      [10, SEOUL],
      [3, [9]],
    ],
    ['it takes one day, not two', [[7, NEW_YORK]], [[10, SEOUL]], [10, SEOUL], null],
    ['a flight west takes none', [[8, SEOUL]], [[10, NEW_YORK]], [10, NEW_YORK], null],
    [
      'whoever has flown west has done tomorrow',
      [
        [9, SEOUL],
        [10, SEOUL],
        [11, SEOUL],
      ],
      [],
      [10, NEW_YORK],
      [3, []],
    ],
  ],
)('on a journey: %s', (_, toldDays, finished, [today, zone], expected) => {
  const last = toldDays.at(-1)![0]
  const weeklyActivity = Object.fromEntries(
    toldDays.map(([of, time_zone]) => [day(of), { lesson_count: 1, time_zone }]),
  )
  const data = told(toldDays.length, last, { weeklyActivity })
  const days = finished.map(([of, own]): [string, string] => [day(of), own])
  const counted = countDays({ data, readOn: day(last) }, days, { day: day(today), zone })
  expect(counted && [counted.currentStreak, counted.skippedDays ?? []]).toEqual(
    expected && [expected[0], expected[1].map(day)],
  )
})

test('of a streak that is longer than the days that the backend names, a skipped day costs none', () => {
  const places = [1, 2, 3, 5, 6, 7, 8, 9, 10].map((of): Place => [of, of < 4 ? NEW_YORK : SEOUL])
  const weeklyActivity = Object.fromEntries(
    places.map(([of, time_zone]) => [day(of), { lesson_count: 1, time_zone }]),
  )
  const data = told(40, 10, { weeklyActivity })
  const counted = countDays({ data, readOn: day(10) }, [[day(11), SEOUL]], { day: day(11), zone: SEOUL })
  expect(counted).toMatchObject({ currentStreak: 41, skippedDays: [day(4)] })
})
