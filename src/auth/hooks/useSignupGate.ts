import { type Href, useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { BackHandler } from 'react-native'
import { flushPostHog, identifyUserInPostHog } from '@/core/analyticsIdentity'
import { isConnectionFailure, OfflineError, withSecondTry } from '@/core/connectionFailure'
import { LoggerService } from '@/core/loggerService'
import { nextChance, untilFetched } from '@/core/untilFetched'
import { useAppStore } from '@/core/useAppStore'
import { useAuthTracking } from '@/core/useAuthTracking'
import { useOneAtATime } from '@/core/useOneAtATime'
import { withTimeLimit } from '@/core/withTimeLimit'
import {
  captureAnonymousLearningState,
  claimAnonymousLearningState,
  resumeAnonymousLearningClaim,
} from '@/courses/anonymousLearningState'
import { isAnonymousAuthUser } from '@/learner/anonymousUser'
import { AuthStateManager } from '@/learner/authStateManager'
import { PROVIDER_NAMES, type SignInProvider } from '@/learner/authTypes'
import { explainSignInFailure } from '@/learner/explainSignInFailure'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { useAuth } from '@/learner/useAuth'
import { buildRootStackTargetHref } from '@/navigation/routerHrefs'
import { analytics } from '@/platform/analytics'
import { confirmDialog } from '@/platform/dialog'
import { network } from '@/platform/network'
import { shouldResumeSignupContinuation } from '../model/continuationTarget'
import { afterSignup, signupGateSource } from '../model/signupGateRules'
import { finishOnboarding } from '../services/finishOnboarding'
import { signupGatePresence } from '../services/signupGatePresence'

const CATEGORY = 'SignupGateScreen'
const STEP_MS = 15_000

function describe(error: unknown) {
  const code = (error as { code?: unknown } | null)?.code
  return {
    error_name: error instanceof Error ? error.name : typeof error,
    ...((typeof code === 'string' || typeof code === 'number') && { error_code: String(code) }),
  }
}

/** The learner may leave it at that: what they have learned follows them as soon as it can. */
function claimLater(failure: unknown): never {
  if (isConnectionFailure(failure)) {
    nextChance()
      .then(() => untilFetched(resumeAnonymousLearningClaim))
      .catch((error) => LoggerService.warn(CATEGORY, 'Learning state was not carried over', { error }))
  }
  throw failure
}

/**
 * Links an account to the anonymous learner and goes on. Each step can fail without harm: the next press
 * begins where the last one stopped.
 */
export function useSignupGate(leaveTo: (href: Href) => void) {
  const { t } = useTranslation('auth')
  const { user, isAnonymous, linkIdentityWithGoogle, linkIdentityWithApple, clearError } = useAuth()
  const tracking = useAuthTracking()
  const [busy, setBusy] = useState<SignInProvider | null>(null)

  // Only an anonymous learner has anything to link; anybody else is taken away again from outside.
  const [anonymousId, setAnonymousId] = useState<string | null>(null)
  if (isAnonymous && user && user.id !== anonymousId) setAnonymousId(user.id)
  const isServing = anonymousId !== null
  useEffect(() => (isServing ? signupGatePresence.enter() : undefined), [isServing])

  useFocusEffect(
    useCallback(() => {
      const swallow = BackHandler.addEventListener('hardwareBackPress', () => true)
      return () => swallow.remove()
    }, []),
  )

  const link = async (provider: SignInProvider) => {
    const session = await OnboardingSessionService.getSession()
    const details = {
      signup_gate_source: signupGateSource(session),
      will_complete_onboarding_after_login: session.completeOnboardingAfterLogin,
    }
    tracking.trackSignupGateProviderClick(provider, details)
    void flushPostHog(analytics, CATEGORY)
    // Reads would be tried for a while before they give up.
    if (!network.isOnline()) throw new OfflineError()

    const captured = await withTimeLimit(captureAnonymousLearningState(), STEP_MS)
    // After a late failure the account is linked already, and nobody needs to be asked again.
    if (isAnonymousAuthUser(AuthStateManager.getState().user)) {
      const result = await (provider === 'google' ? linkIdentityWithGoogle() : linkIdentityWithApple())
      LoggerService.info(CATEGORY, `${PROVIDER_NAMES[provider]} link result received`, { result })
    }
    const account = AuthStateManager.getState().user
    const hasSwitched = account?.id !== anonymousId
    if (hasSwitched) await withTimeLimit(claimAnonymousLearningState(captured), STEP_MS).catch(claimLater)

    // First who it is: the event then belongs to the account. A link whose session wasn't renewed yet shows nobody.
    const isKnown = account && !isAnonymousAuthUser(account)
    if (isKnown) void identifyUserInPostHog(analytics, account, { loggerContext: CATEGORY })
    else {
      const reason = account ? 'session user is still anonymous' : 'no session user was available'
      LoggerService.warn(CATEGORY, `Skipping PostHog identify after signup because ${reason}`)
    }
    const willResume = shouldResumeSignupContinuation(session, !hasSwitched)
    tracking.trackSignupGateCompleted(provider, hasSwitched ? 'signed_in_existing' : 'linked', {
      ...details,
      has_anonymous_learning_state: captured !== null,
      will_resume_continuation: willResume,
      ...(isKnown && { user_id: account.id }),
    })
    void flushPostHog(analytics, CATEGORY)

    LoggerService.info(CATEGORY, 'Completing signup gate with session continuation', {
      phase: session.phase,
      pendingContinuation: session.pendingContinuation?.type,
      backgroundContinuation: session.backgroundContinuation?.type,
      completeOnboardingAfterLogin: session.completeOnboardingAfterLogin,
      willResume,
    })
    await withSecondTry(() => withTimeLimit(finishOnboarding(), STEP_MS))
    leaveTo(buildRootStackTargetHref('Auth', afterSignup(session, hasSwitched)))
    useAppStore
      .getState()
      .loadUserProfile({ force: true })
      .catch((error: unknown) =>
        LoggerService.warn(CATEGORY, 'Profile was not reloaded after the sign-up', { error }),
      )
  }

  const [linkWith] = useOneAtATime(async (provider: SignInProvider) => {
    setBusy(provider)
    clearError()
    try {
      await link(provider)
    } catch (error) {
      tracking.trackSignupGateFailed(provider, describe(error))
      void flushPostHog(analytics, CATEGORY)
      setBusy(null)
      const text = explainSignInFailure(error, provider)
      if (!text) return
      LoggerService.warn(CATEGORY, 'The sign-up did not come to its end', { error })
      await confirmDialog({
        title: t('signupGate.errorTitle'),
        text,
        buttons: [{ key: 'ok', label: t('common:buttons.ok') }],
      })
    } finally {
      setBusy(null)
    }
  })

  return { isServing, busy, linkWith }
}
