import { LoggerService } from '@/core/loggerService'
import { outbox } from '@/core/outbox'
import { type AppStoreState, useAppStore } from '@/core/useAppStore'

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
