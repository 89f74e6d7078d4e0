import { useCanGoBack, useRouter } from 'expo-router'
import { type RouteNode, useRouteNode } from 'expo-router/build/Route'
import { Fragment, useEffect, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTouchShield } from '@/ui/useTouchShield'
import { WaitingPage } from '@/ui/WaitingPage'
import { type FramedScreen, openingOf } from './framedScreen'
import { asModalRoutePayload } from './modalRoutePayload'
import { peekRoutePayload } from './routePayloadRegistry'
import { screenScriptOf } from './screenScript'

/** The `screenLayout` of every navigator: it stands in for a screen whose script is slow or can't be fetched. */
export const frameScreen = ({ route, children }: FramedScreen) => (
  <ScreenFrame route={route}>{children}</ScreenFrame>
)

function ScreenFrame({ route, children }: FramedScreen) {
  const node = useRouteNode()?.children.find((child) => child.route === route.name)
  const opening = openingOf(route)
  // The stand-in is drawn first: it has to ask for the script before the router does.
  return (
    <>
      {node && <StandIn node={node} payloadId={opening} />}
      <Fragment key={opening}>{children}</Fragment>
    </>
  )
}

const DARK_SCREENS = /\/(chat|story)\/index|\/drama\//

function StandIn({ node, payloadId }: { node: RouteNode; payloadId?: string }) {
  // The `router` of the whole app isn't there yet when the first screen is slow.
  const router = useRouter()
  const canGoBack = useCanGoBack()
  const script = screenScriptOf(node)
  const state = useSyncExternalStore(script.subscribe, script.getState)
  useTouchShield(state === 'there')

  useEffect(() => script.retry(), [script])
  // The owner of a modal that never came waits for an answer all the same.
  useEffect(
    () => () => {
      if (script.getState() !== 'there')
        asModalRoutePayload(peekRoutePayload(payloadId))?.closeFromRouteDismiss()
    },
    [script, payloadId],
  )

  if (state !== 'failed' && !(state === 'slow' && canGoBack)) return null
  return (
    <View style={styles.cover}>
      <WaitingPage
        dark={DARK_SCREENS.test(node.contextKey)}
        hasFailed={state === 'failed'}
        onRetry={script.retry}
        onBack={() => (canGoBack ? router.back() : router.replace('/'))}
        testID="screen-missing"
      />
    </View>
  )
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, zIndex: 1 } })
