import { Platform } from 'react-native'
import { buildEnv, getAppEnvironment, isE2EEnvironment } from '@/core/buildEnv'
import { crash } from '@/platform/crash'

/** A browser fetches the reporter's script after the first screen's. */
const FETCH_AFTER_MS = 1500

/** Called before anything is drawn, so that it also reports what keeps the first screen from showing. */
export function startCrashReporter(): void {
  const start = () =>
    void crash.start({
      dsn: buildEnv.sentryDsn,
      enabled: !isE2EEnvironment(),
      environment: getAppEnvironment(),
    })
  if (Platform.OS === 'web') setTimeout(start, FETCH_AFTER_MS)
  else start()
}
