import { router, usePathname } from 'expo-router'
import { useEffect } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { isModalPath } from '@/navigation/isModalPath'
import { routeTaps } from './services/routeTaps'

/** Takes the learner from a tapped notification to its screen. */
export function NotificationNavigationHandler() {
  const pathname = useLatestRef(usePathname())
  useEffect(
    () =>
      routeTaps(() => {
        // The screen would take the modal's place otherwise, in a second set of tabs.
        if (isModalPath(pathname.current) || pathname.current === '/fake-incoming-call') router.dismissAll()
      }),
    [pathname],
  )
  return null
}
