import { useEffect, useState } from 'react'
import type { MonthlyActivityCalendar } from '@/learner/streakTypes'
import { isSameMonth, type Month } from '../model/monthGrid'

type LoadMonth = (year: number, month: number) => Promise<void>

const keyOf = ({ year, month }: Month) => `${year}-${month}`

/** The activity of the chosen month, and only of that: a month that was read before is there at once. */
export function useActivityMonth(
  cursor: Month,
  calendarData: MonthlyActivityCalendar | null,
  loadMonthlyCalendar: LoadMonth,
) {
  const { year, month } = cursor
  const [seen, setSeen] = useState<{ [key: string]: MonthlyActivityCalendar }>({})
  const [attempt, setAttempt] = useState(0)
  /** The read that ended last, with or without an answer. */
  const [ended, setEnded] = useState('')
  const own = `${keyOf(cursor)}/${attempt}`

  if (calendarData && seen[keyOf(calendarData)] !== calendarData)
    setSeen({ ...seen, [keyOf(calendarData)]: calendarData })

  useEffect(() => {
    let isWanted = true
    loadMonthlyCalendar(year, month).then(() => isWanted && setEnded(`${keyOf({ year, month })}/${attempt}`))
    return () => {
      isWanted = false
    }
  }, [loadMonthlyCalendar, year, month, attempt])

  const calendar = isSameMonth(calendarData, cursor) ? calendarData : (seen[keyOf(cursor)] ?? null)
  return {
    calendar,
    hasFailed: !calendar && ended === own,
    retry: () => setAttempt((count) => count + 1),
  }
}
