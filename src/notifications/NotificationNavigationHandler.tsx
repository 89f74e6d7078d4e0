import { router, usePathname } from 'expo-router'
import { useEffect } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { routeTaps } from './services/routeTaps'

/** Takes the learner from a tapped notification to its screen. */
export function NotificationNavigationHandler() {
  const pathname = useLatestRef(usePathname())
  useEffect(
    () =>
      routeTaps(() => {
        // The screen would take the modal's place otherwise, in a second set of tabs.
        if (/-modal$|^\/fake-incoming-call$/.test(pathname.current)) router.dismissAll()
      }),
    [pathname],
  )
  return null
}
