import { act, renderHook } from '@testing-library/react'
import type { CourseItem } from '@/core/records/course'
import type { LessonWithProgress } from '@/core/records/lesson'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { openSignupGate } from '@/navigation/routerHrefs'
import { useEpisodeScenePlaybackNavigationFlow } from './useEpisodeScenePlaybackNavigationFlow'

let mockIsFocused = true
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused }))
jest.mock('@/navigation/routerHrefs', () => ({ openSignupGate: jest.fn() }))
jest.mock('@/learner/onboardingSessionService', () => ({
  OnboardingSessionService: { updateSession: jest.fn() },
}))

type Input = Parameters<typeof useEpisodeScenePlaybackNavigationFlow>[0]

const updateSession = jest.mocked(OnboardingSessionService.updateSession)
const params = {
  courseId: 'episode',
  videoId: 'cafe',
  sceneId: 'one',
  lessonId: 'one',
  lessonNumber: 1,
  preloadedLessonData: {} as LessonWithProgress,
}

function open(given: Partial<Input> = {}) {
  const replace = jest.fn()
  const input: Input = {
    navigation: { replace },
    params,
    avatarUrl: null,
    categoryId: undefined,
    isAnonymousUser: false,
    lessonAssetsReady: true,
    nextSimulationCard: { id: 'two', itemId: 'cafe' } as CourseItem,
    handleCourseItemPress: async () => true,
    ...given,
  }
  const { result, rerender } = renderHook(useEpisodeScenePlaybackNavigationFlow, { initialProps: input })
  return { replace, flow: result, change: (more: Partial<Input> = {}) => rerender({ ...input, ...more }) }
}
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  updateSession.mockResolvedValue({} as never)
  mockIsFocused = true
})
afterEach(() => jest.useRealTimers())

test('the countdown runs only while the summary is in front, and opens the cards once', async () => {
  const { replace, flow, change } = open()
  await pass(4000)
  mockIsFocused = false
  change()
  await pass(60_000)
  mockIsFocused = true
  change()
  await pass(5900)
  expect(replace).not.toHaveBeenCalled()
  await pass(100)
  await act(flow.current.handleStartReview)
  expect(replace.mock.calls).toEqual([['LessonContent', expect.objectContaining({ sceneId: 'one' })]])
})

test('a press waits for the cards’ media, and the next scene’s cards open under its own ids', async () => {
  const lessonScene = { sceneId: 'two', title: 'The bill' }
  const { replace, flow, change } = open({ lessonAssetsReady: false, params: { ...params, lessonScene } })
  await act(flow.current.handleStartReview)
  expect(replace).not.toHaveBeenCalled()
  change({ lessonAssetsReady: true })
  const ids = { sceneId: 'two', sourceCourseItemId: 'two', sourceCourseItemTitle: 'The bill' }
  expect(replace.mock.calls).toEqual([['LessonContent', expect.objectContaining(ids)]])
})

test('after a skip that failed nothing opens by itself, and the cards can still be opened', async () => {
  const { replace, flow } = open({ handleCourseItemPress: async () => false })
  await act(flow.current.handleSkip)
  await pass(60_000)
  expect(replace).not.toHaveBeenCalled()
  await act(flow.current.handleStartReview)
  expect(replace).toHaveBeenCalledTimes(1)
})

test('an anonymous learner reaches the gate once, also when the way on can’t be stored', async () => {
  updateSession.mockRejectedValue(new Error('full'))
  const { replace, flow } = open({ isAnonymousUser: true })
  await act(() => Promise.all([flow.current.handleSkip(), flow.current.handleSkip()]))
  await pass(60_000)
  expect(openSignupGate).toHaveBeenCalledTimes(1)
  expect(replace).not.toHaveBeenCalled()
  expect(updateSession.mock.calls[0]?.[0]).toMatchObject({
    phase: 'awaiting_signup',
    pendingContinuation: { params: { courseItemId: 'two', deferredProgressUpdate: { sceneId: 'one' } } },
  })
})
