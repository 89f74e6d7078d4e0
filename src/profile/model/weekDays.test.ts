import { buildWeekDays } from './weekDays'

const streak = (currentStreak: number, last: number) => ({
  currentStreak,
  lastActivityDate: `2026-03-0${last}`,
})
const noon = new Date(2026, 2, 8, 12)

test.each([
  ['as it was read', streak(6, 7), streak(6, 7), 2],
  ['grown by a day without a connection', streak(7, 8), streak(6, 7), 3],
  ['grown by days of another device, whose counts are still to come', streak(5, 8), streak(1, 8), 8],
  ['not known any more', null, streak(6, 7), 2],
])('the chart begins with a day whose counts are known: %s', (_, shown, read, first) => {
  const days = buildWeekDays({ '2026-03-08': { words_count: 3, phrases_count: 1 } }, shown, read, noon)
  expect(days).toHaveLength(7)
  expect(days[0]?.dateStr).toBe(`2026-03-0${first}`)
  expect(days.find(({ isToday }) => isToday)).toMatchObject({ words_count: 3, phrases_count: 1 })
})
