import type { DeliveredNotification } from '@/platform/notifications/types'

/** A chat's reminders all have one id: the time tells them apart. */
export const tapKey = ({ id, deliveredAt }: DeliveredNotification) => `${id}@${deliveredAt}`

export type TapTarget =
  | { to: 'review' }
  | { to: 'chat'; sessionId: string; nudge?: { offsetKey: string | null } }
  | { to: 'call'; sessionId: string; callId?: string }

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** Where a tap leads. Null: the app opens on whatever it showed. */
export function targetOfTap({ data }: DeliveredNotification): TapTarget | null {
  if (data.type === 'review_reminder') return { to: 'review' }
  const sessionId = textOf(data.sessionId)
  if (sessionId === undefined) return null
  switch (data.type) {
    case 'chat_reminder':
      return { to: 'chat', sessionId }
    case 'chat_nudge':
      return { to: 'chat', sessionId, nudge: { offsetKey: textOf(data.offsetKey) ?? null } }
    case 'scheduled_call':
      return { to: 'call', sessionId, callId: textOf(data.callId) }
    default:
      return null
  }
}

const extractTypeFromIdentifier = (id: string) =>
  id
    .replace(/_notification$/, '')
    .replace('_due_', '_')
    .replace(/_(sun|mon|tues|wednes|thurs|fri|satur)day$/i, '')

export function extractNotificationPayload(
  { id, title, body, data }: DeliveredNotification,
  isInFront: boolean,
) {
  const { type, ...rest } = data
  return {
    notification_id: id,
    notification_type: type || extractTypeFromIdentifier(id),
    title,
    body,
    origin: isInFront ? 'foreground' : 'background',
    ...rest,
  }
}
