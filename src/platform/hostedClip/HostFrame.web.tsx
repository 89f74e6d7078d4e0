import { useCallback, useEffect, useRef } from 'react'
import { getFrameAddress, listen } from './hostMessages'
import type { HostedClipProps } from './types'
import { useHostPlayer } from './useHostPlayer'

const frameStyle = { width: '100%', height: '100%', border: 0, pointerEvents: 'none' } as const

/** A clip of the video host. Touches go through it. */
export function HostFrame(props: HostedClipProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const send = useCallback((message: string) => frame.current?.contentWindow?.postMessage(message, '*'), [])
  const receive = useHostPlayer(props, send)

  useEffect(() => {
    const onMessage = (event: MessageEvent) => {
      if (event.source === frame.current?.contentWindow) receive(event.data)
    }
    window.addEventListener('message', onMessage)
    return () => window.removeEventListener('message', onMessage)
  }, [receive])

  return (
    <iframe
      ref={frame}
      title="Video"
      src={getFrameAddress(props.clipId, window.location.origin)}
      allow="autoplay; encrypted-media"
      onLoad={() => send(listen)}
      style={frameStyle}
    />
  )
}
