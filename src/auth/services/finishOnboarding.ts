import { outbox } from '@/core/outbox'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { rememberLastAccount } from '@/learner/lastAccount'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { saveRecordedAnswers } from '@/onboarding/profileAnswers'

const SEND_LIMIT_MS = 1_000

/** An account that was made elsewhere may never have been asked: what the learner has answered here counts for it. */
async function bringAnswers(): Promise<void> {
  const profile = await useAppStore.getState().loadUserProfile()
  if (!profile || profile.onboarding_completed || profile.motivation) return
  await saveRecordedAnswers(profile.id)
  await outbox.flush(profile.id, SEND_LIMIT_MS)
}

/** Completes onboarding for good. The session on the device goes last, so a failure can be made up for. */
export async function finishOnboarding(): Promise<void> {
  await bringAnswers()
  await SupabaseService.completeOnboarding()
  const { user, userProfile, setUserProfile } = useAppStore.getState()
  if (user) await rememberLastAccount(user.id, true)
  if (userProfile) setUserProfile({ ...userProfile, onboarding_completed: true })
  await OnboardingSessionService.reset()
}
