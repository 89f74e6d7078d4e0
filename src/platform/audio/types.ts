/** A sound of the app (what importing the file gives), or an address. */
export type AudioSource = number | string | { uri: string }

export type AudioStatus = {
  id: string
  /** Seconds. */
  currentTime: number
  duration: number
  playbackState: string
  timeControlStatus: string
  reasonForWaitingToPlay: string
  mute: boolean
  /** Sound is heard: not merely asked for, not waiting for data. */
  playing: boolean
  loop: boolean
  /** Stays true from the end of the sound until it is played again, moved or replaced. */
  didJustFinish: boolean
  isBuffering: boolean
  /** More of the file is on its way, whether it plays or not. Phones don't tell. */
  isFetching?: boolean
  isLoaded: boolean
  playbackRate: number
  shouldCorrectPitch: boolean
}

type AudioPlayerOptions = {
  /** Seconds to load ahead. */
  preferredForwardBufferDuration?: number
}

/** Any call may throw once the player is released. */
export interface AudioPlayer {
  readonly id: string
  readonly currentStatus: AudioStatus
  /** Rejects when the system refuses, as browsers do before the first touch; safe to leave unawaited. */
  play(): Promise<void>
  pause(): void
  /** The new sound is at its start and silent until it is played. */
  replace(source: AudioSource): void
  seekTo(seconds: number): Promise<void>
  /** The pitch stays. */
  setPlaybackRate(rate: number): void
  setVolume(volume: number): void
  setMuted(muted: boolean): void
  release(): void
}

export type CreateAudioPlayer = (source?: AudioSource | null, options?: AudioPlayerOptions) => AudioPlayer

export type AudioModeName = 'playback' | 'recording'
