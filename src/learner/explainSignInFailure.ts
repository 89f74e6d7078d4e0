import { i18n } from '@/core/i18n'
import { mayBlameConnection } from '@/ui/failure'
import { PROVIDER_NAMES, type SignInProvider } from './authTypes'
import { isCancelledSignIn, lacksPlayServices } from './services/identityTokens'

/**
 * What a failed sign-in means, in the learner's language. Null when they changed their mind. What the provider or the
 * backend said is in the log.
 */
export function explainSignInFailure(error: unknown, provider: SignInProvider): string | null {
  if (isCancelledSignIn(error)) return null
  if (mayBlameConnection(error)) return i18n.t(`auth:login.unableToSignIn${PROVIDER_NAMES[provider]}`)
  if (lacksPlayServices(error)) return i18n.t('auth:login.noPlayServices')
  return i18n.t(`auth:signupGate.${provider}Error`)
}
