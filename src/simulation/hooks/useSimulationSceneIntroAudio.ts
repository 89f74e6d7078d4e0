import { useEffect } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { playAudioPlayerSafely } from '@/core/audio/safeAudioPlayer'
import { createAudioPlayer } from '@/platform/audio'
import type { AudioSource } from '@/platform/audio/types'

const START_ATTEMPTS = 3

/** Plays the sound of an intro card once, for as long as the card is there. The card does without it. */
export function useSimulationSceneIntroAudio(audioSource: AudioSource | undefined): void {
  useEffect(() => {
    if (!audioSource) return
    const player = createAudioPlayer(audioSource)
    let isWanted = true
    const start = async () => {
      for (let attempt = 0; attempt < START_ATTEMPTS && isWanted; attempt += 1) {
        await AudioSessionManager.ensurePlayback({
          reason: 'simulation-scene-overlay:intro-start',
          delayMs: attempt * 100,
        })
        const hasStarted = await playAudioPlayerSafely({
          player,
          loggerContext: 'SimulationSceneOverlay',
          loggerData: { player: 'intro-audio' },
          shouldContinue: () => isWanted,
        })
        if (hasStarted) return
      }
    }
    void start()
    return () => {
      isWanted = false
      player.pause()
      player.release()
    }
  }, [audioSource])
}
