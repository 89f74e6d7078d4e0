import {
  createAudioPlayer as createNative,
  type AudioStatus as NativeStatus,
  setAudioModeAsync,
} from 'expo-audio'
import type { AudioModeName, CreateAudioPlayer } from './types'

export const createAudioPlayer: CreateAudioPlayer = (source = null, options = {}) => {
  const player = createNative(source, {
    updateInterval: 100,
    keepAudioSessionActive: true,
    ...options,
  })
  // The end is told once, between two polls; it is held until the next move.
  let finished = false
  // So is a failed load, and no state tells of it; it is held until the next source.
  let failed = false
  const subscription = player.addListener('playbackStatusUpdate', (status: NativeStatus) => {
    if (status.didJustFinish) finished = true
    if (status.error) failed = true
  })
  return {
    id: String(player.id),
    get currentStatus() {
      const status = player.currentStatus
      return {
        ...status,
        didJustFinish: finished || status.didJustFinish,
        playbackState: failed ? 'error' : status.playbackState,
      }
    },
    async play() {
      finished = false
      player.play()
    },
    pause: () => player.pause(),
    replace(next) {
      finished = false
      failed = false
      player.pause()
      player.replace(next)
    },
    async seekTo(seconds) {
      // On Android a sound that has ended still wants to play, and the seek would set it going.
      if (finished) player.pause()
      finished = false
      await player.seekTo(seconds)
    },
    setPlaybackRate: (rate) => player.setPlaybackRate(rate, 'high'),
    setVolume(volume) {
      player.volume = volume
    },
    setMuted(muted) {
      player.muted = muted
    },
    release() {
      subscription.remove()
      player.pause()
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
