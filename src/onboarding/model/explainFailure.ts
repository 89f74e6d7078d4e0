import { isAuthRetryableFetchError } from '@supabase/supabase-js'
import type { TFunction } from 'i18next'
import { TimeLimitError } from '@/core/withTimeLimit'
import { network } from '@/platform/network'

const isConnectionFailure = (error: unknown) =>
  !network.isOnline() ||
  isAuthRetryableFetchError(error) ||
  error instanceof TimeLimitError ||
  /failed to fetch|network/i.test(String((error as { message?: unknown } | null)?.message))

/** Says what went wrong and what to do. The answers are still there. */
export function explainFailure(error: unknown, t: TFunction<['auth', 'common']>): string {
  if (isConnectionFailure(error)) return t('onboarding.noConnection')
  const retry = t('onboarding.failedToProceed')
  return error instanceof Error && error.message ? `${error.message}\n\n${retry}` : retry
}
