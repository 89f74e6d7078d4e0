import { LoggerService } from '@/core/loggerService'
import { hasStoredSession } from '@/core/supabaseMmkvStorage'
import { readLastAccount } from '../lastAccount'
import { OnboardingSessionService } from '../onboardingSessionService'
import type { OnboardingSession } from '../onboardingTypes'

const CATEGORY = 'AuthStateManager'

/** Whether a new learner has done anything that is worth an account. */
function hasOnboardingProgress(session: OnboardingSession): boolean {
  return (
    session.phase === 'awaiting_signup' ||
    session.preCourseStep > 1 ||
    Boolean(session.pendingContinuation || session.backgroundContinuation) ||
    Boolean(session.displayName || session.recommendedCategoryId) ||
    Boolean(session.recommendedCourseId || session.recommendedCourseItemId) ||
    Object.keys(session.formData).length > 0
  )
}

/**
 * Asked at a start without a session. A device that belongs to an account waits for its owner instead of
 * starting a new anonymous learner.
 */
export async function shouldBootstrapAnonymousSession(): Promise<boolean> {
  try {
    const lastAccount = await readLastAccount()
    if (lastAccount) {
      LoggerService.warn(CATEGORY, 'No anonymous account: this device has an account', lastAccount)
      return false
    }
    if (hasStoredSession()) {
      LoggerService.warn(CATEGORY, 'No anonymous account: a stored session could not be resolved')
      return false
    }
    return hasOnboardingProgress(await OnboardingSessionService.getSession())
  } catch (error) {
    LoggerService.warn(CATEGORY, 'Failed to inspect onboarding session for anonymous bootstrap', { error })
    return false
  }
}
