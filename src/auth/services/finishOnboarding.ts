import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { rememberLastAccount } from '@/learner/lastAccount'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'

/** Completes onboarding for good. The session on the device goes last, so a failure can be made up for. */
export async function finishOnboarding(): Promise<void> {
  await SupabaseService.completeOnboarding()
  const { user, userProfile, setUserProfile } = useAppStore.getState()
  if (user) await rememberLastAccount(user.id, true)
  if (userProfile) setUserProfile({ ...userProfile, onboarding_completed: true })
  await OnboardingSessionService.reset()
}
