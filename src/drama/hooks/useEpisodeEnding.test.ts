import { act, renderHook } from '@testing-library/react'
import { DramaEpisodeProgressEventService } from '@/learner/dramaEpisodeProgressEventService'
import { drama, ending, ends, episode, segment } from '../model/testDramas'
import { createDramaTracking } from '../services/dramaTracking'
import type { DramaEndingRoute } from '../types'
import { createEpisodeMemory, useEpisodeEnding } from './useEpisodeEnding'

const mockEvents: string[] = []
let mockHasLanded = true

jest.mock('@/core/usePostHogCapture', () => ({
  captureEvent: (event: string) => void mockEvents.push(event.split(':')[1]!),
}))
const mockNavigation = { decision: { shouldShow: false }, cover: () => {} }
const mockScreen = () => mockNavigation
jest.mock('expo-router', () => ({
  useRouter: () => ({ push: () => {} }),
  useNavigation: () => ({
    addListener(_: 'blur', listener: () => void) {
      mockScreen().cover = listener
      return () => {}
    },
  }),
}))
jest.mock('@/learner/useResolvedAuthUserId', () => ({ useResolvedAuthUserId: () => 'mina' }))
jest.mock('@/learner/dramaEpisodeCompletion', () => ({
  markDramaEpisodeCompleted: async () => mockHasLanded,
}))
jest.mock('@/streaks/streakCelebrationService', () => ({
  StreakCelebrationService: {
    captureBefore: async () => null,
    decideAfterCompletion: async () => mockScreen().decision,
  },
}))

const describeTaught = (learningItemIds: string[]) => ({ learningItemIds })

test('an episode counts as completed when the backend has it, and once for all its replays of a day', async () => {
  const tracking = createDramaTracking({ routeMode: 'episode', entrySource: 'story', locale: 'en' })
  const played = { payload: drama([segment('a')]), episodeId: 'e1' }
  const ways = { isHere: () => true } as never
  const memory = createEpisodeMemory()
  const { result } = renderHook(() =>
    useEpisodeEnding({ played, fallbackPath: '/(tabs)/story', tracking, ways, memory, describeTaught }),
  )
  const complete = () =>
    act(async () => {
      void result.current.onComplete(null, ['word'])
      await Promise.resolve()
    })
  mockHasLanded = false
  await complete()
  expect(mockEvents).toEqual(['episode_complete_failed'])

  const land = () => DramaEpisodeProgressEventService.emitEpisodeCompleted({ dramaId: '', episodeId: 'e1' })
  land()
  mockHasLanded = true
  await complete()
  land()
  expect(mockEvents).toEqual(['episode_complete_failed', 'episode_complete'])
})

test('the summary knows which episode comes next', async () => {
  const tracking = createDramaTracking({ routeMode: 'episode', entrySource: 'onboarding', locale: 'en' })
  const payload = drama([segment('a'), segment('b', { decisions: [ends()] })], {
    episodes: [episode('e1', ['a']), episode('e2', ['b'])],
  })
  const { result } = renderHook(() =>
    useEpisodeEnding({
      played: { payload, episodeId: 'e1' },
      fallbackPath: '/(tabs)/story',
      tracking,
      ways: { isHere: () => true } as never,
      memory: createEpisodeMemory(),
      describeTaught,
    }),
  )
  const route = ending('e2') as DramaEndingRoute
  await act(async () => void result.current.onComplete(route, []))
  expect(result.current.nextEpisodeId).toBe('e2')
})

test('the summary comes beneath the day’s celebration, not before it', async () => {
  mockNavigation.decision = { shouldShow: true }
  const memory = createEpisodeMemory()
  memory.surveyed.add('e1')
  const { result } = renderHook(() =>
    useEpisodeEnding({
      played: { payload: drama([segment('a')]), episodeId: 'e1' },
      fallbackPath: '/(tabs)/story',
      tracking: createDramaTracking({ routeMode: 'episode', entrySource: 'story', locale: 'en' }),
      ways: { isHere: () => true } as never,
      memory,
      describeTaught,
    }),
  )
  await act(async () => void result.current.onComplete(null, []))
  expect(result.current.isReleased).toBe(false)
  act(mockNavigation.cover)
  expect(result.current.isReleased).toBe(true)
})
