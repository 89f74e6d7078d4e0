import unlockSound from '@assets/sounds/combo5.wav'
import milestoneSound from '@assets/sounds/streak_yay.wav'
import { useEffect } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { pauseAudioPlayerSafely, seekAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import type { AudioPlayer } from '@/platform/audio/types'

const MILESTONE_MS = 400
const UNLOCK_MS = 300

async function play(player: AudioPlayer, name: 'milestone' | 'unlock', isWanted: () => boolean) {
  const args = {
    player,
    loggerContext: 'StreakShareScreen',
    loggerData: { player: name },
    shouldContinue: isWanted,
  }
  await AudioSessionManager.ensurePlayback({ reason: 'streak-share-screen:celebration', force: true })
  pauseAudioPlayerSafely(args)
  await seekAndPlayAudioPlayer({ ...args, position: 0 })
}

/** Plays a sound after a while, unless its reason is gone by then. */
function usePlayAfter(player: AudioPlayer, name: 'milestone' | 'unlock', delayMs: number, isDue: boolean) {
  useEffect(() => {
    if (!isDue) return
    let isWanted = true
    const timer = setTimeout(() => void play(player, name, () => isWanted), delayMs)
    return () => {
      isWanted = false
      clearTimeout(timer)
    }
  }, [player, name, delayMs, isDue])
}

export function useCelebrationSounds({ isIntroducing }: { isIntroducing: boolean }) {
  usePlayAfter(useAudioPlayer(milestoneSound), 'milestone', MILESTONE_MS, true)
  usePlayAfter(useAudioPlayer(unlockSound), 'unlock', UNLOCK_MS, isIntroducing)
}
