import { useEffect, useRef } from 'react'
import { pauseAudioPlayerSafely, replaceAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { SLOW_LISTENING_RATE } from '@/speech/types'
import { isPracticeVisible, shouldPlay } from '../model/playerState'
import type { DramaCaption } from '../types'
import type { EpisodeRun } from './useEpisodeRun'

const loggerContext = 'DramaPlayerScreen'

/** Plays the recording of a line while the film stands still. It falls silent when anything else begins. */
export function useCaptionAudio({ state, send }: EpisodeRun) {
  const player = useAudioPlayer()
  const request = useRef(0)

  const maySound =
    !shouldPlay(state) && !isPracticeVisible(state) && state.status === 'playing' && state.covers.length === 0
  useEffect(() => {
    if (!maySound) return
    return () => {
      request.current += 1
      pauseAudioPlayerSafely({ player, loggerContext })
    }
  }, [maySound, player])

  return ({ audioUrl, lineKey }: DramaCaption, pace: 'normal' | 'slow') => {
    if (!audioUrl) return
    request.current += 1
    const own = request.current
    send({ type: 'pause' })
    void replaceAndPlayAudioPlayer({
      player,
      source: audioUrl,
      loggerContext,
      loggerData: { lineKey },
      pauseBeforeReplace: true,
      seekPosition: null,
      shouldContinue: () => request.current === own,
      waitForReady: async () => player.setPlaybackRate(pace === 'slow' ? SLOW_LISTENING_RATE : 1),
    })
  }
}
