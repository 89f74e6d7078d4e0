import type { TalkingStyle } from '@/core/records/course'
import type { OnboardingSession } from '@/learner/onboardingTypes'
import type { AuthRouteParams } from '@/navigation/authRouteParams'

export type QAPersona = 'anonymous-new' | 'review-ready' | 'learner'

export type QAScenarioTarget =
  | { name: 'Auth'; params?: AuthRouteParams }
  | { name: 'EnhancedOnboarding'; params: { phase: 'pre_course'; startStep: number } }

export type QAScenario = {
  id: string
  description: string
  persona?: QAPersona
  requiresAuthenticatedSession: boolean
  /** Only a session from the link's tokens will do. */
  requiresNonAnonymousSession?: boolean
  /** Clears the onboarding record, and signs out unless the link brings tokens. */
  resetSessionBeforeStart: boolean
  /** The onboarding record with which an anonymous learner is signed in. */
  anonymousBootstrap?: OnboardingSession
  target: QAScenarioTarget
  /** Opened in place of the target. */
  directHref?: '/hangul-tracing-dev?source=library'
}

export type QAScenarioOverrides = {
  characterKey?: string
  characterId?: string
  /** Null: no category. */
  categoryId?: string | null
  autoStartCourseId?: string
  autoStartCourseItemId?: string
  courseId?: string
  talkingStyle?: TalkingStyle
}

export type QAScenarioRequest = {
  scenario: QAScenario
  accessToken?: string
  refreshToken?: string
  overrides?: QAScenarioOverrides
}
