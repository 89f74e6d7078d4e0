import type { TFunction } from 'i18next'
import { isConnectionFailure } from '@/core/connectionFailure'
import { network } from '@/platform/network'

/** Says what the learner can do. The answers are still there, so they can answer again. */
export const explainFailure = (error: unknown, t: TFunction<['auth', 'common']>): string =>
  !network.isOnline() || isConnectionFailure(error)
    ? t('onboarding.noConnection')
    : t('onboarding.failedToProceed')
