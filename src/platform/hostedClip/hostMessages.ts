/** The host's player in a frame, without controls of its own; it is steered by messages. */
export const getFrameAddress = (clipId: string, origin: string): string =>
  `https://www.youtube.com/embed/${encodeURIComponent(clipId)}?${new URLSearchParams({
    enablejsapi: '1',
    playsinline: '1',
    controls: '0',
    disablekb: '1',
    rel: '0',
    origin,
  })}`

export const listen = JSON.stringify({ event: 'listening', id: 1, channel: 'widget' })
export const tell = (func: string, ...args: unknown[]): string =>
  JSON.stringify({ event: 'command', func, args })

type HostMessage = { event?: string; info?: unknown }

/** What the frame says; anything else that arrives is none of its messages. */
export function hear(message: unknown): HostMessage {
  try {
    return (typeof message === 'string' && JSON.parse(message)) || {}
  } catch {
    return {}
  }
}
