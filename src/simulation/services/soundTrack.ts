import { createQuietPlayer } from '@/core/audio/listening'
import { LoggerService } from '@/core/loggerService'
import { wait } from '@/core/wait'
import type { SoundSample } from '../model/soundSync'
import { mainAudioFiles } from './simulationAudioFiles'

const CATEGORY = 'useVideoPlayback'
/** Nearer than this to where it should be, the sound is not moved. */
const PLACE_TOLERANCE = 0.05
const FREE_LINE_POLL_MS = 500

const warn = (message: string) => (error: unknown) => LoggerService.warn(CATEGORY, message, { error })

type Track = {
  url: string
  copy: string | null
  source: string | null
  /** The copy is made or on its way. One that won't play isn't made again. */
  isKept: boolean
}

/**
 * The sound beside a muted film. The first time it streams. Its copy is made when the film rests and the line is free,
 * and plays from then on.
 */
export function createSoundTrack() {
  const player = createQuietPlayer(null, {
    preferredForwardBufferDuration: 60,
  })
  let track: Track | null = null
  let speed = 1
  let place = 0
  let refusals = 0
  let isWanted = false
  /** Counts starts and stops: a start that was still seeking is dropped by the next. */
  let moves = 0

  const seek = async (seconds: number) => {
    if (Math.abs(player.currentStatus.currentTime - seconds) <= PLACE_TOLERANCE) return
    await player.seekTo(seconds).catch(warn('Failed to seek separated audio before play'))
  }
  const attach = (own: Track, source: string) => {
    own.source = source
    player.replace(source)
    player.setPlaybackRate(speed)
    void seek(place)
  }
  const isBroken = () => ['error', 'failed'].includes(player.currentStatus.playbackState)
  const hold = () => {
    moves += 1
    isWanted = false
    player.pause()
  }
  const takeCopy = () => {
    if (track?.copy && track.source !== track.copy) attach(track, track.copy)
  }

  return {
    /** Null: there is nothing to play. */
    open(url: string | null, at: number) {
      hold()
      place = at
      const own: Track | null = url ? { url, copy: null, source: null, isKept: false } : null
      track = own
      if (!own) return
      void mainAudioFiles.find(own.url).then((copy) => {
        if (track !== own || own.source) return
        own.copy = copy
        attach(own, copy ?? own.url)
      })
    },
    /** The film rests. The copy is made as soon as the stream leaves the line to it. */
    async keep() {
      const own = track
      if (!own || own.copy || own.isKept) return
      own.isKept = true
      while (track === own && player.currentStatus.isFetching) await wait(FREE_LINE_POLL_MS)
      if (track !== own) return
      own.copy = await mainAudioFiles.fetch(own.url)
      own.isKept = own.copy !== null
      if (track === own && !isWanted) takeCopy()
    },
    /** Silent, and ready to start at a place. */
    async park(at: number) {
      hold()
      place = at
      refusals = 0
      takeCopy()
      if (track?.source) await seek(at)
    },
    async start(at: number) {
      moves += 1
      const move = moves
      isWanted = true
      place = at
      await seek(at)
      if (move !== moves) return
      await player.play().catch((error: unknown) => {
        if (move !== moves) return
        refusals += 1
        warn('Audio player play failed')(error)
      })
    },
    hold,
    /**
     * A copy that won't play is thrown away, a broken stream asked for again. One that is merely late goes on, unless
     * it `isGivenUp`: a dead line says nothing.
     */
    reload(at: number, { isGivenUp = false } = {}) {
      if (!track) return
      hold()
      place = at
      const isCopy = track.copy !== null && track.source === track.copy
      if (isCopy) {
        void mainAudioFiles.drop(track.url)
        track.copy = null
      }
      if (isCopy || isGivenUp || isBroken()) attach(track, track.copy ?? track.url)
    },
    setSpeed(next: number) {
      speed = next
      player.setPlaybackRate(next)
    },
    sample(): SoundSample {
      const { currentTime, duration, playing, isLoaded } = player.currentStatus
      const isAttached = Boolean(track?.source)
      return {
        time: currentTime,
        isPlaying: isAttached && playing,
        isLoaded: isAttached && isLoaded,
        isBroken: !track || (isAttached && isBroken()),
        hasEnded: isAttached && duration > 0 && currentTime >= duration - PLACE_TOLERANCE,
        refusals,
      }
    },
    release() {
      hold()
      track = null
      player.release()
    },
  }
}

export type SoundTrack = ReturnType<typeof createSoundTrack>
