import completeSound from '@assets/sounds/complete.wav'
import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { pauseAudioPlayerSafely, seekAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { type LearnedTotals, useLearnedWords } from '@/vocabulary/useLearnedWords'

/** How much the learner has learned in all, with what was just finished; null while nobody knows. */
export function useLearnedTotals(userId: string | undefined): LearnedTotals | null {
  const { totals, refresh } = useLearnedWords(userId)
  useFocusEffect(useCallback(() => void refresh(), [refresh]))
  return totals
}

/** Sounds once when the screen opens, and ends with it. */
export function useCompletionSound(loggerContext: string): void {
  const player = useAudioPlayer(completeSound)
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
