import { peekRoutePayload } from './routePayloadRegistry'

/** Whether an address led to what can't be shown again: its payload went with it, or it was a phone that rang. */
export function isOver(url: string): boolean {
  const { pathname, searchParams } = new URL(url)
  const payloadId = searchParams.get('payloadId')
  return pathname === '/fake-incoming-call' || (payloadId !== null && peekRoutePayload(payloadId) === null)
}
