import { Platform } from 'react-native'
import { beginSound, dropKeeper, endSound, forgetRest, setCategory, switchOff } from './audioOutput'
import { microphone } from './permissions'
import { Playback, type PlaybackEvent, type Source } from './playback'

const isAndroid = Platform.OS === 'android'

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
  readonly kind = 'sound'
  private source: Source | null = null

  constructor(private readonly keepsSession = false) {
    super()
  }

  get name() {
    return `The sound ${typeof this.source === 'object' ? this.source?.uri : this.source}`
  }

  play() {
    this.check()
    const mayStart = beginSound(this, this.keepsSession)
    // With nothing to play it keeps the output alone, and no decoder.
    if (this.source === null) Playback.alive.delete(this)
    else if (mayStart) super.play()
  }

  pause() {
    super.pause()
    forgetRest(this)
    if (!this.keepsSession) switchOff(this.name)
  }

  get currentStatus() {
    this.ask()
    return this.status()
  }

  private status() {
    // iOS waits for data without a change of this state.
    const state = isAndroid ? this.state : this.stage
    const isBuffering = this.state === 'loading'
    return {
      id: this.id,
      // AudioPlayer.kt:168: while it waits for data it counts as playing.
      playing: isAndroid && isBuffering ? this.isWanted : this.isRunning,
      currentTime: this.time,
      duration: this.length,
      playbackRate: this.playbackRate,
      playbackState: STATES[state],
      isLoaded: state === 'ready' || state === 'ended',
      isBuffering,
      didJustFinish: false,
      error: null,
    }
  }

  replace(source: Source | null) {
    if (source === null) throw new Error('The 2nd argument cannot be cast to type AudioSource')
    this.source = source
    this.load(source)
  }

  /** AudioPlayer.swift:198: without a tolerance iOS goes to the nearest place that costs it nothing. */
  async seekTo(seconds: number, before?: number, after?: number) {
    const isExact = isAndroid || (before === 0 && after === 0)
    const landing = this.seek(isExact ? seconds : Math.floor(seconds * 2) / 2)
    if (!isAndroid) await landing
  }

  setPlaybackRate(rate: number) {
    this.check()
    this.playbackRate = Math.min(2, Math.max(0.1, rate))
  }

  /** Only takes it off the library's list: it sounds on, and keeps its decoder. */
  remove() {
    this.check()
    dropKeeper(this)
  }

  protected tell(event: PlaybackEvent) {
    if (event === 'playing' && this.isRunning) heard.push(this.source!)
    if (event === 'playing' && !this.isRunning) endSound()
    if (event === 'end' && !this.keepsSession) switchOff(this.name)
    this.emit('playbackStatusUpdate', {
      ...this.status(),
      didJustFinish: event === 'end',
      error: event === 'state' && this.state === 'failed' ? this.failure : null,
    })
  }
}

type Options = { keepAudioSessionActive?: boolean }

export function createAudioPlayer(source: Source | null = null, options: Options = {}) {
  const player = new AudioPlayer(options.keepAudioSessionActive)
  if (source !== null) player.replace(source)
  return player
}

type Mode = { playsInSilentMode: boolean; allowsRecording: boolean }

export async function setAudioModeAsync({ playsInSilentMode, allowsRecording }: Mode) {
  setCategory(
    !playsInSilentMode ? 'soloAmbient' : allowsRecording ? 'playAndRecord' : 'playback',
    'The audio mode',
  )
}

const { get, ask } = microphone

export { ask as requestRecordingPermissionsAsync, get as getRecordingPermissionsAsync }
