import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { appState } from '@/platform/appState'
import {
  getSharedStreak,
  getWatchedLearners,
  listenToStreak,
  publishStreakData,
  recallStreak,
} from './services/sharedStreaks'
import { StreakService } from './streakService'
import type { MonthlyActivityCalendar, StreakData } from './streakTypes'

type Held<T> = { userId: string; value: T }

let isWatchingApp = false

/** Whoever comes back on another day sees that day's streak. */
function readAgainOnReturn(): void {
  if (isWatchingApp) return
  isWatchingApp = true
  appState.on((state) => {
    if (state !== 'active') return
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
  const [streak, setStreak] = useState<Held<StreakData> | null>(null)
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
    const stop = listenToStreak(id, (value) => setStreak({ userId: id, value }))
    if (!getSharedStreak(id)) {
      void whileLoading(async () => {
        try {
          publishStreakData(id, await service.getUserStreakData(id))
        } catch (error) {
          LoggerService.error('useStreak', 'Failed to load streak data', error)
        }
        setFirstLoadOf(id)
      })
    }
    return stop
  }, [id, service, whileLoading])

  const refreshStreakData = useCallback(async () => {
    if (!id) return
    await whileLoading(async () => {
      try {
        publishStreakData(id, await service.getUserStreakData(id, { force: true }))
      } catch {
        // The service has reported it; what is shown stays.
      }
    })
  }, [id, service, whileLoading])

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

  const read = id ? (streak?.userId === id ? streak.value : getSharedStreak(id)) : undefined
  const recalled = useMemo(() => (id ? recallStreak(id) : null), [id])
  return {
    streakData: read ?? recalled,
    calendarData: calendar?.userId === id ? calendar.value : null,
    // True from the first frame: whoever decides by the streak must not decide without it.
    isLoading: running > 0 || (id !== null && !read && firstLoadOf !== id),
    refreshStreakData,
    loadMonthlyCalendar,
  }
}
