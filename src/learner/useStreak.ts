import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { LoggerService } from '@/core/loggerService'
import { network } from '@/platform/network'
import {
  getLongestStreak,
  getStreak,
  getWatchedLearners,
  isStreakAnswered,
  listenToStreak,
} from './services/sharedStreaks'
import { StreakService } from './streakService'
import type { MonthlyActivityCalendar } from './streakTypes'

type Held<T> = { userId: string; value: T }

const nobody = () => {}

let isWaitingForReturn = false

/** Whoever comes back on another day sees that day's streak, and one that couldn't be read comes with the connection. */
function readAgainOnReturn(): void {
  if (isWaitingForReturn) return
  isWaitingForReturn = true
  network.onReconnect(() => {
    for (const userId of getWatchedLearners()) {
      StreakService.getInstance()
        .getUserStreakData(userId)
        .catch(() => {})
    }
  })
}

/** The learner's streak, the same in every mounted screen. Its operations never fail. */
export function useStreak(userId: string | null | undefined) {
  const id = userId || null
  const service = StreakService.getInstance()
  const listen = useCallback((change: () => void) => (id ? listenToStreak(id, change) : nobody), [id])
  const streakData = useSyncExternalStore(listen, () => (id ? getStreak(id) : null))
  const longestStreak = useSyncExternalStore(listen, () => (id ? getLongestStreak(id) : null))
  const isKnown = streakData !== null
  const [calendar, setCalendar] = useState<Held<MonthlyActivityCalendar> | null>(null)
  const [running, setRunning] = useState(0)
  const [firstLoadOf, setFirstLoadOf] = useState<string | null>(null)
  const latestMonth = useRef(0)

  /** Counts what runs, so that the first of two reads to end doesn't end the waiting for both. */
  const whileLoading = useCallback(async (read: () => Promise<void>) => {
    setRunning((count) => count + 1)
    try {
      await read()
    } finally {
      setRunning((count) => count - 1)
    }
  }, [])

  useEffect(() => {
    if (!id) return
    readAgainOnReturn()
    if (isKnown && isStreakAnswered(id)) return
    void whileLoading(async () => {
      await service
        .getUserStreakData(id)
        .catch((error: unknown) => LoggerService.error('useStreak', 'Failed to load streak data', error))
      setFirstLoadOf(id)
    })
  }, [id, isKnown, service, whileLoading])

  /** Unless forced, an answer of a moment ago does. */
  const refreshStreakData = useCallback(
    async ({ force = true } = {}) => {
      if (!id) return
      await whileLoading(async () => {
        // The service has reported a failure; what is shown stays.
        await service.getUserStreakData(id, { force }).catch(() => {})
      })
    },
    [id, service, whileLoading],
  )

  const loadMonthlyCalendar = useCallback(
    async (year: number, month: number) => {
      if (!id) return
      latestMonth.current += 1
      const own = latestMonth.current
      await whileLoading(async () => {
        try {
          const value = await service.getMonthlyActivityCalendar(id, year, month)
          if (own === latestMonth.current) setCalendar({ userId: id, value })
        } catch (error) {
          LoggerService.error('useStreak', 'Failed to load monthly calendar', error)
        }
      })
    },
    [id, service, whileLoading],
  )

  return {
    streakData,
    /** Never falls, so it is also known while the current streak isn't. */
    longestStreak,
    calendarData: calendar?.userId === id ? calendar.value : null,
    // True from the first frame: whoever decides by the streak must not decide without it.
    isLoading: running > 0 || (id !== null && !streakData && firstLoadOf !== id),
    refreshStreakData,
    loadMonthlyCalendar,
  }
}
