import { useEffect, useMemo } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { playToEnd } from '@/core/audio/playToEnd'
import { pauseAudioPlayerSafely } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { LoggerService } from '@/core/loggerService'
import { wait } from '@/core/wait'
import type { AudioPlayer } from '@/platform/audio/types'

const CATEGORY = 'ReviewSessionScreen'

function createAnswerAudio(player: AudioPlayer) {
  const safe = { player, loggerContext: CATEGORY, loggerData: { player: 'review-session' } }
  let generation = 0

  const pauseAudio = () => {
    generation += 1
    pauseAudioPlayerSafely(safe)
  }

  /** Ends with the sound, with the next play or pause, or when the sound doesn't come. Never fails. */
  const playAudioAndWait = async (url: string, { delayMs = 0 } = {}): Promise<void> => {
    pauseAudio()
    const own = generation
    const shouldContinue = () => own === generation
    try {
      await wait(delayMs)
      if (!shouldContinue()) return
      await AudioSessionManager.ensurePlayback({ reason: 'review-session-screen:playAudioAndWait' })
      await playToEnd({
        ...safe,
        source: { uri: url },
        seekPosition: null,
        waitAfterReplaceMs: 50,
        playRetryDelayMs: 150,
        shouldContinue,
      })
    } catch (error) {
      LoggerService.error(CATEGORY, 'Audio playback failed', error)
    }
  }

  return { pauseAudio, playAudioAndWait }
}

export function useReviewSessionAudio() {
  const player = useAudioPlayer()
  const audio = useMemo(() => createAnswerAudio(player), [player])
  useEffect(() => {
    void AudioSessionManager.ensurePlayback({ reason: 'review-session-screen:mounthook' })
    return audio.pauseAudio
  }, [audio])
  return audio
}
