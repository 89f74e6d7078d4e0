import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { playToEnd } from '@/core/audio/playToEnd'
import { pauseAudioPlayerSafely } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { useLatestRef } from '@/core/useLatestRef'
import { wait, waitAtMost } from '@/core/wait'
import { SLOW_LISTENING_RATE } from '../types'

const CATEGORY = 'VideoSimulationPronunciationModal'
const AUTO_PLAY_DELAY_MS = 50
/** Without its file by then, the practice begins without the sample. */
const PRELOAD_LIMIT_MS = 2000

export type SampleKind = 'normal' | 'slow'

type SampleAudio = {
  /** What is being played or is about to be; null when all is quiet. */
  kind: SampleKind | null
  /** It can be heard; seconds on its own clock. */
  isPlaying: boolean
  currentTime: number
  /** It has been heard since the practice opened. */
  hasPlayed: boolean
  canPlay: boolean
  canPlaySlowly: boolean
  play: (kind: SampleKind) => Promise<void>
  stop: () => void
}

const SILENT = { kind: null, isPlaying: false, currentTime: 0 }

/**
 * The recording of the sentence to say. It can be heard again after every attempt, and whatever the player does
 * or doesn't tell, a play is over after a while.
 */
export function useSampleAudio({
  url,
  slowUrl,
  speed,
  autoPlays,
  isRecording,
  preloadPromise,
  onError,
}: {
  url: string | null
  slowUrl: string | null
  speed: number
  /** Play it when the practice opens. */
  autoPlays: boolean
  /** A new speed is heard at once, but never into the learner's recording. */
  isRecording: boolean
  /** A download of the file that is still going on. */
  preloadPromise?: Promise<unknown>
  onError?: () => void
}): SampleAudio {
  const player = useAudioPlayer()
  const latest = useLatestRef({ url, slowUrl, speed, isRecording, preloadPromise, onError })
  const request = useRef(0)
  const willAutoPlay = autoPlays && url !== null
  const [sound, setSound] = useState<Pick<SampleAudio, 'kind' | 'isPlaying' | 'currentTime'>>(
    willAutoPlay ? { ...SILENT, kind: 'normal' } : SILENT,
  )
  const [hasPlayed, setPlayed] = useState(false)
  const [silentUrl, setSilentUrl] = useState<string | null>(null)

  const stop = useCallback(() => {
    request.current += 1
    pauseAudioPlayerSafely({ player, loggerContext: CATEGORY })
    setSound(SILENT)
  }, [player])

  const play = useCallback(
    async (kind: SampleKind) => {
      request.current += 1
      const own = request.current
      const isWanted = () => request.current === own
      const source = (kind === 'slow' && latest.current.slowUrl) || latest.current.url
      if (!source) return
      const slowRate = source === latest.current.url ? SLOW_LISTENING_RATE : 1
      setSound({ ...SILENT, kind })
      await AudioSessionManager.ensurePlayback({ reason: 'video-simulation-pronunciation-modal:sample' })
      if (!isWanted()) return
      await playToEnd({
        player,
        source,
        loggerContext: CATEGORY,
        loggerData: { player: 'sample-audio' },
        shouldContinue: isWanted,
        pauseBeforeReplace: true,
        playRetryDelayMs: 150,
        waitForReady: async () => player.setPlaybackRate(kind === 'slow' ? slowRate : latest.current.speed),
        onHeard({ currentTime }) {
          setPlayed(true)
          setSound({ kind, isPlaying: true, currentTime })
        },
      })
      if (!isWanted()) return
      if (player.currentStatus.playbackState === 'error') {
        setSilentUrl(source)
        latest.current.onError?.()
      }
      stop()
    },
    [player, latest, stop],
  )

  useEffect(() => {
    if (!willAutoPlay) return
    let isOver = false
    const start = async () => {
      const download = Promise.allSettled([latest.current.preloadPromise, wait(AUTO_PLAY_DELAY_MS)])
      const hasCome = await waitAtMost(download, PRELOAD_LIMIT_MS)
      if (isOver || request.current !== 0) return
      if (hasCome) await play('normal')
      else stop()
    }
    void start()
    return () => {
      isOver = true
    }
  }, [willAutoPlay, latest, play, stop])
  useEffect(
    () => () => {
      request.current += 1
    },
    [],
  )
  const lastSpeed = useRef(speed)
  useEffect(() => {
    if (lastSpeed.current === speed) return
    lastSpeed.current = speed
    player.setPlaybackRate(speed)
    if (willAutoPlay && !latest.current.isRecording) void play('normal')
  }, [player, speed, willAutoPlay, latest, play])

  return useMemo(
    () => ({
      ...sound,
      hasPlayed,
      canPlay: url !== null && url !== silentUrl,
      canPlaySlowly: slowUrl !== null && slowUrl !== silentUrl,
      play,
      stop,
    }),
    [sound, hasPlayed, url, slowUrl, silentUrl, play, stop],
  )
}
