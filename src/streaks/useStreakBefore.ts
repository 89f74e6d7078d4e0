import { useCallback, useEffect, useRef } from 'react'
import { learnerDay } from '@/learner/learnerClock'
import type { StreakData } from '@/learner/streakTypes'
import { StreakCelebrationService } from './streakCelebrationService'

/**
 * The streak before something is finished, for the decision whether to celebrate it. Read while it plays, so that its
 * end waits for nothing. Null on another day.
 */
export function useStreakBefore(userId: string | undefined): () => StreakData | null {
  const read = useRef<{ day: string; streak: StreakData | null } | null>(null)
  useEffect(() => {
    read.current = null
    if (!userId) return
    const day = learnerDay()
    let isWanted = true
    void StreakCelebrationService.captureBefore(userId).then((streak) => {
      if (isWanted) read.current = { day, streak }
    })
    return () => {
      isWanted = false
    }
  }, [userId])
  return useCallback(() => (read.current?.day === learnerDay() ? read.current.streak : null), [])
}
