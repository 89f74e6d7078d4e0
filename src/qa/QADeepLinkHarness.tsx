import { useCallback, useEffect, useRef } from 'react'
import { Linking } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import { parseQAScenarioUrl } from './model/links'
import { runQAScenarioFromUrl } from './services/scenarioRunner'

const CATEGORY = 'QADeepLinkHarness'

/** Runs the QA links that start or wake the app, one after the other. One link may wait; further ones are dropped. */
export function QADeepLinkHarness({ appRoutingReady }: { appRoutingReady: boolean }) {
  const intake = useRef({ pending: null as string | null, isRunning: false, isReady: false }).current

  const runPending = useCallback(async () => {
    if (intake.isRunning) return
    intake.isRunning = true
    while (intake.isReady && intake.pending) {
      const url = intake.pending
      intake.pending = null
      await runQAScenarioFromUrl(url).catch((error) =>
        LoggerService.error(CATEGORY, 'Failed to process QA deep link', error),
      )
    }
    intake.isRunning = false
  }, [intake])

  useEffect(() => {
    let isMounted = true
    const take = (url: string | null | undefined) => {
      if (!isMounted || !url || !parseQAScenarioUrl(url)) return
      intake.pending ??= url
      void runPending()
    }
    Linking.getInitialURL().then(take, (error) =>
      LoggerService.warn(CATEGORY, 'Failed to inspect initial URL', { error }),
    )
    const events = Linking.addEventListener('url', ({ url }) => take(url))
    return () => {
      isMounted = false
      events.remove()
    }
  }, [intake, runPending])

  useEffect(() => {
    intake.isReady = appRoutingReady
    void runPending()
  }, [appRoutingReady, intake, runPending])

  return null
}
