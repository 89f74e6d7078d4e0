import type { OnboardingContinuation, OnboardingSession } from '@/learner/onboardingTypes'
import type { AuthRouteParams } from '@/navigation/authRouteParams'
import { afterSignup } from './signupGateRules'

const lesson = (talkingStyle: string): OnboardingContinuation => ({
  type: 'lesson_content',
  params: { lessonId: 'l', talkingStyle },
})
const episode: OnboardingContinuation = {
  type: 'auth_route',
  params: { screen: 'DramaEpisode', params: { dramaId: 'd', episodeId: 'e' } },
}
const library: OnboardingContinuation = { type: 'auth_route', params: { screen: 'Library' } }
const lessonAt = (params: Record<string, unknown>): AuthRouteParams => ({
  screen: 'Course',
  params: { screen: 'LessonContent', params },
})

test.each<[string, Partial<OnboardingSession>, boolean, AuthRouteParams | undefined]>([
  [
    'the first episode is not played again',
    { completeOnboardingAfterLogin: true, pendingContinuation: episode },
    false,
    undefined,
  ],
  [
    'a lesson is resumed',
    { completeOnboardingAfterLogin: true, pendingContinuation: lesson('casual') },
    false,
    lessonAt({ lessonId: 'l', talkingStyle: 'casual' }),
  ],
  [
    'an unknown talking style is left out',
    { pendingContinuation: lesson('formal') },
    false,
    lessonAt({ lessonId: 'l' }),
  ],
  [
    'another account starts afresh',
    { completeOnboardingAfterLogin: true, pendingContinuation: lesson('casual') },
    true,
    undefined,
  ],
  [
    'back to the words of the library',
    { completeOnboardingAfterLogin: true, backgroundContinuation: library },
    false,
    { screen: 'Library', params: { initialTab: 'voca' } },
  ],
  ['nothing left to do', {}, false, { screen: 'Library' }],
])('after the sign-up: %s', (_name, session, hasSwitched, target) => {
  const whole = {
    pendingContinuation: null,
    backgroundContinuation: null,
    completeOnboardingAfterLogin: false,
    ...session,
  }
  expect(afterSignup(whole as OnboardingSession, hasSwitched)).toEqual(target)
})
