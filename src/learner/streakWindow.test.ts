import { calculate7DayWindow } from './streakWindow'

const thursday = new Date(2026, 2, 5, 15)

/** "x" for a day of the streak, "T" for today. */
const picture = (streak: number, lastActivity: string | null) =>
  calculate7DayWindow(streak, lastActivity, thursday)
    .map((day) => (day.isToday ? (day.isInStreak ? 'X' : 'T') : day.isInStreak ? 'x' : '.'))
    .join('')

test.each([
  [0, '2026-02-01', 'T......'],
  [1, '2026-03-05', 'X......'],
  [3, '2026-03-04', 'xxxT...'],
  [3, null, 'xxxT...'],
  [6, '2026-03-05', 'xxxxxX.'],
  [40, '2026-03-05', 'xxxxxX.'],
])('a streak of %i, last kept on %s', (streak, lastActivity, days) => {
  expect(picture(streak, lastActivity)).toBe(days)
})

test('weekdays go on over the end of a month', () => {
  const window = calculate7DayWindow(3, '2026-03-01', thursday)
  expect(window.map((day) => day.dateStr).slice(0, 3)).toEqual(['2026-02-27', '2026-02-28', '2026-03-01'])
  expect(window.map((day) => day.label).join('')).toBe('FSSMTWT')
})
