import { createVideoPlayer, type VideoPlayer, VideoView } from 'expo-video'
import type { ComponentProps } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { createPlayClock } from '@/platform/playClock'
import { createFilmEvents, createPendingLoad, isHlsUrl } from './filmEvents'
import {
  type CreateFilm,
  type Film,
  type FilmState,
  type FilmStatus,
  type FilmViewProps,
  SEEK_LIMIT_MS,
} from './types'

/** The player doesn't say when a seek is done: it is when the time is this near and the player ready again. */
const SEEK_TOLERANCE = 0.05
const SEEK_POLL_MS = 16

const natives = new WeakMap<Film, { player: VideoPlayer; onFirstFrame: () => void }>()

export const createFilm: CreateFilm = ({ progressInterval = 100, muted = false } = {}) => {
  const player = createVideoPlayer(null)
  const events = createFilmEvents()
  const pendingLoad = createPendingLoad()
  let status: FilmStatus = 'idle'
  let url: string | null = null
  let startAt = 0
  let isReleased = false
  let isWanted = false
  /** The system's player takes a speed for "play": it is handed over only to a film that is meant to play. */
  let rate = 1
  let hasEnded = false
  let isLooping = false
  /** Counts the files, so that what an earlier one reports late is dropped. */
  let loads = 0
  let isReplacing = false
  let seeks = 0

  const setMuted = (next: boolean) => {
    player.muted = next
    player.audioMixingMode = next ? 'mixWithOthers' : 'doNotMix'
  }
  player.timeUpdateEventInterval = progressInterval / 1000
  player.preservesPitch = true
  setMuted(muted)

  const clock = createPlayClock(() => ({ seconds: player.currentTime, speed: player.playing ? rate : 0 }))
  const getTime = () =>
    Platform.OS === 'android' ? Math.min(clock.now(), player.duration || clock.now()) : player.currentTime
  const getMotion = () => ({
    isPlaying: status === 'ready' && player.playing,
    isBuffering: status === 'ready' && isWanted && player.status === 'loading',
  })
  const state = (): FilmState => ({
    ...getMotion(),
    status,
    url,
    currentTime: status === 'ready' ? getTime() : startAt,
    duration: status === 'ready' ? player.duration : 0,
    isSeeking: seeks > 0,
    hasEnded,
  })
  const tellMotion = () => {
    clock.forget()
    events.tellMotion(getMotion())
  }
  const fail = (message: string) => {
    if (status === 'idle' || status === 'error') return
    status = 'error'
    isWanted = false
    tellMotion()
    pendingLoad.settle(new Error(message))
    events.emit({ type: 'error', message })
  }
  const moveTo = async (target: number) => {
    const load = loads
    const giveUpAt = Date.now() + SEEK_LIMIT_MS
    let hasMoved = false
    const isThere = () => {
      // Once is enough: it may play on from there. The state is true only after this question.
      hasMoved ||= Math.abs(player.currentTime - target) <= SEEK_TOLERANCE
      return hasMoved && player.status === 'readyToPlay'
    }
    seeks += 1
    hasEnded = false
    player.currentTime = target
    do await new Promise((resolve) => setTimeout(resolve, SEEK_POLL_MS))
    while (load === loads && !isThere() && Date.now() < giveUpAt)
    seeks -= 1
    clock.forget()
    return load === loads
  }
  const finishLoad = async () => {
    if (status !== 'loading' || isReplacing || seeks > 0 || player.status !== 'readyToPlay') return
    const place = startAt
    if (place > 0 && !(await moveTo(place))) return finishLoad()
    // It has been moved meanwhile.
    if (startAt !== place && !(await moveTo(startAt))) return finishLoad()
    if (status !== 'loading') return
    status = 'ready'
    pendingLoad.settle('loaded')
    events.emit({ type: 'loaded', duration: player.duration })
  }
  const forget = () => {
    loads += 1
    pendingLoad.settle('replaced')
    status = 'idle'
    url = null
    startAt = 0
    isWanted = false
    hasEnded = false
    player.pause()
    tellMotion()
  }

  const subscriptions = [
    player.addListener('statusChange', ({ status: next, error }) => {
      if (next === 'error') fail(error?.message || 'The video could not be loaded')
      else void finishLoad()
      tellMotion()
    }),
    player.addListener('playingChange', tellMotion),
    player.addListener('timeUpdate', ({ currentTime }) => {
      if (status !== 'ready' || !player.playing) return
      if (seeks === 0) clock.hear(currentTime, rate)
      events.emit({ type: 'progress', currentTime })
    }),
    player.addListener('playToEnd', () => {
      if (status !== 'ready' || isLooping) return
      hasEnded = true
      isWanted = false
      // Else a later seek would set it going.
      player.pause()
      clock.forget()
      events.emit({ type: 'progress', currentTime: getTime() })
      events.emit({ type: 'ended' })
    }),
  ]
  const whileAlive =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      if (!isReleased) act(...args)
    }

  const film: Film = {
    load(next, options) {
      if (isReleased) return Promise.resolve('replaced')
      forget()
      const load = loads
      status = 'loading'
      url = next
      startAt = Math.max(0, options?.startAt ?? 0)
      isReplacing = true
      const outcome = pendingLoad.begin()
      player.replaceAsync({ uri: next, contentType: isHlsUrl(next) ? 'hls' : 'auto' }).then(
        () => {
          if (load !== loads) return
          isReplacing = false
          void finishLoad()
        },
        (error) => load === loads && fail(error instanceof Error ? error.message : String(error)),
      )
      return outcome
    },
    unload: whileAlive(() => {
      forget()
      player.replaceAsync(null).catch(() => {})
    }),
    async play() {
      if (status === 'idle' || status === 'error') return 'failed'
      // As in a browser, a film that has ended starts again.
      if (hasEnded && !(await moveTo(0))) return 'failed'
      isWanted = true
      player.playbackRate = rate
      player.play()
      clock.forget()
      return 'played'
    },
    pause: whileAlive(() => {
      isWanted = false
      player.pause()
      tellMotion()
    }),
    async seek(seconds) {
      const target = Math.max(0, seconds)
      if (status === 'loading') startAt = target
      if (status !== 'ready' || !(await moveTo(target))) return
      const currentTime = getTime()
      events.emit({ type: 'seeked', currentTime })
      events.emit({ type: 'progress', currentTime })
    },
    setRate: whileAlive((next: number) => {
      rate = next
      clock.forget()
      if (isWanted) player.playbackRate = next
    }),
    setMuted: whileAlive(setMuted),
    setVolume: whileAlive((volume: number) => {
      player.volume = Math.min(1, Math.max(0, volume))
    }),
    setLoop: whileAlive((loop: boolean) => {
      isLooping = loop
      player.loop = loop
    }),
    on: events.on,
    state,
    release: whileAlive(() => {
      events.clear()
      forget()
      isReleased = true
      for (const subscription of subscriptions) subscription.remove()
      player.release()
    }),
  }
  natives.set(film, { player, onFirstFrame: () => events.emit({ type: 'firstFrame' }) })
  return film
}

export function FilmView({ film, cover = true, controls = false, style, testID }: FilmViewProps) {
  const native = natives.get(film)
  return (
    <View style={[styles.frame, !controls && styles.untouchable, style]} testID={testID}>
      {native && (
        <VideoView
          player={native.player as ComponentProps<typeof VideoView>['player']}
          contentFit={cover ? 'cover' : 'contain'}
          nativeControls={controls}
          // Two films may lie over each other, and neither may show black before its first frame.
          surfaceType="textureView"
          useExoShutter={false}
          onFirstFrameRender={native.onFirstFrame}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, untouchable: { pointerEvents: 'none' } })
