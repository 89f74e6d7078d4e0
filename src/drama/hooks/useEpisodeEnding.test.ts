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
jest.mock('expo-router', () => ({ useRouter: () => ({ push: () => {} }) }))
jest.mock('@/learner/useResolvedAuthUserId', () => ({ useResolvedAuthUserId: () => 'mina' }))
jest.mock('@/learner/dramaEpisodeCompletion', () => ({
  markDramaEpisodeCompleted: async () => mockHasLanded,
}))
jest.mock('@/streaks/streakCelebrationService', () => ({
  StreakCelebrationService: {
    captureBefore: async () => null,
    decideAfterCompletion: async () => ({ shouldShow: false }),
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
