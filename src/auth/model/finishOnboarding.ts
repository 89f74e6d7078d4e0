import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { OnboardingSessionService } from '@/onboarding/onboardingSessionService'

/** Completes onboarding for good. The session on the device goes last, so a failure can be made up for. */
export async function finishOnboarding(): Promise<void> {
  await SupabaseService.completeOnboarding()
  const { userProfile, setUserProfile } = useAppStore.getState()
  if (userProfile) setUserProfile({ ...userProfile, onboarding_completed: true })
  await OnboardingSessionService.reset()
}
