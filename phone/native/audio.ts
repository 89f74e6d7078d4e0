import { Platform } from 'react-native'
import { Playback, type PlaybackEvent, type Source } from './playback'

/** Neither system has a state "error": a failed load is told once, in the field `error` of an update. */
const STATES = Platform.select({
  android: { empty: 'idle', loading: 'buffering', ready: 'ready', ended: 'ended', failed: 'idle' },
  default: {
    empty: 'unknown',
    loading: 'unknown',
    ready: 'readyToPlay',
    ended: 'readyToPlay',
    failed: 'readyToPlay',
  },
})

/** Every source that began to sound, in order. */
export const heard: Source[] = []
let players = 0

export class AudioPlayer extends Playback {
  readonly id = `player-${++players}`
  private source: Source | null = null

  get currentStatus() {
    return {
      id: this.id,
      playing: this.playing,
      currentTime: this.time,
      duration: this.length,
      playbackState: STATES[this.state],
      isLoaded: this.state === 'ready' || this.state === 'ended',
      isBuffering: this.state === 'loading',
      didJustFinish: false,
      error: null,
    }
  }

  replace(source: Source | null) {
    if (source === null) throw new Error('The 2nd argument cannot be cast to type AudioSource')
    this.source = source
    this.load(source)
  }

  async seekTo(seconds: number) {
    this.seek(seconds)
  }

  setPlaybackRate(rate: number) {
    this.check()
    this.playbackRate = Math.min(2, Math.max(0.1, rate))
  }

  /** Only takes it off the library's list: it sounds on, and keeps its decoder. */
  remove() {
    this.check()
  }

  protected tell(event: PlaybackEvent) {
    if (event === 'playing' && this.playing) heard.push(this.source!)
    this.emit('playbackStatusUpdate', {
      ...this.currentStatus,
      didJustFinish: event === 'end',
      error: event === 'state' && this.state === 'failed' ? this.failure : null,
    })
  }
}

export function createAudioPlayer(source: Source | null = null) {
  const player = new AudioPlayer()
  if (source !== null) player.replace(source)
  return player
}

export const setAudioModeAsync = async () => {}

export const granted = async () => ({ status: 'granted', granted: true, canAskAgain: true })
export { granted as getRecordingPermissionsAsync, granted as requestRecordingPermissionsAsync }
