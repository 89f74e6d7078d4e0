import { LoggerService } from '@/core/loggerService'
import { outbox } from '@/core/outbox'
import { type AppStoreState, useAppStore } from '@/core/useAppStore'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { OnboardingFormData } from '@/learner/onboardingTypes'

const STEP = 'onboarding_profile'

export type ProfileAnswers = Parameters<AppStoreState['updateUserProfile']>[0]

type Payload = { learner: string; answers: ProfileAnswers }

/** The backend has understood the write and doesn't want it: asking again changes nothing. */
const isRefusal = (error: unknown) => Boolean((error as { code?: unknown } | null)?.code)

// Loaded at start-up, so that what an earlier run left behind is sent as well.
outbox.register<Payload, void>(STEP, {
  send: async (entries) => {
    const newest = entries.at(-1)
    // The steps of a learner who turned out to have an account move there; that account keeps its own answers.
    if (!newest || newest.payload.learner !== newest.userId) return
    try {
      await useAppStore.getState().updateUserProfile(newest.payload.answers)
    } catch (error) {
      if (!isRefusal(error)) throw error
      LoggerService.warn('OnboardingScreen', 'Profile persistence failed; continuing without it', {
        error: error instanceof Error ? error.message : String(error),
      })
    }
  },
})

/** Nobody waits for it: a learner's answers are on the device until the backend has them. */
export function saveOnboardingProfile(userId: string, answers: ProfileAnswers): void {
  if (Object.keys(answers).length === 0) return
  outbox.add<Payload>({
    kind: STEP,
    userId,
    record: userId,
    payload: { learner: userId, answers },
  })
}

/** Answers that were given; the others keep what the backend has. */
export function profileOf(
  form: OnboardingFormData,
  displayName: string,
  characterId: string | null,
): ProfileAnswers {
  const answers = {
    display_name: displayName.trim(),
    motivation: form.motivation,
    learning_barrier: form.learningBarrier,
    age_group: form.ageGroup,
    korean_level: form.koreanLevel,
    learning_goals: form.learningGoals?.length ? form.learningGoals : undefined,
    target_language: form.targetLanguage,
    preferred_voice: form.preferredVoice,
    acquisition_channel: form.acquisitionChannel,
    selected_character_id: characterId,
  }
  return Object.fromEntries(Object.entries(answers).filter(([, answer]) => answer)) as ProfileAnswers
}

/** For an account that was made anew: the device still knows what the learner has answered. */
export async function saveRecordedAnswers(userId: string): Promise<void> {
  const { formData, displayName = '' } = await OnboardingSessionService.getSession()
  saveOnboardingProfile(userId, profileOf(formData, displayName, null))
}
