import { TALKING_STYLES } from '@/core/records/course'
import type { OnboardingContinuation, OnboardingSession } from '@/learner/onboardingTypes'
import type { AuthRouteParams } from '@/navigation/authRouteParams'

const isTalkingStyle = (value: unknown) => TALKING_STYLES.some((style) => style === value)

/** The place in the app that a stored continuation stands for. */
export function continuationTarget(continuation: OnboardingContinuation): AuthRouteParams {
  switch (continuation.type) {
    case 'auth_route':
      return continuation.params
    case 'lesson_content': {
      const { talkingStyle, ...params } = continuation.params
      return {
        screen: 'Course',
        params: {
          screen: 'LessonContent',
          params: isTalkingStyle(talkingStyle) ? { ...params, talkingStyle } : params,
        },
      }
    }
    case 'course_item': {
      const { courseId, courseItemId, categoryId, deferredProgressUpdate } = continuation.params
      return {
        screen: 'Course',
        params: {
          screen: 'CourseItemLauncher',
          params: { courseId, courseItemId, categoryId, deferredProgressUpdate },
        },
      }
    }
  }
}

/**
 * Whether the content a learner left to sign up is opened again afterwards. The first episode is
 * not: it has been watched to its end.
 */
export function shouldResumeSignupContinuation(session: OnboardingSession, allowed = true): boolean {
  const pending = session.pendingContinuation
  if (!allowed || !pending) return false
  const isFirstEpisode = pending.type === 'auth_route' && pending.params.screen === 'DramaEpisode'
  return !(session.completeOnboardingAfterLogin && isFirstEpisode)
}
