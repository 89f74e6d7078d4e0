import type { StreakShareParams } from '@/learner/streakTypes'
import { createLegacyNavigationAdapter } from '@/navigation/legacyNavigationAdapter'
import { continueFromStreakFlow } from './continueFromStreakFlow'

const mockCalls: string[] = []
const mockRouter = Object.fromEntries(
  ['navigate', 'push', 'replace', 'dismissTo', 'back', 'setParams'].map((name) => [
    name,
    (href: string | { pathname: string } = '') =>
      void mockCalls.push(`${name} ${typeof href === 'string' ? href : href.pathname}`.trim()),
  ]),
)
jest.mock('expo-router', () => ({
  get router() {
    return mockRouter
  },
}))

function leave(params: object, { canGoBack = true, pathname = '/library/streak-share' } = {}) {
  mockCalls.length = 0
  const router = mockRouter as never as Parameters<typeof createLegacyNavigationAdapter>[0]['router']
  const raw = { canGoBack: () => canGoBack, goBack: () => mockCalls.push('goBack') }
  const navigation = createLegacyNavigationAdapter({ navigation: raw, pathname, router })
  continueFromStreakFlow({ ...(params as StreakShareParams), navigation })
  return mockCalls.join()
}

test.each([
  [{ type: 'href', href: '/(tabs)/home' }, 'replace /(tabs)/home'],
  [{ type: 'signup_gate' }, 'navigate /signup-gate'],
  [{ type: 'course_overview_reset' }, 'dismissTo /(tabs)/library/course'],
  [{ type: 'library_lesson_reset' }, 'dismissTo /(tabs)/library/tabs/alphabet'],
  [{ type: 'library_lesson_reset', initialTab: 'voca' }, 'dismissTo /(tabs)/library/tabs/voca'],
  [{ type: 'go_back' }, 'goBack'],
  [{ type: 'something new' }, 'goBack'],
  [undefined, 'goBack'],
])('Continue with %j', (continueTo, call) => {
  expect(leave({ continueTo })).toBe(call)
})

test('the summary of a scene comes before any other target; without anything to go back to it is home', () => {
  const simulationCompleteParams = { courseId: 'c' }
  expect(leave({ simulationCompleteParams, continueTo: { type: 'href', href: '/x' } })).toBe(
    'replace /(tabs)/library/simulation-complete',
  )
  expect(leave({}, { canGoBack: false })).toBe('replace /(tabs)/home')
})
