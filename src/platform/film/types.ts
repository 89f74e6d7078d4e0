import type { StyleProp, ViewStyle } from 'react-native'

/**
 * "ready": it can be played. It shows a frame, unless the browser loads none before that. Waiting for data or for a seek
 * doesn't change it.
 */
export type FilmStatus = 'idle' | 'loading' | 'ready' | 'error'

/** Times are seconds of the loaded file, read from the player at the moment of asking. */
export type FilmState = {
  status: FilmStatus
  url: string | null
  currentTime: number
  /** 0 while it is unknown. */
  duration: number
  /** The time advances: not merely asked for, not waiting for data. */
  isPlaying: boolean
  /** It is meant to play and waits for data. */
  isBuffering: boolean
  isSeeking: boolean
  /** Stays true from the end of the file until it is moved or replaced. */
  hasEnded: boolean
}

export type FilmEvent =
  | { type: 'loaded'; duration: number }
  /** A view has drawn the first frame of this file. */
  | { type: 'firstFrame' }
  /** While it plays, and once after each seek. */
  | { type: 'progress'; currentTime: number }
  | { type: 'playing'; isPlaying: boolean }
  | { type: 'buffering'; isBuffering: boolean }
  | { type: 'seeked'; currentTime: number }
  | { type: 'ended' }
  | { type: 'error'; message: string }

export type FilmOptions = {
  /** Milliseconds between two "progress" events; 100 unless given. */
  progressInterval?: number
  /** A muted film leaves the audio output to the sound that plays beside it. */
  muted?: boolean
}

/** One video player. It works without a view, never starts by itself, and ignores every call once released. */
export interface Film {
  /**
   * Takes a file or an HLS stream and stands still on its frame at `startAt`. Rejects when that fails; answers
   * "replaced" when another load, `unload` or `release` came first. It has no time limit of its own.
   */
  load(url: string, options?: { startAt?: number }): Promise<'loaded' | 'replaced'>
  unload(): void
  /** "failed": nothing is loaded, or the system refuses, as browsers do with sound before the first touch. */
  play(): Promise<'played' | 'failed'>
  pause(): void
  /** Exact to the frame. Done when the frame is there, or after `SEEK_LIMIT_MS`. */
  seek(seconds: number): Promise<void>
  /** The pitch stays. Like the three below, it holds for later files too. */
  setRate(rate: number): void
  setMuted(muted: boolean): void
  setVolume(volume: number): void
  setLoop(loop: boolean): void
  /** Returns the way to stop listening. */
  on(listener: (event: FilmEvent) => void): () => void
  state(): FilmState
  release(): void
}

export type CreateFilm = (options?: FilmOptions) => Film

/** A film is drawn by one view at a time. Touches go through it. */
export type FilmViewProps = {
  film: Film
  /** Cropped to fill the view (the default), or whole. */
  cover?: boolean
  /** The system's own controls, for developer screens; they take touches. */
  controls?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

export const SEEK_LIMIT_MS = 1200
