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
  const counted = countDays({ data, readOn: day(readOn) }, finished.map(day), day(10))
  expect(counted && [counted.currentStreak, counted.todayHasActivity]).toEqual(expected)
  if (counted) expect(counted.longestStreak).toBe(Math.max(data.longestStreak, counted.currentStreak))
})
