import { Asset } from 'expo-asset'
import { createMediaElement } from '@/platform/pressedMedia'
import type { AudioModeName, AudioSource, AudioStatus, CreateAudioPlayer } from './types'

const SEEK_LIMIT_MS = 1500
let players = 0

function addressOf(source: AudioSource): string {
  if (typeof source === 'string') return source
  return typeof source === 'number' ? Asset.fromModule(source).uri : source.uri
}

/** A wrapper round the browser's own player: refusals are reported, seeks are awaited, the pitch stays. */
export const createAudioPlayer: CreateAudioPlayer = (source, _options) => {
  players += 1
  const id = `audio-${players}`
  const element = createMediaElement('audio')
  element.preload = 'auto'
  element.preservesPitch = true
  let released = false
  let finished = false
  let rate = 1
  element.addEventListener('ended', () => {
    finished = true
  })

  const open = () => {
    if (released) throw new Error(`Audio player ${id} is released`)
    return element
  }
  const load = (next: AudioSource) => {
    element.src = addressOf(next)
    element.playbackRate = rate
  }
  if (source) load(source)

  return {
    id,
    get currentStatus(): AudioStatus {
      const { paused, ended, readyState, networkState, duration, currentTime, muted, loop, error } = open()
      const wanted = !paused && !ended
      const buffering = wanted && readyState < HTMLMediaElement.HAVE_FUTURE_DATA
      return {
        id,
        currentTime,
        duration: Number.isFinite(duration) ? duration : 0,
        playbackState: error ? 'error' : finished ? 'ended' : readyState === 0 ? 'idle' : 'ready',
        timeControlStatus: buffering ? 'waiting' : wanted ? 'playing' : 'paused',
        reasonForWaitingToPlay: buffering ? 'buffering' : '',
        mute: muted,
        playing: wanted && !buffering,
        loop,
        didJustFinish: finished,
        isBuffering: buffering,
        isFetching: networkState === HTMLMediaElement.NETWORK_LOADING,
        isLoaded: !error && readyState >= HTMLMediaElement.HAVE_CURRENT_DATA,
        playbackRate: rate,
        shouldCorrectPitch: true,
      }
    },
    play() {
      try {
        finished = false
        const started = open().play()
        // Whoever does not wait for the answer must not leave an unhandled refusal behind.
        started.catch(() => {})
        return started
      } catch (error) {
        const refused = Promise.reject(error)
        refused.catch(() => {})
        return refused
      }
    },
    pause: () => open().pause(),
    replace(next) {
      open().pause()
      finished = false
      load(next)
    },
    seekTo(seconds) {
      const target = open()
      finished = false
      if (target.readyState === 0 || target.currentTime === seconds) {
        if (target.currentTime !== seconds) target.currentTime = seconds
        return Promise.resolve()
      }
      return new Promise((resolve) => {
        const done = () => {
          clearTimeout(limit)
          target.removeEventListener('seeked', done)
          resolve()
        }
        const limit = setTimeout(done, SEEK_LIMIT_MS)
        target.addEventListener('seeked', done)
        target.currentTime = seconds
      })
    },
    setPlaybackRate(next) {
      rate = next
      open().playbackRate = next
    },
    setVolume(volume) {
      open().volume = Math.min(1, Math.max(0, volume))
    },
    setMuted(muted) {
      open().muted = muted
    },
    release() {
      if (released) return
      element.pause()
      element.removeAttribute('src')
      element.load()
      released = true
    },
  }
}

/** A browser decides by itself where sound goes. */
export const setAudioMode = async (_mode: AudioModeName): Promise<void> => {}
