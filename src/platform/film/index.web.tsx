import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { createMediaElement } from '@/platform/pressedMedia'
import { attachStream, playsStreams } from './attachStream'
import { createFilmEvents, createPendingLoad, isHlsUrl } from './filmEvents'
import {
  type CreateFilm,
  type Film,
  type FilmState,
  type FilmStatus,
  type FilmViewProps,
  SEEK_LIMIT_MS,
} from './types'

/** Safari on phones stops loading before there is a frame, and goes on when the film is played. */
const HELD_BACK_MS = 500

const elements = new WeakMap<Film, HTMLVideoElement>()

function createElement(muted: boolean) {
  const element = createMediaElement('video')
  element.playsInline = true
  element.preload = 'auto'
  element.preservesPitch = true
  element.disablePictureInPicture = true
  element.muted = muted
  Object.assign(element.style, { position: 'absolute', inset: '0', width: '100%', height: '100%' })
  return element
}

/** A wrapper round the browser's own player, which belongs to the film and is only lent to a view. */
export const createFilm: CreateFilm = ({ progressInterval = 100, muted = false } = {}) => {
  const element = createElement(muted)
  const events = createFilmEvents()
  const pendingLoad = createPendingLoad()
  let status: FilmStatus = 'idle'
  let url: string | null = null
  let startAt = 0
  let isReleased = false
  let detachStream: (() => void) | undefined
  let progressTimer: ReturnType<typeof setInterval> | undefined
  let heldBackTimer: ReturnType<typeof setTimeout> | undefined

  const state = (): FilmState => {
    const isWanted = status === 'ready' && !element.paused && !element.ended
    const isBuffering = isWanted && element.readyState < HTMLMediaElement.HAVE_FUTURE_DATA
    return {
      status,
      url,
      currentTime: status === 'loading' ? startAt : element.currentTime,
      duration: Number.isFinite(element.duration) ? element.duration : 0,
      isPlaying: isWanted && !isBuffering,
      isBuffering,
      isSeeking: element.seeking,
      hasEnded: status === 'ready' && element.ended,
    }
  }
  const tellProgress = () => events.emit({ type: 'progress', currentTime: element.currentTime })
  const tellMotion = () => {
    const now = state()
    if (now.isPlaying) progressTimer ??= setInterval(tellProgress, progressInterval)
    else {
      clearInterval(progressTimer)
      progressTimer = undefined
    }
    events.tellMotion(now)
  }
  const fail = (message: string) => {
    if (status === 'idle' || status === 'error') return
    status = 'error'
    element.pause()
    tellMotion()
    pendingLoad.settle(new Error(message))
    events.emit({ type: 'error', message })
  }
  const hasFrame = () => !element.seeking && element.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA
  const isHeldBack = () =>
    !detachStream &&
    element.readyState === HTMLMediaElement.HAVE_METADATA &&
    element.networkState === HTMLMediaElement.NETWORK_IDLE
  const finishLoad = () => {
    if (status !== 'loading') return
    status = 'ready'
    pendingLoad.settle('loaded')
    events.emit({ type: 'loaded', duration: state().duration })
    if (hasFrame()) events.emit({ type: 'firstFrame' })
  }
  const unload = () => {
    pendingLoad.settle('replaced')
    if (status === 'idle') return
    status = 'idle'
    url = null
    detachStream?.()
    detachStream = undefined
    element.pause()
    element.removeAttribute('src')
    element.load()
    tellMotion()
  }

  element.addEventListener('loadedmetadata', () => {
    if (status === 'loading' && startAt > 0) element.currentTime = startAt
  })
  element.addEventListener('seeked', () => {
    if (status !== 'ready') return
    events.emit({ type: 'seeked', currentTime: element.currentTime })
    tellProgress()
  })
  for (const name of ['loadeddata', 'canplay', 'seeked'])
    element.addEventListener(name, () => hasFrame() && finishLoad())
  for (const name of ['loadedmetadata', 'suspend'])
    element.addEventListener(name, () => {
      clearTimeout(heldBackTimer)
      heldBackTimer = setTimeout(() => isHeldBack() && finishLoad(), HELD_BACK_MS)
    })
  for (const name of ['playing', 'pause', 'waiting', 'canplay', 'seeked']) {
    element.addEventListener(name, tellMotion)
  }
  element.addEventListener('ended', () => {
    tellMotion()
    tellProgress()
    events.emit({ type: 'ended' })
  })
  element.addEventListener('error', () => fail(element.error?.message || 'The video could not be loaded'))

  const film: Film = {
    load(next, options) {
      if (isReleased) return Promise.resolve('replaced')
      unload()
      status = 'loading'
      url = next
      startAt = Math.max(0, options?.startAt ?? 0)
      const outcome = pendingLoad.begin()
      if (isHlsUrl(next) && !playsStreams(element)) {
        detachStream = attachStream(element, next, fail)
      } else element.src = next
      return outcome
    },
    unload,
    async play() {
      if (status === 'idle' || status === 'error') return 'failed'
      try {
        await element.play()
        return 'played'
      } catch (error) {
        // A pause that comes before the first frame has moved is no refusal.
        return error instanceof DOMException && error.name === 'AbortError' ? 'played' : 'failed'
      }
    },
    pause: () => element.pause(),
    seek(seconds) {
      const target = Math.max(0, seconds)
      if (status === 'loading') {
        startAt = target
        if (element.readyState >= HTMLMediaElement.HAVE_METADATA) element.currentTime = target
      }
      if (status !== 'ready') return Promise.resolve()
      return new Promise((resolve) => {
        const done = () => {
          clearTimeout(limit)
          element.removeEventListener('seeked', done)
          resolve()
        }
        const limit = setTimeout(done, SEEK_LIMIT_MS)
        element.addEventListener('seeked', done)
        element.currentTime = target
      })
    },
    setRate(rate) {
      // A new file starts at the default rate.
      element.defaultPlaybackRate = rate
      element.playbackRate = rate
    },
    setMuted(next) {
      element.muted = next
    },
    setVolume(volume) {
      element.volume = Math.min(1, Math.max(0, volume))
    },
    setLoop(loop) {
      element.loop = loop
    },
    on: events.on,
    state,
    release() {
      isReleased = true
      events.clear()
      unload()
    },
  }
  elements.set(film, element)
  return film
}

export function FilmView({ film, cover = true, controls = false, style, testID }: FilmViewProps) {
  const frame = useRef<ViewInstance>(null)
  useLayoutEffect(() => {
    const element = elements.get(film)
    const host = frame.current as unknown as HTMLElement | null
    if (!element || !host) return
    element.style.objectFit = cover ? 'cover' : 'contain'
    element.controls = controls
    element.setAttribute('aria-hidden', String(!controls))
    host.append(element)
    return () => {
      if (element.parentNode === host) element.remove()
    }
  }, [film, cover, controls])
  return <View ref={frame} style={[styles.frame, !controls && styles.untouchable, style]} testID={testID} />
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, untouchable: { pointerEvents: 'none' } })
