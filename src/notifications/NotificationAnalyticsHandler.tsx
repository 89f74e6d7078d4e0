import { useEffect } from 'react'
import { NotificationEvents } from '@/core/analyticsEvents'
import { captureEvent } from '@/core/usePostHogCapture'
import { appState } from '@/platform/appState'
import { notifications } from '@/platform/notifications'
import type { DeliveredNotification } from '@/platform/notifications/types'
import { extractNotificationPayload } from './model/taps'
import { listenToTaps } from './services/listenToTaps'

const report = (event: string, timeName: string) => (notification: DeliveredNotification) =>
  captureEvent(event, {
    ...extractNotificationPayload(notification, appState.current() === 'active'),
    [timeName]: new Date().toISOString(),
  })

/** Reports the notifications that arrive while the app runs, and those that are opened. */
export function NotificationAnalyticsHandler() {
  useEffect(() => notifications.onReceived(report(NotificationEvents.RECEIVED, 'received_timestamp')), [])
  useEffect(() => listenToTaps(report(NotificationEvents.OPENED, 'open_timestamp')), [])
  return null
}
