import '@/core/i18n'
import '@/platform/fonts'
import './global.css'
import './countTracedLetters'
import './signInSteps'
import { router, unstable_useIsNavigating, usePathname } from 'expo-router'
import { lazy, Suspense, useEffect } from 'react'
import { Platform, StatusBar } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { RouterAuthSupervisor } from '@/auth/RouterAuthSupervisor'
import { useAppRoutingReady } from '@/core/appRoutingReady'
import { isE2EEnvironment } from '@/core/buildEnv'
import { untilFetched } from '@/core/untilFetched'
import { useTextsReady } from '@/core/useTextsReady'
import { isOver } from '@/navigation/isOver'
import { useStandIns } from '@/navigation/standIns'
import { crash } from '@/platform/crash'
import { startKeys } from '@/platform/screenReader'
import { startSystemBack } from '@/platform/systemBack'
import { LoadingOverlay } from '@/ui/LoadingOverlay'
import { useTouchShield, useTouchShieldWhile } from '@/ui/useTouchShield'
import { ErrorBoundary } from './ErrorBoundary'
import { fetchScreens } from './fetchScreens'
import { MobileAppProviders } from './MobileAppProviders'
import { RootStack } from './RootStack'
import { startCrashReporter } from './startCrashReporter'
import { useIncomingPath } from './useIncomingPath'
import { usePageTitle } from './usePageTitle'
import { isForceUpdateRequired, MINIMUM_SUPPORTED_VERSION } from './versionCheck'

const AppBackground = lazy(() =>
  untilFetched(() => import('./AppBackground')).then((m) => ({ default: m.AppBackground })),
)
const ForceUpdateScreen = lazy(() =>
  untilFetched(() => import('./ForceUpdateScreen')).then((m) => ({ default: m.ForceUpdateScreen })),
)

startCrashReporter()
startSystemBack(router, isOver)

/** What is fetched ahead leaves the line to the first screen for so long. */
const FIRST_SCREEN_MS = 1000
const ROUTING_READY_MS = 1500

/** By then the first redirects have happened: links and calls may open screens of their own. */
export function RouterReadyMarker() {
  const { markAppRoutingReady } = useAppRoutingReady()
  useEffect(() => {
    const timer = setTimeout(markAppRoutingReady, ROUTING_READY_MS)
    return () => clearTimeout(timer)
  }, [markAppRoutingReady])
  return null
}

/** A browser has to fetch the script for it, so the first screen goes ahead. */
function BackgroundLater() {
  const { appRoutingReady } = useAppRoutingReady()
  if (Platform.OS === 'web' && !appRoutingReady) return null
  return (
    <Suspense fallback={null}>
      <AppBackground />
    </Suspense>
  )
}

/** What happens with each new screen. */
function ScreenChanges() {
  const pathname = usePathname()
  useTouchShield(pathname)
  // The next screen is drawn a moment after the press, and on a busy phone much later.
  useTouchShieldWhile(unstable_useIsNavigating())
  usePageTitle(pathname)
  return null
}

export function RootLayout() {
  const hasTexts = useTextsReady()
  useIncomingPath()
  useStandIns()
  useEffect(startKeys, [])
  // A screen stands on pale ground unless it says otherwise. Android's own clock is white.
  useEffect(() => StatusBar.setBarStyle('dark-content'), [])
  useEffect(() => {
    const timer = setTimeout(fetchScreens, FIRST_SCREEN_MS)
    return () => clearTimeout(timer)
  }, [])
  if (!hasTexts) return <LoadingOverlay />
  if (!isE2EEnvironment() && isForceUpdateRequired()) {
    return (
      <ErrorBoundary>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <Suspense fallback={<LoadingOverlay />}>
            <ForceUpdateScreen minimumVersion={MINIMUM_SUPPORTED_VERSION} />
          </Suspense>
        </SafeAreaProvider>
      </ErrorBoundary>
    )
  }
  return (
    <MobileAppProviders>
      <RouterReadyMarker />
      <RootStack />
      <ScreenChanges />
      <RouterAuthSupervisor />
      <BackgroundLater />
    </MobileAppProviders>
  )
}

/** What the router draws. */
export const Root = crash.wrapRoot(RootLayout)
