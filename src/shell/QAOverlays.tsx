import { useAppRoutingReady } from '@/core/appRoutingReady'
import { isQADebugSurfaceEnabled, isQAHarnessEnabled } from '@/core/buildEnv'
import { QADeepLinkHarness } from '@/qa/QADeepLinkHarness'
import { QALauncherOverlay } from '@/qa/QALauncherOverlay'

export function QAOverlays() {
  const { appRoutingReady } = useAppRoutingReady()
  return (
    <>
      {isQAHarnessEnabled() && <QADeepLinkHarness appRoutingReady={appRoutingReady} />}
      {isQADebugSurfaceEnabled() && <QALauncherOverlay appRoutingReady={appRoutingReady} />}
    </>
  )
}
