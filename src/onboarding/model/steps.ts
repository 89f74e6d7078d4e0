/** Step 1 is the landing; the last one introduces the first course. */
export const PRE_COURSE_STEP_COUNT = 13
const FIRST_STEP = 2

export const ONBOARDING_TRACKING_STEPS = {
  tutor_intro: { stepNumber: 2, stepName: 'tutor_intro' },
  name: { stepNumber: 3, stepName: 'name' },
  name_confirm: { stepNumber: 4, stepName: 'name_confirm' },
  motivation: { stepNumber: 5, stepName: 'motivation' },
  korean_level: { stepNumber: 6, stepName: 'korean_level' },
  level_confirm: { stepNumber: 7, stepName: 'level_confirm' },
  age_group: { stepNumber: 8, stepName: 'age_group' },
  acquisition_channel: { stepNumber: 9, stepName: 'acquisition_channel' },
  study_context: { stepNumber: 10, stepName: 'study_context' },
  daily_study_minutes: { stepNumber: 11, stepName: 'daily_study_minutes' },
  korean_character: { stepNumber: 12, stepName: 'korean_character' },
  course_introduction: { stepNumber: 13, stepName: 'course_introduction' },
} as const

export type OnboardingTrackingStep = { stepNumber: number; stepName: string }

export const getOnboardingTrackingStep = (stepNumber: number): OnboardingTrackingStep =>
  Object.values(ONBOARDING_TRACKING_STEPS).find((step) => step.stepNumber === stepNumber) ?? {
    stepNumber,
    stepName: 'unknown',
  }

export const normalizePreCourseStep = (step: number): number =>
  Math.min(Math.max(Math.round(step), FIRST_STEP), PRE_COURSE_STEP_COUNT)

/** The question before this one: what the tutor says in between is not said again. 1 leaves onboarding. */
export function getPreviousPreCourseStep(step: number): number {
  if (step === 3) return 1
  if (step === 5) return 3
  if (step === 8) return 6
  return Math.max(FIRST_STEP, step - 1)
}

const SPOKEN_STEPS = [2, 4, 7]

/** The tutor speaks on a page of their own, without a bar and a back button. */
export const isTutorSpeech = (step: number): boolean => SPOKEN_STEPS.includes(step)

export function getProgressPercent(step: number): number {
  if (step >= 13) return 100
  if (step >= 10) return 85
  if (step === 9) return 65
  if (step >= 7) return 45
  return step >= 5 ? 20 : 0
}
