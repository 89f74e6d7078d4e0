import type { OnboardingSession } from '@/learner/onboardingTypes'
import type { AuthRouteParams } from '@/navigation/authRouteParams'
import { continuationTarget, shouldResumeSignupContinuation } from './continuationTarget'

/** What led the learner to the gate, as the analytics name it. */
export function signupGateSource(session: OnboardingSession): string {
  const { completeOnboardingAfterLogin, pendingContinuation, backgroundContinuation } = session
  if (completeOnboardingAfterLogin) return 'onboarding_episode_exit'
  if (pendingContinuation?.type === 'lesson_content') return 'drama_flash_cards'
  return pendingContinuation || backgroundContinuation ? 'anonymous_continuation' : 'unknown'
}

/** Where the learner goes on after signing up; nothing means home. Another account starts afresh. */
export function afterSignup(session: OnboardingSession, hasSwitched: boolean): AuthRouteParams | undefined {
  const { pendingContinuation, backgroundContinuation, completeOnboardingAfterLogin } = session
  if (pendingContinuation && shouldResumeSignupContinuation(session, !hasSwitched)) {
    return continuationTarget(pendingContinuation)
  }
  if (!completeOnboardingAfterLogin) return { screen: 'Library' }
  const isFromLibrary =
    backgroundContinuation?.type === 'auth_route' && backgroundContinuation.params.screen === 'Library'
  return isFromLibrary ? { screen: 'Library', params: { initialTab: 'voca' } } : undefined
}
