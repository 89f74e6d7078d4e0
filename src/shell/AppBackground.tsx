import { useEffect } from 'react'
import { CallKeepBootstrap } from '@/calls/CallKeepBootstrap'
import { NotificationAnalyticsHandler } from '@/notifications/NotificationAnalyticsHandler'
import { NotificationNavigationHandler } from '@/notifications/NotificationNavigationHandler'
import { RouterScreenTracker } from '@/notifications/RouterScreenTracker'
import { NotificationHost } from '@/platform/notifications'
import { AppLifecycleTracker } from './AppLifecycleTracker'
import { AttributionHandler } from './AttributionHandler'
import { startAppServices } from './appServices'
import { QAOverlays } from './QAOverlays'

/** Everything that draws no screen. It is loaded on its own, after the first one. */
export function AppBackground() {
  useEffect(startAppServices, [])
  return (
    <>
      <AttributionHandler />
      <NotificationAnalyticsHandler />
      <NotificationNavigationHandler />
      <NotificationHost />
      <AppLifecycleTracker />
      <CallKeepBootstrap />
      <RouterScreenTracker />
      <QAOverlays />
    </>
  )
}
