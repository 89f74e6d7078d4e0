import { useEffect, useMemo } from 'react'
import { LoggerService } from '@/core/loggerService'
import { pauseAudioPlayerSafely, replaceAndPlayAudioPlayer } from '@/core/safeAudioPlayer'
import { useAudioPlayer } from '@/core/useAudioPlayer'
import { wait, waitAtMost } from '@/core/wait'
import type { AudioPlayer, AudioStatus } from '@/platform/audio/types'
import { AudioSessionManager } from '@/speech/audioSessionManager'

const CATEGORY = 'ReviewSessionScreen'
const START_LIMIT_MS = 2000
const END_LIMIT_MS = 20_000
const POLL_MS = 50

const getEndLimitMs = (seconds: number) =>
  seconds > 0 ? Math.min(Math.max(seconds * 1000 + 1200, 4000), END_LIMIT_MS) : END_LIMIT_MS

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
    const until = async (isReached: (status: AudioStatus) => boolean, limitMs: number) => {
      for (let waited = 0; waited < limitMs && shouldContinue(); waited += POLL_MS) {
        if (isReached(player.currentStatus)) return true
        await wait(POLL_MS)
      }
      return false
    }
    try {
      await wait(delayMs)
      if (!shouldContinue()) return
      await AudioSessionManager.ensurePlayback({ reason: 'review-session-screen:playAudioAndWait' })
      const play = replaceAndPlayAudioPlayer({
        ...safe,
        source: { uri: url },
        seekPosition: null,
        waitAfterReplaceMs: 50,
        playRetryDelayMs: 150,
        shouldContinue,
      })
      // A browser answers a play only when the sound has arrived.
      if ((await waitAtMost(play, START_LIMIT_MS)) !== 'played') return
      if (!(await until((status) => status.playing || status.didJustFinish, START_LIMIT_MS))) return
      await until(
        (status) => status.didJustFinish || (!status.playing && status.currentTime > 0),
        getEndLimitMs(player.currentStatus.duration),
      )
    } catch (error) {
      LoggerService.error(CATEGORY, 'Audio playback failed', error)
    }
  }

  return { pauseAudio, playAudioAndWait }
}

export function useReviewSessionAudio() {
  const player = useAudioPlayer(null, { keepAudioSessionActive: true, updateInterval: 100 })
  const audio = useMemo(() => createAnswerAudio(player), [player])
  useEffect(() => {
    void AudioSessionManager.ensurePlayback({ reason: 'review-session-screen:mounthook' })
    return audio.pauseAudio
  }, [audio])
  return audio
}
