import '@/core/i18n'
import { act, fireEvent, render, screen } from '@testing-library/react'
import type { MonthlyActivityCalendar } from '@/learner/streakTypes'
import { useStreak } from '@/learner/useStreak'
import { MonthPanel } from './MonthPanel'

type Answer = (active: number[] | Error) => Promise<void>

/** Reads that have not been answered yet, by month. */
const mockReads = new Map<number, Answer>()
jest.mock('@/learner/streakService', () => ({
  StreakService: {
    getInstance: () => mockService,
  },
}))
const mockService = {
  getUserStreakData: async () => ({ currentStreak: 1 }),
  getMonthlyActivityCalendar: (_: string, year: number, month: number) =>
    new Promise<MonthlyActivityCalendar>((resolve, reject) => {
      mockReads.set(month, (active) =>
        act(async () => {
          if (active instanceof Error) return reject(active)
          const activities = active.map((day) => ({
            activityDate: `${year}-${String(month).padStart(2, '0')}-${String(day).padStart(2, '0')}`,
            lessonCount: 1,
            pronunciationCount: 0,
            hasActivity: true,
          }))
          resolve({ year, month, activities })
        }),
      )
    }),
}

function Page() {
  const { calendarData, loadMonthlyCalendar } = useStreak('a')
  return <MonthPanel calendarData={calendarData} loadMonthlyCalendar={loadMonthlyCalendar} />
}

const answer = (month: number, active: number[] | Error) => mockReads.get(month)?.(active)
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const shown = () => {
  const lit = screen
    .queryAllByTestId(/^streak-calendar-day-/)
    .filter((day) => day.getAttribute('aria-label') !== day.textContent)
  return [screen.getByTestId('streak-calendar-title').textContent, lit.map((day) => day.textContent).join()]
}

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 15), doNotFake: ['queueMicrotask'] }))
afterEach(() => jest.useRealTimers())

test('each month shows its own days, in whatever order the answers come', async () => {
  render(<Page />)
  await answer(3, [1, 2])
  expect(shown()).toEqual(['March 2026', '1,2'])

  press('Previous month')
  expect(shown()).toEqual(['February 2026', ''])
  press('Previous month')
  await answer(1, [7])
  expect(shown()).toEqual(['January 2026', '7'])
  await answer(2, [20])
  expect(shown()).toEqual(['January 2026', '7'])

  press('Next month')
  expect(shown()).toEqual(['February 2026', ''])
  await answer(2, new Error('offline'))
  expect(shown()).toEqual(['February 2026', ''])
  press('Try again')
  await answer(2, new Error('offline'))
  fireEvent(window, new Event('online'))
  await answer(2, [20])
  expect(shown()).toEqual(['February 2026', '20'])

  press('Next month')
  expect(shown()).toEqual(['March 2026', '1,2'])
})
