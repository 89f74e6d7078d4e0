import type { Ref } from 'react'

export interface HostedClipHandle {
  /** Seconds. */
  time(): number
  /** Done when it would play from there. A clip that has ended goes on, if it is meant to play. */
  seekTo(seconds: number): Promise<void>
}

export interface HostedClipProps {
  /** The clip's `video_id`. Another clip needs another `key`. */
  clipId: string
  isPlaying: boolean
  rate: number
  onReady: () => void
  onEnded: () => void
  /** It was meant to play and may not, as in a browser before the first touch. */
  onRefused: () => void
  onError: () => void
  ref?: Ref<HostedClipHandle>
}
