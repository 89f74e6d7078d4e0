import { act, renderHook } from '@testing-library/react'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { describeLesson } from '../model/lessonFacts'
import { useLessonCompletion } from './useLessonCompletion'

const mockKeep = jest.fn<Promise<unknown[]>, [string]>()
const mockGate = jest.fn()
jest.mock('../services/keepLessonEnding', () => ({ keepLessonEnding: (userId: string) => mockKeep(userId) }))
jest.mock('@/navigation/routerHrefs', () => ({
  ...jest.requireActual('@/navigation/routerHrefs'),
  openSignupGate: () => mockGate(),
}))

const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))

function finish({ isNewcomer = false } = {}) {
  const params = { lessonId: 'one', lessonNumber: 1, allowExitSurveyOnOnboarding: isNewcomer }
  const facts = describeLesson(params, isNewcomer)
  const replace = jest.fn()
  const navigation = { replace } as unknown as LegacyNavigation
  const { result } = renderHook(() => useLessonCompletion(params, facts, navigation, 3, 'mina'))
  result.current.keepEnding()
  result.current.keepEnding()
  void result.current.completeLesson(false)
  return { replace }
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  mockKeep.mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve([]), 1000)))
})
afterEach(() => jest.useRealTimers())

test('a lesson ends once, and is celebrated when its ending has been taken', async () => {
  useCourseItemSessionStore.setState({ activeSession: {} as never })
  const { replace } = finish()
  expect(mockKeep.mock.calls).toEqual([['mina']])
  expect(useCourseItemSessionStore.getState().activeSession).toBeNull()
  await pass(900)
  expect(replace).not.toHaveBeenCalled()
  await pass(100)
  expect(replace).toHaveBeenCalledTimes(1)
})

test('a newcomer’s first lesson leads to the gate, also after a restart', async () => {
  await OnboardingSessionService.updateSession({ phase: 'pre_course', preCourseStep: 5 })
  finish({ isNewcomer: true })
  await pass()
  expect(await OnboardingSessionService.getSession()).toMatchObject({
    phase: 'awaiting_signup',
    pendingContinuation: null,
  })
  await pass(1000)
  expect(mockGate).toHaveBeenCalledTimes(1)
})
