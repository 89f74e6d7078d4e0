import { useCallback, useEffect, useRef, useState } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import {
  pauseAudioPlayerSafely,
  replaceAudioPlayerSourceSafely,
  seekAndPlayAudioPlayer,
} from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { timeInFront } from '@/core/timeInFront'
import { mainAudioFiles } from '../services/simulationAudioFiles'

const WATCH_MS = 30
/** A sound that stands still for this long has failed, and its button is free again. */
const STALL_LIMIT_MS = 6000

type Excerpt = {
  /** Names the row that plays. */
  id: string
  uri: string | Promise<string>
  /** Seconds; without them the whole sound. */
  startTime?: number
  endTime?: number
  speed?: number
}

/** The copy that the run has left on the device starts at once, also without a connection. */
const findCopy = async (uri: string) => (await mainAudioFiles.fetch(uri)) ?? uri

/** Plays one passage of a sound at a time, and ends it by the sound's own clock. The latest press counts. */
export function useExcerptPlayer(loggerContext: string) {
  const player = useAudioPlayer()
  const [playingId, setPlayingId] = useState<string | null>(null)
  const held = useRef<{ excerpt?: Excerpt; watch?: ReturnType<typeof setInterval>; uri?: string }>({}).current

  const stop = useCallback(() => {
    clearInterval(held.watch)
    held.excerpt = undefined
    pauseAudioPlayerSafely({ player, loggerContext })
    setPlayingId(null)
  }, [held, player, loggerContext])
  useEffect(() => stop, [stop])

  const play = async (excerpt: Excerpt) => {
    const { id, startTime = 0, endTime = Number.POSITIVE_INFINITY, speed = 1 } = excerpt
    const step = { player, loggerContext, loggerData: { id }, shouldContinue: () => held.excerpt === excerpt }
    const giveUp = () => {
      held.uri = undefined
      stop()
    }
    held.excerpt = excerpt
    setPlayingId(id)

    let hasStarted = false
    let moved = { time: -1, at: timeInFront() }
    held.watch = setInterval(() => {
      const { currentTime, didJustFinish } = player.currentStatus
      if (hasStarted && (didJustFinish || currentTime >= endTime)) stop()
      else if (currentTime !== moved.time) moved = { time: currentTime, at: timeInFront() }
      else if (timeInFront() - moved.at > STALL_LIMIT_MS) giveUp()
    }, WATCH_MS)

    const [uri] = await Promise.all([
      Promise.resolve(excerpt.uri).then(findCopy),
      AudioSessionManager.ensurePlayback({ reason: loggerContext }),
    ])
    if (!step.shouldContinue()) return
    if (held.uri !== uri && !replaceAudioPlayerSourceSafely({ ...step, source: { uri } })) return giveUp()
    held.uri = uri
    player.setPlaybackRate(speed)
    const outcome = await seekAndPlayAudioPlayer({ ...step, position: startTime })
    hasStarted = outcome === 'played'
    if (outcome === 'failed') giveUp()
  }

  /** A press on the row that plays stops it. */
  const toggle = (excerpt: Excerpt) => {
    const isPlaying = held.excerpt?.id === excerpt.id
    stop()
    if (!isPlaying) void play(excerpt)
  }

  return { playingId, toggle, stop }
}
