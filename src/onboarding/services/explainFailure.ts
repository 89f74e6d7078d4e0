import type { TFunction } from 'i18next'
import { network } from '@/platform/network'
import { mayBlameConnection } from '@/ui/failure'

/** Says what the learner can do. The answers are still there, so they can answer again. */
export const explainFailure = (error: unknown, t: TFunction<['auth', 'common']>): string =>
  !network.isOnline() || mayBlameConnection(error)
    ? t('onboarding.noConnection')
    : t('onboarding.failedToProceed')
