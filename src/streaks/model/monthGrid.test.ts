import { getMonthTitle, getMonthWeeks, monthOf, stepMonth } from './monthGrid'

const shapeOf = (year: number, month: number) => {
  const weeks = getMonthWeeks({ year, month })
  const before = weeks[0]?.filter((day) => !day).length
  return [before, weeks.flat().filter(Boolean).length, weeks.length]
}

test.each([
  ['begins on a Sunday', 2026, 2, [0, 28, 4]],
  ['begins on a Saturday', 2026, 8, [6, 31, 6]],
  ['February of a leap year', 2028, 2, [2, 29, 5]],
])('a month that %s', (_, year, month, shape) => {
  expect(shapeOf(year, month)).toEqual(shape)
})

test('only days with activity are lit', () => {
  const day = (activityDate: string, hasActivity: boolean) => ({
    activityDate,
    hasActivity,
    lessonCount: 0,
    pronunciationCount: 0,
  })
  const weeks = getMonthWeeks({ year: 2026, month: 3 }, [
    day('2026-03-01', true),
    day('2026-03-02', false),
    day('2026-04-03', true),
  ])
  expect(weeks.flat().flatMap((one) => (one?.isActive ? [one.day] : []))).toEqual([1])
})

test('the way from month to month', () => {
  expect(stepMonth({ year: 2026, month: 1 }, -1)).toEqual({ year: 2025, month: 12 })
  expect(stepMonth({ year: 2026, month: 12 }, 1)).toEqual({ year: 2027, month: 1 })
  expect(stepMonth(monthOf(new Date(2026, 0, 31)), 1)).toEqual({ year: 2026, month: 2 })
  expect(getMonthTitle({ year: 2026, month: 2 })).toBe('February 2026')
})
