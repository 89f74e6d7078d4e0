import { createElement, useEffect } from 'react'
import { Platform, View, type ViewProps } from 'react-native'
import { beginFilm, setFilmCategory } from './audioOutput'
import { Playback, type PlaybackEvent, type Source } from './playback'

const isAndroid = Platform.OS === 'android'

const STATUS = {
  empty: 'idle',
  loading: 'loading',
  ready: 'readyToPlay',
  ended: isAndroid ? 'idle' : 'readyToPlay',
  failed: 'error',
}

class VideoPlayer extends Playback {
  readonly kind = 'film'
  readonly name = 'A film'
  timeUpdateEventInterval = 0

  /** VideoPlayer.swift:29: the system's player takes a rate for "play". */
  protected rated() {
    if (!isAndroid) this.goOn()
  }

  get muted() {
    return this.isMuted
  }
  /** VideoPlayer.swift:86 */
  set muted(muted) {
    this.isMuted = muted
    setFilmCategory()
  }

  get status() {
    this.check()
    return STATUS[this.state]
  }

  get duration() {
    this.check()
    return this.length
  }

  get currentTime() {
    this.ask()
    return this.time
  }
  set currentTime(seconds) {
    void this.seek(seconds)
  }

  /** Settles when the source is handed over, not when it is loaded. */
  async replaceAsync(source: Source | null) {
    this.load(source)
  }

  protected tell(event: PlaybackEvent) {
    const error = this.state === 'failed' ? { message: this.failure } : undefined
    if (event === 'state') this.emit('statusChange', { status: this.status, error })
    if (event === 'playing') {
      setFilmCategory()
      if (this.isHeard) beginFilm()
      this.emit('playingChange', { isPlaying: this.isRunning })
    }
    if (event === 'time' && this.timeUpdateEventInterval) this.emit('timeUpdate', { currentTime: this.time })
    if (event === 'end') this.emit('playToEnd')
  }
}

export function createVideoPlayer(source: Source | null) {
  const player = new VideoPlayer()
  if (source !== null) void player.replaceAsync(source)
  return player
}

type Props = ViewProps & { player: VideoPlayer; onFirstFrameRender?: () => void }

export function VideoView({ player, onFirstFrameRender, style }: Props) {
  useEffect(
    () =>
      player.addListener('statusChange', ({ status }: { status: string }) => {
        if (status === STATUS.ready) onFirstFrameRender?.()
      }).remove,
    [player, onFirstFrameRender],
  )
  return createElement(View, { style, nativeID: 'film' })
}
