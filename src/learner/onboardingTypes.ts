import type { AuthRouteParams } from '@/navigation/authRouteParams'

/** A progress write that waits until the learner has an account of their own. */
export type DeferredProgressUpdate = {
  contentType: string
  contentId: string
  courseId?: string
  sceneId?: string
  status: string
  metadata?: Record<string, unknown>
  courseItemId?: string
}

/** Content to open next, or the screen to show behind the signup gate. */
export type OnboardingContinuation =
  | { type: 'auth_route'; params: AuthRouteParams }
  | { type: 'lesson_content'; params: Record<string, unknown> & { talkingStyle?: unknown } }
  | {
      type: 'course_item'
      params: {
        courseId: string
        courseItemId: string
        categoryId?: string
        deferredProgressUpdate?: DeferredProgressUpdate
      }
    }

/** The answers of the onboarding steps. Every field is missing until its step has been answered. */
export type OnboardingFormData = {
  targetLanguage?: string
  koreanLevel?: string
  learningGoals?: string[]
  notificationSchedule?: unknown
  preferredVoice?: string
  acquisitionChannel?: string
  motivation?: string
  ageGroup?: string
  studyContext?: string
  dailyStudyMinutes?: string
  learningBarrier?: string
  characterChoice?: string
}

type OnboardingPhase = 'pre_course' | 'awaiting_signup'

/** How far a new learner has come, kept on the device until they have an account and a profile. */
export type OnboardingSession = {
  phase: OnboardingPhase
  /** The step to resume; 1 is the landing. */
  preCourseStep: number
  displayName?: string
  /** The key of the character whom the learner has met in their first episode. */
  metCharacter?: string
  completeOnboardingAfterLogin: boolean
  activeContentLaunchAtMs: number | null
  recommendedCategoryId: string | null
  recommendedCourseId: string | null
  recommendedCourseItemId: string | null
  pendingContinuation: OnboardingContinuation | null
  backgroundContinuation: OnboardingContinuation | null
  formData: OnboardingFormData
}

/** Takes a step's answer and settles when the next step stands, or when it could not be reached. */
export type OnNextStep = (answer?: Partial<OnboardingFormData>) => Promise<void>
