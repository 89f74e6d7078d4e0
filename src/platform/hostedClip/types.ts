import type { Ref } from 'react'

export type HostedClipState = 'playing' | 'paused' | 'ended'

export interface HostedClipHandle {
  /** Seconds. */
  seekTo(seconds: number): void
}

export interface HostedClipProps {
  /** The clip's id at the video host. */
  clipId: string
  isPlaying: boolean
  rate: number
  onReady: () => void
  onState: (state: HostedClipState) => void
  /** Seconds; several times a second while it plays. */
  onTime: (seconds: number) => void
  ref?: Ref<HostedClipHandle>
}
