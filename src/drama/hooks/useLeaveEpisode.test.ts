import { renderHook } from '@testing-library/react'
import { NavigationContainerRefContext, NavigationRouteContext } from 'expo-router/react-navigation'
import { createElement, type ReactNode } from 'react'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { createDramaTracking } from '../services/dramaTracking'
import type { DramaEntrySource } from '../types'
import { useLeaveEpisode } from './useLeaveEpisode'

const mockMoves: string[] = []
const mockRouter = {
  back: () => mockMoves.push('back'),
  replace: (to: string) => mockMoves.push(to),
  dismissTo: (to: string) => mockMoves.push(to),
}
jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  useNavigation: () => ({ getState: () => ({ index: 1 }) }),
}))
jest.mock('@/navigation/routerHrefs', () => ({ openSignupGate: () => mockMoves.push('gate') }))

const place = { front: 'episode', look: () => {} }
const container = {
  getRootState: () => ({ routes: [{ key: place.front, name: place.front }] }),
  addListener: (_: 'state', look: () => void) => {
    place.look = look
    return () => {}
  },
}
const goTo = (front: string) => {
  place.front = front
  place.look()
}
const InEpisode = ({ children }: { children: ReactNode }) =>
  createElement(
    NavigationContainerRefContext,
    { value: container as never },
    createElement(NavigationRouteContext, { value: { key: 'episode', name: 'episode' } }, children),
  )

function play(entrySource: DramaEntrySource) {
  mockMoves.length = 0
  const tracking = createDramaTracking({ routeMode: 'episode', entrySource, locale: 'en' })
  return renderHook(() => useLeaveEpisode('/(tabs)/story', tracking, null), { wrapper: InEpisode })
}

test('the first way out counts until the learner is back, and none after they have left', () => {
  const { result, unmount } = play('story')
  result.current.leave()
  result.current.giveUp()
  expect(mockMoves).toEqual(['back'])
  expect(result.current.hasLeft()).toBe(true)
  goTo('list')
  goTo('episode')
  result.current.giveUp()
  expect(mockMoves).toEqual(['back', '/(tabs)/story'])
  goTo('list')
  goTo('episode')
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
