import type { TFunction } from 'i18next'
import { isConnectionFailure } from '@/core/connectionFailure'
import { network } from '@/platform/network'

/** Says what went wrong. The answers are still there, so the learner can answer again. */
export function explainFailure(error: unknown, t: TFunction<['auth', 'common']>): string {
  if (!network.isOnline() || isConnectionFailure(error)) return t('onboarding.noConnection')
  return (error instanceof Error && error.message) || t('onboarding.failedToProceed')
}
