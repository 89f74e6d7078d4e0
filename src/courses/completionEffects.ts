import completeSound from '@assets/sounds/complete.wav'
import { useEffect, useMemo, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { pauseAudioPlayerSafely, seekAndPlayAudioPlayer } from '@/core/safeAudioPlayer'
import { number, row } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { useAudioPlayer } from '@/core/useAudioPlayer'
import { useStreak } from '@/learner/useStreak'
import { AudioSessionManager } from '@/speech/audioSessionManager'
import { ReviewStatsService, type TotalLearningStats } from '@/vocabulary/reviewStatsService'

/** The words just learned reach the totals a moment later. */
const SECOND_READ_MS = 2000
/** The day's activity is dated by the backend, a moment after the piece was finished. */
const STREAK_REFRESHES_MS = [1500, 3500]

const remembered = (userId: string) =>
  storedRecord(row({ total_words: number, total_phrases: number }), `learned-totals-v1:${userId}`)

/**
 * How much the learner has learned in all, as this device last knew it until the backend answers; null where
 * nobody has ever known.
 */
export function useLearnedTotals(
  given: TotalLearningStats | undefined,
  userId: string | undefined,
): TotalLearningStats | null {
  const [totals, setTotals] = useState<TotalLearningStats | null>(null)
  const before = useMemo(() => (given || !userId ? null : remembered(userId).read()), [given, userId])
  useEffect(() => {
    if (given || !userId) return
    let isCurrent = true
    const read = () =>
      ReviewStatsService.getTotalLearningStats(userId).then(
        (next) => {
          remembered(userId).write(next)
          if (isCurrent) setTotals(next)
        },
        (error: unknown) => LoggerService.error('useLearnedTotals', 'Failed to fetch stats', error),
      )
    void read()
    const timer = setTimeout(read, SECOND_READ_MS)
    return () => {
      isCurrent = false
      clearTimeout(timer)
    }
  }, [given, userId])
  return given ?? totals ?? before
}

/** The learner's streak, read again until it counts what was just finished. */
export function useStreakAfterCompletion(userId: string | undefined) {
  const { streakData, refreshStreakData } = useStreak(userId)
  useEffect(() => {
    const timers = STREAK_REFRESHES_MS.map((ms) => setTimeout(refreshStreakData, ms))
    return () => {
      for (const timer of timers) clearTimeout(timer)
    }
  }, [refreshStreakData])
  return streakData
}

/** Sounds once when the screen opens, and ends with it. */
export function useCompletionSound(loggerContext: string): void {
  const player = useAudioPlayer(completeSound, { keepAudioSessionActive: true, updateInterval: 100 })
  useEffect(() => {
    let isOpen = true
    const step = { player, loggerContext, loggerData: { player: 'complete' } }
    void seekAndPlayAudioPlayer({
      ...step,
      position: 0,
      beforePlay: () => AudioSessionManager.ensurePlayback({ reason: `${loggerContext}:complete` }),
      shouldContinue: () => isOpen,
    })
    return () => {
      isOpen = false
      pauseAudioPlayerSafely(step)
    }
  }, [player, loggerContext])
}
