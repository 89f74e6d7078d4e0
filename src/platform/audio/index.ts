import {
  createAudioPlayer as createNative,
  type AudioStatus as NativeStatus,
  setAudioModeAsync,
} from 'expo-audio'
import { Platform } from 'react-native'
import { timeInFront } from '@/core/timeInFront'
import { appState } from '@/platform/appState'
import { createPlayClock } from '@/platform/playClock'
import type { AudioModeName, CreateAudioPlayer } from './types'

const UPDATE_MS = 100
/** A loaded sound that is meant to play but is silent for so long was stopped by the system, or may not start. */
const SILENCED_MS = 1000

const isIos = Platform.OS === 'ios'
const isInFront = () => appState.current() === 'active'

/**
 * On iOS the library switches the output off with the last player that has sounded, and films and the microphone
 * with it. This one is never heard and never leaves. On Android it would keep other apps silent after ours was left.
 */
let keeper: ReturnType<typeof createNative> | undefined
function keepOutput() {
  if (!isIos || keeper) return
  keeper = createNative(null, { keepAudioSessionActive: true })
  keeper.play()
}

export const createAudioPlayer: CreateAudioPlayer = (source = null, options = {}) => {
  const player = createNative(source, {
    ...options,
    updateInterval: UPDATE_MS,
    // Else each end and each pause would take the output away from films and the microphone.
    keepAudioSessionActive: isIos,
  })
  // The end is told once, between two polls; it is held until the next move.
  let finished = false
  // So is a failed load, and no state tells of it; it is held until the next source.
  let failed = false
  let isWanted = false
  let silentSince: number | null = null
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
    if (isIos) return player.currentStatus
    const currentTime = clock.now()
    return { ...told, currentTime: Math.min(currentTime, told.duration || currentTime) }
  }
  const start = async () => {
    finished = false
    isWanted = true
    silentSince = null
    keepOutput()
    if (isInFront()) player.play()
    clock.forget()
  }
  /** The system tells nobody that it silences a sound, as for a phone call. It is over then, or all would wait for it. */
  const endIfSilenced = ({ isLoaded, isBuffering, playing }: NativeStatus) => {
    if (!isWanted || !isLoaded || isBuffering || playing) silentSince = null
    else silentSince ??= timeInFront()
    if (silentSince === null || timeInFront() - silentSince < SILENCED_MS) return
    finished = true
    isWanted = false
    player.pause()
  }
  // What falls due while the learner is away is heard when they return.
  const stopFollowing = appState.on((state) => {
    if (!isWanted) return
    if (state === 'background') player.pause()
    if (state === 'active' && !look().playing) player.play()
    clock.forget()
  })

  return {
    id: String(player.id),
    get currentStatus() {
      const status = look()
      endIfSilenced(status)
      return {
        ...status,
        // One that waits for the learner's return is like one that loads.
        isBuffering: status.isBuffering || (isWanted && !status.playing && !isInFront()),
        didJustFinish: finished || status.didJustFinish,
        playbackState: failed ? 'error' : status.playbackState,
      }
    },
    play() {
      const started = start()
      // Whoever doesn't wait for the answer needn't know of a refusal.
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
      stopFollowing()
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
