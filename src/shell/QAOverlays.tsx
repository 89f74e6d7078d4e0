import { lazy, Suspense } from 'react'
import { Platform } from 'react-native'
import { useAppRoutingReady } from '@/core/appRoutingReady'
import { isQADebugSurfaceEnabled, isQAHarnessEnabled } from '@/core/buildEnv'
import { untilFetched } from '@/core/untilFetched'

const QADeepLinkHarness = lazy(() =>
  import('@/qa/QADeepLinkHarness').then((m) => ({ default: m.QADeepLinkHarness })),
)
const QALauncherOverlay = lazy(() =>
  untilFetched(() => import('@/qa/QALauncherOverlay')).then((m) => ({ default: m.QALauncherOverlay })),
)

export function QAOverlays() {
  const { appRoutingReady } = useAppRoutingReady()
  // A browser gets no links from the system: there a QA link is the page's own address.
  const takesLinks = isQAHarnessEnabled() && Platform.OS !== 'web'
  return (
    <Suspense fallback={null}>
      {takesLinks && <QADeepLinkHarness appRoutingReady={appRoutingReady} />}
      {isQADebugSurfaceEnabled() && <QALauncherOverlay appRoutingReady={appRoutingReady} />}
    </Suspense>
  )
}
