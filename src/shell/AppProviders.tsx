import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { AppRoutingReadyProvider } from '@/core/appRoutingReady'
import { shouldDisableNonDeterministicUi } from '@/core/buildEnv'
import { queryClient } from '@/core/queryClient'
import { NpsProvider } from '@/feedback/NpsProvider'
import { PmfSurveyProvider } from '@/feedback/PmfSurveyProvider'
import { DialogHost } from '@/platform/dialog'
import { GestureRoot } from '@/platform/gestureRoot'
import { TouchShield } from '@/platform/touchShield'
import { AppFrame } from './AppFrame'
import { ErrorBoundary } from './ErrorBoundary'
import { GlobalLoader } from './GlobalLoader'
import { UpdateToast } from './UpdateToast'

/** What every screen can count on, around every screen. */
export function AppProviders({ children }: { children: ReactNode }) {
  return (
    <AppFrame>
      <ErrorBoundary>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          {!shouldDisableNonDeterministicUi() && <UpdateToast />}
          <GestureRoot>
            <QueryClientProvider client={queryClient}>
              <PmfSurveyProvider>
                <NpsProvider>
                  <AppRoutingReadyProvider>
                    <TouchShield>{children}</TouchShield>
                    <GlobalLoader />
                    <DialogHost />
                  </AppRoutingReadyProvider>
                </NpsProvider>
              </PmfSurveyProvider>
            </QueryClientProvider>
          </GestureRoot>
        </SafeAreaProvider>
      </ErrorBoundary>
    </AppFrame>
  )
}
