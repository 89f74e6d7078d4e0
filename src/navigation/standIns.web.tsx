import { useLocalSearchParams, useNavigationContainerRef, usePathname } from 'expo-router'
import { type RouteNode, useRouteNode } from 'expo-router/build/Route'
import { useRoute } from 'expo-router/react-navigation'
import {
  type ComponentType,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react'
import { StyleSheet, View } from 'react-native'
import { play } from '@/ui/keyframes'
import { SystemBack } from '@/ui/SystemBack'
import { semanticColors } from '@/ui/semanticColors'
import { useTouchShield } from '@/ui/useTouchShield'
import { WaitingPage } from '@/ui/WaitingPage'
import { isModalPath } from './isModalPath'
import { asModalRoutePayload } from './modalRoutePayload'
import { readStringParam } from './routeParamReaders'
import { peekRoutePayload } from './routePayloadRegistry'
import { createScreenScript, type ScreenScript } from './screenScript'
import { hasTabBar, isDarkPath } from './tabBar'
import { useLeaveOpening, useNotedPresses } from './useLeaveOpening'

/**
 * In a browser each screen, and each navigator, is a script of its own. The router would keep the old screen until a
 * navigator's script is there, and show nothing while a screen is fetched and first drawn. So it is handed a component
 * at once, in which a waiting page stands until the screen does.
 */
export function useStandIns() {
  const root = useRouteNode()
  useMemo(() => root?.children.forEach(standInFor), [root])
  useNotedPresses()
}

/** Each screen's script, fetched once: what came of it, or a promise of that. */
const screens = new WeakMap<RouteNode, () => Script | Promise<Script>>()

function standInFor(node: RouteNode) {
  node.children.forEach(standInFor)
  const script = createScreenScript(node)
  let loaded: Script | Promise<Script> | undefined
  const getScript = () => {
    if (loaded) return loaded
    const loading = script.fetch() as Script | Promise<Script>
    loaded = loading
    if ('then' in loading) {
      loading.then(
        (script) => {
          loaded = script
        },
        () => {},
      )
    }
    return loading
  }
  screens.set(node, getScript)
  const route = {
    default: function Opening(props: object) {
      const [opening] = useState({ hasEnded: false })
      const Screen = useScreen(getScript)
      useUnansweredModal(opening)
      if (!Screen) return <StandIn node={node} script={script} />
      return (
        <>
          <Screen {...props} />
          <End opening={opening} isScreen={node.type === 'route'} />
        </>
      )
    },
  }
  node.loadRoute = () => route
}

/**
 * A screen as soon as its script is there. `Suspense` would hold it back until what stands in for it has been seen for
 * 300 ms, also where that shows nothing yet. Within a transition, whatever else changes would begin its drawing anew: a
 * slow device drew the first screen four times.
 */
function useScreen(getScript: () => Script | Promise<Script>): ComponentType | undefined {
  const [script, setScript] = useState(getScript)
  const [error, setError] = useState<unknown>()
  useEffect(() => {
    if (!('then' in script)) return
    let isHere = true
    script.then(
      (loaded) => isHere && setScript(loaded),
      (error) => isHere && setError(error),
    )
    return () => {
      isHere = false
    }
  }, [script])
  if (error) throw error
  return 'then' in script ? undefined : script.default
}

type Script = { default: ComponentType }
type Opening = { hasEnded: boolean }

/** Drawn together with the screen. */
function End({ opening, isScreen }: { opening: Opening; isScreen: boolean }) {
  // Whoever taps twice must not press what has come in the stand-in's place.
  useTouchShield()
  useLayoutEffect(() => {
    opening.hasEnded = true
    if (isScreen) document.getElementById('splash')?.remove()
  }, [opening, isScreen])
  return null
}

/** The owner of a modal that never came waits for an answer all the same. */
function useUnansweredModal(opening: Opening) {
  const payloadId = readStringParam(useLocalSearchParams().payloadId)
  useEffect(
    () => () => {
      if (!opening.hasEnded) asModalRoutePayload(peekRoutePayload(payloadId))?.closeFromRouteDismiss()
    },
    [opening, payloadId],
  )
}

/** What opens sooner shows no sign of waiting. */
const SIGN_MS = 500
const standing = { count: 0, since: 0 }

/** A navigator and its screen load one after the other: for the learner that is one wait. */
function useSignDelay(): number {
  const [delay] = useState(() => {
    const now = performance.now()
    if (standing.count === 0) standing.since = now
    return Math.max(0, Math.round((standing.since + SIGN_MS - now) / 100) * 100)
  })
  useLayoutEffect(() => {
    standing.count += 1
    return () => {
      standing.count -= 1
    }
  }, [])
  return delay
}

type Route = { key: string; name: string; state?: unknown }
const frontOf = (state: unknown): Route | undefined => {
  const { routes, index = 0 } = (state ?? {}) as { routes?: Route[]; index?: number }
  return routes?.[index]
}

/** A navigator's screen is fetched along with it, not after it. */
function useFetchedInside(node: RouteNode) {
  const container = useNavigationContainerRef()
  const { key } = useRoute()
  useLayoutEffect(() => {
    // The first screen of all is drawn before the container knows its state.
    let route = container.isReady() ? frontOf(container.getRootState()) : undefined
    while (route && route.key !== key) route = frontOf(route.state)
    let parent: RouteNode | undefined = node
    while (parent && route) {
      route = frontOf(route.state)
      parent = parent.children.find((child) => child.route === route?.name)
      if (parent) screens.get(parent)?.()
    }
  }, [container, key, node])
}

/** The library's own tabs have a bar that leads back. */
const LIBRARY_TAB = /\/library\/tabs\/[a-z]+\.tsx$/

function StandIn({ node, script }: { node: RouteNode; script: ScreenScript }) {
  const [pathname] = useState(usePathname())
  const hasFailed = useSyncExternalStore(script.subscribe, script.hasFailed)
  const delay = useSignDelay()
  const leave = useLeaveOpening()
  useEffect(() => script.retry(), [script])
  useFetchedInside(node)

  const isSheer = isModalPath(pathname) && !hasFailed
  const dark = isSheer || isDarkPath(pathname)
  const isBesideTabs = hasTabBar(pathname) || LIBRARY_TAB.test(node.contextKey)
  const onBack = isBesideTabs ? undefined : leave
  return (
    <View style={[styles.page, !isSheer && (dark ? styles.dark : styles.white)]}>
      {onBack && <SystemBack onBack={onBack} />}
      {/* The browser shows it by itself, also while scripts keep the app busy. */}
      <View style={[styles.page, delay > 0 && play({ 0: { opacity: 0 }, 1: { opacity: 1 } }, delay)]}>
        <WaitingPage
          dark={dark}
          isSheer={isSheer}
          hasFailed={hasFailed}
          onRetry={script.retryByHand}
          onBack={onBack}
          testID="screen-missing"
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  white: { backgroundColor: semanticColors.white },
  dark: { backgroundColor: semanticColors.night },
})
