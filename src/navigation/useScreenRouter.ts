import { useRouter } from 'expo-router'
import { useMemo } from 'react'
import { useHere } from './useHere'

/**
 * The router for whatever stands on a screen. Only the screen in front leads on: what it would open a second time, or
 * when the learner has gone elsewhere meanwhile, is dropped, and a way out waits until they are back.
 */
export function useScreenRouter(): ReturnType<typeof useRouter> {
  const router = useRouter()
  const { openBy, leaveBy } = useHere()
  return useMemo(
    () => ({
      ...router,
      push: (...to) => openBy(() => router.push(...to)),
      navigate: (...to) => openBy(() => router.navigate(...to)),
      replace: (...to) => leaveBy(() => router.replace(...to)),
      dismissTo: (...to) => leaveBy(() => router.dismissTo(...to)),
      back: (...how) => leaveBy(() => router.back(...how)),
    }),
    [router, openBy, leaveBy],
  )
}
