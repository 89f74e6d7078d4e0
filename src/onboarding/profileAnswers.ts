import { getCurrentLanguage } from '@/core/contentTranslation'
import { SupabaseService } from '@/core/supabaseService'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { OnboardingFormData } from '@/learner/onboardingTypes'
import { type ProfileChanges, saveProfileChanges } from '@/learner/profileChanges'

/** Answers that were given; the others keep what the backend has. */
export function profileOf(
  form: OnboardingFormData,
  displayName: string,
  characterId: string | null,
): ProfileChanges {
  const answers = {
    display_name: displayName.trim(),
    motivation: form.motivation,
    learning_barrier: form.learningBarrier,
    age_group: form.ageGroup,
    korean_level: form.koreanLevel,
    learning_goals: form.learningGoals?.length ? form.learningGoals : undefined,
    target_language: form.targetLanguage,
    // An account made by signing in on the landing doesn't know it yet.
    native_language: SupabaseService.normalizeNativeLanguageCode(getCurrentLanguage()),
    preferred_voice: form.preferredVoice,
    acquisition_channel: form.acquisitionChannel,
    selected_character_id: characterId,
  }
  return Object.fromEntries(Object.entries(answers).filter(([, answer]) => answer)) as ProfileChanges
}

/** For an account that was made anew: the device still knows what the learner has answered. */
export async function saveRecordedAnswers(userId: string): Promise<void> {
  const { formData, displayName = '' } = await OnboardingSessionService.getSession()
  saveProfileChanges(userId, profileOf(formData, displayName, null))
}
