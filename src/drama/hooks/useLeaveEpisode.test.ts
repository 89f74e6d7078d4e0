import { renderHook } from '@testing-library/react'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { createDramaTracking } from '../services/dramaTracking'
import type { DramaEntrySource } from '../types'
import { useLeaveEpisode } from './useLeaveEpisode'

const mockMoves: string[] = []
let mockComeBack = () => {}
const mockRouter = {
  back: () => mockMoves.push('back'),
  replace: (to: string) => mockMoves.push(to),
  dismissTo: (to: string) => mockMoves.push(to),
}
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  useNavigation: () => ({ getState: () => ({ index: 1 }) }),
  useFocusEffect: (effect: () => void) => {
    mockComeBack = effect
  },
}))
jest.mock('@/navigation/routerHrefs', () => ({ openSignupGate: () => mockMoves.push('gate') }))

function play(entrySource: DramaEntrySource) {
  mockMoves.length = 0
  const tracking = createDramaTracking({ routeMode: 'episode', entrySource, locale: 'en' })
  return renderHook(() => useLeaveEpisode('/(tabs)/story', tracking, null))
}

test('the first way out counts until the learner is back, and none after they have left', () => {
  const { result, unmount } = play('story')
  result.current.leave()
  result.current.giveUp()
  expect(mockMoves).toEqual(['back'])
  expect(result.current.isHere()).toBe(false)
  mockComeBack()
  result.current.giveUp()
  expect(mockMoves).toEqual(['back', '/(tabs)/story'])
  mockComeBack()
  unmount()
  result.current.leave()
  expect(mockMoves).toHaveLength(2)
})

test('a newcomer goes on to sign up, and a restart leads there too', async () => {
  await OnboardingSessionService.updateSession({ phase: 'pre_course', preCourseStep: 6 })
  play('onboarding').result.current.leave()
  while (mockMoves.length === 0) await Promise.resolve()
  expect(mockMoves).toEqual(['gate'])
  expect(await OnboardingSessionService.getSession()).toMatchObject({
    phase: 'awaiting_signup',
    completeOnboardingAfterLogin: true,
  })
})
