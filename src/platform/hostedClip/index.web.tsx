import { useCallback, useEffect, useImperativeHandle, useRef } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { getFrameAddress, hear, listen, tell } from './hostMessages'
import type { HostedClipProps } from './types'

const frameStyle = { width: '100%', height: '100%', border: 0, pointerEvents: 'none' } as const

/** A clip of the video host. Touches go through it. */
export function HostedClip({ clipId, isPlaying, rate, ref, ...listeners }: HostedClipProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const latest = useLatestRef(listeners)
  const send = useCallback((message: string) => frame.current?.contentWindow?.postMessage(message, '*'), [])

  useEffect(() => {
    const receive = (event: MessageEvent) => {
      if (event.source === frame.current?.contentWindow) hear(event.data, latest.current)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [latest])
  useEffect(() => send(tell(isPlaying ? 'playVideo' : 'pauseVideo')), [send, isPlaying])
  useEffect(() => send(tell('setPlaybackRate', rate)), [send, rate])
  useImperativeHandle(ref, () => ({ seekTo: (seconds) => send(tell('seekTo', seconds, true)) }), [send])

  return (
    <iframe
      ref={frame}
      title="Video"
      src={getFrameAddress(clipId, window.location.origin)}
      allow="autoplay; encrypted-media"
      onLoad={() => send(listen)}
      style={frameStyle}
    />
  )
}
