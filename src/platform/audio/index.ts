import {
  createAudioPlayer as createNative,
  type AudioStatus as NativeStatus,
  setAudioModeAsync,
} from 'expo-audio'
import { Platform } from 'react-native'
import { createPlayClock } from '@/platform/playClock'
import type { AudioModeName, CreateAudioPlayer } from './types'

const UPDATE_MS = 100

export const createAudioPlayer: CreateAudioPlayer = (source = null, options = {}) => {
  // Else each end and each pause would take the output away from films and the microphone.
  const player = createNative(source, { ...options, updateInterval: UPDATE_MS, keepAudioSessionActive: true })
  // The end is told once, between two polls; it is held until the next move.
  let finished = false
  // So is a failed load, and no state tells of it; it is held until the next source.
  let failed = false
  let isWanted = false
  let told: NativeStatus
  const speedOf = ({ playing, isBuffering, playbackRate }: NativeStatus) =>
    playing && !isBuffering ? playbackRate : 0
  const clock = createPlayClock(() => {
    told = player.currentStatus
    return { seconds: told.currentTime, speed: speedOf(told) }
  })
  const subscription = player.addListener('playbackStatusUpdate', (status: NativeStatus) => {
    if (status.didJustFinish) {
      finished = true
      isWanted = false
    }
    if (status.error) failed = true
    // When the app comes back, the library goes on with what it has paused, also if nobody wants it any more.
    if (status.playing && !isWanted) player.pause()
    told = status
    clock.hear(status.currentTime, speedOf(status))
  })
  /** Android tells every change by itself. */
  const look = (): NativeStatus => {
    if (Platform.OS !== 'android') return player.currentStatus
    const currentTime = clock.now()
    return { ...told, currentTime: Math.min(currentTime, told.duration || currentTime) }
  }
  const start = async () => {
    finished = false
    isWanted = true
    player.play()
    clock.forget()
  }

  return {
    id: String(player.id),
    get currentStatus() {
      const status = look()
      return {
        ...status,
        didJustFinish: finished || status.didJustFinish,
        playbackState: failed ? 'error' : status.playbackState,
      }
    },
    play() {
      const started = start()
      // During a phone call the system refuses. Whoever doesn't wait for the answer needn't know.
      started.catch(() => {})
      return started
    },
    pause() {
      isWanted = false
      player.pause()
      clock.forget()
    },
    replace(next) {
      finished = false
      failed = false
      isWanted = false
      player.pause()
      player.replace(next)
      clock.forget()
    },
    async seekTo(seconds) {
      // On Android a sound that has ended still wants to play, and the seek would set it going.
      if (finished) player.pause()
      finished = false
      // Without a tolerance of nothing, iOS moves to some place near by.
      await player.seekTo(seconds, 0, 0)
      clock.forget()
    },
    setPlaybackRate(rate) {
      player.setPlaybackRate(rate, 'high')
      clock.forget()
    },
    setVolume(volume) {
      player.volume = volume
    },
    setMuted(muted) {
      player.muted = muted
    },
    release() {
      subscription.remove()
      player.pause()
      clock.forget()
      // The first takes it off the library's list, the second frees its decoder.
      player.remove()
      player.release()
    },
  }
}

/** Sound is heard in silent mode too, stops with the app, and shares the output with no other app. */
export const setAudioMode = (mode: AudioModeName): Promise<void> =>
  setAudioModeAsync({
    playsInSilentMode: true,
    allowsRecording: mode === 'recording',
    shouldPlayInBackground: false,
    shouldRouteThroughEarpiece: false,
    interruptionMode: 'doNotMix',
  })

// Before the first sound: a phone that is switched to silent would swallow it.
setAudioMode('playback').catch(() => {})
