import { act, renderHook } from '@testing-library/react'
import type { MonthlyActivityCalendar } from '@/learner/streakTypes'
import { useActivityMonth } from './useActivityMonth'

const mayOf = (year: number): MonthlyActivityCalendar => ({ year, month: 5, activities: [] })
const load = async () => {}

test('a month shows its own activity, not that of another year, and none when it can’t be read', async () => {
  const [before, now] = [mayOf(2026), mayOf(2027)]
  const { result, rerender } = renderHook(({ cursor, read }) => useActivityMonth(cursor, read, load), {
    initialProps: { cursor: now, read: now },
  })
  const show = async (cursor: MonthlyActivityCalendar, read: MonthlyActivityCalendar) => {
    await act(async () => rerender({ cursor, read }))
    return [result.current.calendar, result.current.hasFailed]
  }
  expect(await show(now, now)).toEqual([now, false])
  expect(await show(before, now)).toEqual([null, true])
  expect(await show(before, before)).toEqual([before, false])
  expect(await show(now, before)).toEqual([now, false])
})
