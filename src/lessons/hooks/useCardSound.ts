import { useCallback, useEffect, useMemo, useRef } from 'react'
import {
  pauseAudioPlayerSafely,
  replaceAndPlayAudioPlayer,
  useSafeAudioPlayerStatus,
} from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import type { LessonItem } from '@/core/records/lesson'
import { wait } from '@/core/wait'
import type { AudioStatus } from '@/platform/audio/types'
import { tellIfSoundMissing, tellSoundMissing } from '@/speech/missingSound'
import { getAudioSource } from '../model/cardAudio'
import { getCardAudioUrls } from '../services/cardMedia'

const LOGGER_CONTEXT = 'useCardSound'
/** The card is seen before it is heard. */
const START_DELAY_MS = 200
const LOAD_LIMIT_MS = 3000
const POLL_MS = 50

type CardSound = {
  /** Plays the recording of a card that has just come on screen; silences the one before. */
  start: (item: LessonItem, showing: number) => void
  /** Plays it again. Ignored while it can still be heard. Returns whether it starts. */
  replay: (item: LessonItem, showing: number) => boolean
  stop: () => void
  isPlaying: boolean
}

const isOver = ({ didJustFinish, playbackState }: AudioStatus) => didJustFinish || playbackState === 'error'

/**
 * The one player for the recordings of a lesson's cards. `onOver` tells that a showing has been heard, or
 * that it can't be.
 */
export function useCardSound(
  getPreloadedAudioUrl: (voiceKey: string) => string | null,
  onOver: (showing: number) => void,
): CardSound {
  const player = useAudioPlayer()
  const status = useSafeAudioPlayerStatus(player, { loggerContext: LOGGER_CONTEXT, followsTime: false })
  /** What is being played, or is about to be. A new request replaces it, and all its later steps end. */
  const current = useRef<{ showing: number; hasStarted: boolean } | null>(null)
  const outside = useRef({ getPreloadedAudioUrl, onOver })
  useEffect(() => {
    outside.current = { getPreloadedAudioUrl, onOver }
  })

  const play = useCallback(
    async (item: LessonItem, showing: number, delayMs: number) => {
      const request = { showing, hasStarted: false }
      current.current = request
      const shouldContinue = () => current.current === request
      pauseAudioPlayerSafely({ player, loggerContext: LOGGER_CONTEXT })
      if (delayMs > 0) await wait(delayMs)

      const waitForReady = async () => {
        const limit = Date.now() + LOAD_LIMIT_MS
        while (shouldContinue() && Date.now() < limit) {
          const { isLoaded, playbackState } = player.currentStatus
          if (isLoaded || playbackState === 'error') return
          await wait(POLL_MS)
        }
      }
      let isPlayed = false
      let hasAddress = false
      for (const getUrl of getCardAudioUrls(getAudioSource(item), outside.current.getPreloadedAudioUrl)) {
        if (!shouldContinue()) return
        const url = await getUrl()
        if (!url || !shouldContinue()) continue
        hasAddress = true
        const outcome = await replaceAndPlayAudioPlayer({
          player,
          source: url,
          loggerContext: LOGGER_CONTEXT,
          shouldContinue,
          waitForReady,
          seekPosition: null,
        })
        isPlayed = outcome === 'played'
        // A browser refuses to play before the first touch: no other address would help.
        if (isPlayed || player.currentStatus.playbackState !== 'error') break
      }
      if (!shouldContinue()) return
      request.hasStarted = true
      while (isPlayed && !isOver(player.currentStatus)) {
        await wait(POLL_MS)
        if (!shouldContinue()) return
      }
      if (hasAddress) tellIfSoundMissing(player)
      else tellSoundMissing()
      current.current = null
      outside.current.onOver(showing)
    },
    [player],
  )

  const stop = useCallback(() => {
    current.current = null
    pauseAudioPlayerSafely({ player, loggerContext: LOGGER_CONTEXT })
  }, [player])
  useEffect(() => stop, [stop])

  const canBeHeard = useCallback(
    (showing: number) => {
      const request = current.current
      if (request?.showing !== showing) return false
      // A sound that the microphone has silenced never ends.
      const { playing, isBuffering } = player.currentStatus
      return !request.hasStarted || playing || isBuffering
    },
    [player],
  )

  return useMemo(
    () => ({
      start: (item, showing) => void play(item, showing, START_DELAY_MS),
      replay: (item, showing) => {
        if (canBeHeard(showing) || getAudioSource(item).voiceId === null) return false
        void play(item, showing, 0)
        return true
      },
      stop,
      isPlaying: status.playing,
    }),
    [play, stop, canBeHeard, status.playing],
  )
}
