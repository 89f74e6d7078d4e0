import { QueryClientProvider } from '@tanstack/react-query'
import { DefaultTheme, ThemeProvider } from 'expo-router'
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
import { semanticColors } from '@/ui/semanticColors'
import { AppFrame } from './AppFrame'
import { ErrorBoundary } from './ErrorBoundary'
import { GlobalLoader } from './GlobalLoader'
import { UpdateToast } from './UpdateToast'

/** A screen stands on white from its first frame on; the router's own ground is grey. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: semanticColors.white } }

/** What every screen can count on, around every screen. */
export function MobileAppProviders({ children }: { children: ReactNode }) {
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
                    <TouchShield>
                      <ThemeProvider value={theme}>{children}</ThemeProvider>
                    </TouchShield>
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
