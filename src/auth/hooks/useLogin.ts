import { useIsFocused } from 'expo-router'
import { useCallback, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { LoggerService } from '@/core/loggerService'
import { useAuthTracking } from '@/core/useAuthTracking'
import { useOneAtATime } from '@/core/useOneAtATime'
import type { SignInProvider } from '@/learner/authTypes'
import { explainSignInFailure } from '@/learner/explainSignInFailure'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { useAuth } from '@/learner/useAuth'
import { buildRootStackTargetHref } from '@/navigation/routerHrefs'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { confirmDialog } from '@/platform/dialog'

/** What the landing shows and does. */
export function useLogin() {
  const router = useScreenRouter()
  const { t } = useTranslation('auth')
  const { isLoading, isAnonymous, error, clearError, signInWithGoogle, signInWithApple } = useAuth()
  const { trackLoginStarted, trackLoginCompleted } = useAuthTracking()
  const [isSheetOpen, setIsSheetOpen] = useState(false)

  const tell = useCallback(
    (title: string, text: string) =>
      confirmDialog({ title, text, buttons: [{ key: 'ok', label: t('common:buttons.ok') }] }),
    [t],
  )

  // It stays mounted below the first content, where the signup gate tells of its failures itself.
  const isInFront = useIsFocused()
  useEffect(() => {
    if (!error || !isInFront) return
    void tell(t('login.authenticationError'), t('onboarding.failedToProceed')).then(clearError)
  }, [error, isInFront, clearError, tell, t])

  const [startStory, isStarting] = useOneAtATime(async () => {
    try {
      await OnboardingSessionService.updateSession({
        phase: 'pre_course',
        preCourseStep: 2,
        completeOnboardingAfterLogin: false,
      })
      router.push(buildRootStackTargetHref('EnhancedOnboarding', { phase: 'pre_course', startStep: 2 }))
    } catch (failure) {
      LoggerService.error('LoginScreen', 'Failed to initialize anonymous onboarding session', failure)
      await tell(t('login.signInFailed'), t('onboarding.failedToProceed'))
    }
  })

  const [signInWith, , [busyProvider = null]] = useOneAtATime(async (provider: SignInProvider) => {
    trackLoginStarted(provider)
    try {
      const hasSignedIn = await (provider === 'google' ? signInWithGoogle() : signInWithApple())
      if (hasSignedIn) trackLoginCompleted(provider)
    } catch (failure) {
      const text = explainSignInFailure(failure, provider)
      if (text) void tell(t('login.signInFailed'), text)
    }
  })

  return {
    isWaiting: isLoading && !isAnonymous,
    isStarting,
    isSheetOpen,
    busyProvider,
    startStory,
    signInWith,
    openSheet: useCallback(() => setIsSheetOpen(true), []),
    closeSheet: useCallback(() => setIsSheetOpen(false), []),
  }
}
