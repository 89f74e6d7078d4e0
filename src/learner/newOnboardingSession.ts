import type { OnboardingSession } from './onboardingTypes'

/** The session of somebody who has answered nothing yet. */
export const newOnboardingSession = (): OnboardingSession => ({
  phase: 'pre_course',
  preCourseStep: 1,
  completeOnboardingAfterLogin: false,
  activeContentLaunchAtMs: null,
  recommendedCategoryId: null,
  recommendedCourseId: null,
  recommendedCourseItemId: null,
  pendingContinuation: null,
  backgroundContinuation: null,
  formData: {},
})
