import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { OnboardingContinuation } from '@/learner/onboardingTypes'
import { openSignupGate } from '@/navigation/routerHrefs'

type SignupBackground = { avatarUrl: string | null; sceneTitle?: string; characterName?: string }

/** The first episode is over: from now on a restart leads to the signup gate, not through the episode again. */
export const closeFirstEpisode = () =>
  OnboardingSessionService.updateSession({
    phase: 'awaiting_signup',
    preCourseStep: 1,
    completeOnboardingAfterLogin: true,
    pendingContinuation: null,
    backgroundContinuation: null,
  })

/** Opens the signup gate; after it comes the continuation, or the end of onboarding when there is none. */
export async function askToSignUp(
  continuation: OnboardingContinuation | null,
  background?: SignupBackground,
) {
  await (continuation
    ? OnboardingSessionService.updateSession({
        phase: 'awaiting_signup',
        pendingContinuation: continuation,
        backgroundContinuation: null,
      })
    : closeFirstEpisode())
  openSignupGate(background)
}
