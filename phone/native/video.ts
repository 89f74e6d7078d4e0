import { createElement, useEffect } from 'react'
import { Platform, View, type ViewProps } from 'react-native'
import { Playback, type PlaybackEvent, type Source } from './playback'

const STATUS = {
  empty: 'idle',
  loading: 'loading',
  ready: 'readyToPlay',
  ended: Platform.OS === 'android' ? 'idle' : 'readyToPlay',
  failed: 'error',
}

class VideoPlayer extends Playback {
  timeUpdateEventInterval = 0

  get status() {
    this.check()
    return STATUS[this.state]
  }

  get duration() {
    this.check()
    return this.length
  }

  get currentTime() {
    this.check()
    return this.time
  }

  set currentTime(seconds) {
    this.seek(seconds)
  }

  /** Settles when the source is handed over, not when it is loaded. */
  async replaceAsync(source: Source | null) {
    this.load(source)
  }

  protected tell(event: PlaybackEvent) {
    const error = this.state === 'failed' ? { message: this.failure } : undefined
    if (event === 'state') this.emit('statusChange', { status: this.status, error })
    if (event === 'playing') this.emit('playingChange', { isPlaying: this.playing })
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
  return createElement(View, { style })
}
