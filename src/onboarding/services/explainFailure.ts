import type { TFunction } from 'i18next'
import { isConnectionFailure } from '@/core/connectionFailure'
import { network } from '@/platform/network'

/** Says what went wrong and what to do. The answers are still there. */
export function explainFailure(error: unknown, t: TFunction<['auth', 'common']>): string {
  if (!network.isOnline() || isConnectionFailure(error)) return t('onboarding.noConnection')
  const retry = t('onboarding.failedToProceed')
  return error instanceof Error && error.message ? `${error.message}\n\n${retry}` : retry
}
