import type { HostedClipProps, HostedClipState } from './types'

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

const states: Record<number, HostedClipState> = { 0: 'ended', 1: 'playing', 2: 'paused' }

/** Passes on what the frame says; anything else that arrives is none of its messages. */
export function hear(
  message: unknown,
  { onReady, onState, onTime }: Pick<HostedClipProps, 'onReady' | 'onState' | 'onTime'>,
): void {
  if (typeof message !== 'string') return
  try {
    const { event, info } = JSON.parse(message) as { event?: string; info?: unknown }
    if (event === 'onReady') onReady()
    const state = event === 'onStateChange' && states[Number(info)]
    if (state) onState(state)
    const time = (info as { currentTime?: unknown } | null)?.currentTime
    if (event === 'infoDelivery' && typeof time === 'number') onTime(time)
  } catch {}
}
