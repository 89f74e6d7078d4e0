import {
  useNavigation,
  useNavigationContainerRef,
  usePathname,
  useRootNavigationState,
  useRouter,
} from 'expo-router'
import { useEffect, useState } from 'react'
import { hasScreenBelow } from './legacyNavigationAdapter'
import { libraryTabPath } from './screenPaths'
import { firstSegmentOf } from './tabBar'

type State = ReturnType<typeof useRootNavigationState>
type Route = { key: string; state?: unknown }

/** What the learner saw when they last touched something. */
let touched: State | undefined

/** Notes where presses are made, for `useLeaveOpening`. */
export function useNotedPresses() {
  const container = useNavigationContainerRef()
  useEffect(() => {
    const note = () => {
      touched = container.getRootState()
    }
    window.addEventListener('pointerdown', note, true)
    window.addEventListener('keydown', note, true)
    return () => {
      window.removeEventListener('pointerdown', note, true)
      window.removeEventListener('keydown', note, true)
    }
  }, [container])
}

const routesOf = (state: unknown) => (state as State | undefined)?.routes as Route[] | undefined

function frontOf(state: unknown): string | undefined {
  const route = routesOf(state)?.[(state as State).index]
  return route && (frontOf(route.state) ?? route.key)
}

const holds = (state: unknown, key: string): boolean =>
  routesOf(state)?.some((route) => route.key === key || holds(route.state, key)) === true

/** Where a screen that was opened by its address leads back to. */
function tabOf(pathname: string) {
  const tab = firstSegmentOf(pathname)
  if (tab === 'library') return pathname.includes('/tabs/') ? '/(tabs)/story' : libraryTabPath(undefined)
  return tab === 'home' || tab === 'story' || tab === 'me' ? (`/(tabs)/${tab}` as const) : undefined
}

/**
 * The way back from a screen that hasn't come yet: to the one on which it was opened, also in another tab, and whatever
 * lies between them. Nothing when there is none.
 */
export function useLeaveOpening(): (() => void) | undefined {
  const [origin] = useState(touched)
  const container = useNavigationContainerRef()
  const navigation = useNavigation()
  const router = useRouter()
  const tab = tabOf(usePathname())
  const from = frontOf(origin)
  const now = useRootNavigationState()
  if (origin && from && from !== frontOf(now) && holds(now, from))
    return () => {
      // First, because the browser's history goes along with it.
      if (container.canGoBack()) container.goBack()
      container.dispatch({ type: 'RESET', payload: origin, target: origin.key })
    }
  if (hasScreenBelow(navigation)) return () => navigation.goBack()
  return tab && (() => router.replace(tab))
}
