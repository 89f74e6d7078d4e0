import { useGlobalSearchParams, useSegments } from 'expo-router'
import { useEffect, useRef } from 'react'
import { LoggerService } from '@/core/loggerService'
import {
  buildNavigationScreenProperties,
  getRouterRoutePath,
  getRouterScreenName,
} from '@/navigation/screenNames'
import { analytics } from '@/platform/analytics'

/** Reports each change of screen. Nothing else does. */
export function RouterScreenTracker() {
  const segments: string[] = useSegments()
  const routeParams = useGlobalSearchParams()
  const lastScreen = useRef<string>(undefined)

  useEffect(() => {
    // The launch picture: nobody has opened a screen yet.
    if (segments.length === 0) return
    const screen = getRouterScreenName(segments)
    const previousRouteName = lastScreen.current
    if (screen === previousRouteName) return
    lastScreen.current = screen
    const routePath = getRouterRoutePath(segments)
    analytics.screen(screen, buildNavigationScreenProperties({ routePath, previousRouteName, routeParams }))
    LoggerService.debug('PostHog', `Screen: ${routePath} (from: ${previousRouteName})`)
  }, [segments, routeParams])

  return null
}
