import { useCallback, useEffect, useRef } from 'react'
import { learnerDay } from '@/learner/learnerClock'
import type { StreakData } from '@/learner/streakTypes'
import { StreakCelebrationService } from './streakCelebrationService'

type Read = { day: string; streak: StreakData | null }

/** The latest day that each learner began without activity. */
const idleDays = new Map<string, Read>()

/**
 * The streak before something is finished, for the decision whether to celebrate it. Read while it plays, so that its
 * end waits for nothing. Null on another day. What comes in parts, as a scene with its teaching, is celebrated after
 * its last one: an earlier part doesn't count as a day that was active before.
 */
export function useStreakBefore(userId: string | undefined): () => StreakData | null {
  const read = useRef<Read | null>(null)
  useEffect(() => {
    if (!userId) return
    const day = learnerDay()
    const idleDay = idleDays.get(userId)
    if (idleDay?.day === day) {
      read.current = idleDay
      return
    }
    void StreakCelebrationService.captureBefore(userId).then((streak) => {
      read.current = { day, streak }
      if (streak && !streak.todayHasActivity) idleDays.set(userId, read.current)
    })
  }, [userId])
  return useCallback(() => (read.current?.day === learnerDay() ? read.current.streak : null), [])
}
