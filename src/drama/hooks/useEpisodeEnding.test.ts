import { act, renderHook } from '@testing-library/react'
import * as completion from '@/learner/dramaEpisodeCompletion'
import { finishedLately } from '@/learner/endings'
import { drama, ending, ends, episode, segment } from '../model/testDramas'
import { createDramaTracking } from '../services/dramaTracking'
import type { DramaEndingRoute } from '../types'
import { createEpisodeMemory, useEpisodeEnding } from './useEpisodeEnding'

const mockEvents: string[] = []
const mockAnswer = jest.fn()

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
jest.mock('@/core/supabaseService', () => ({
  SupabaseService: {
    getClient: () => ({
      rpc: () => ({ setHeader: () => ({ setHeader: () => mockAnswer() }) }),
      auth: {
        getSession: async () => ({ data: { session: { user: { id: 'mina' } } } }),
        onAuthStateChange: () => {},
      },
    }),
  },
}))
jest.mock('@/streaks/streakCelebrationService', () => ({
  StreakCelebrationService: {
    captureBefore: async () => null,
    decideAfterCompletion: async () => mockScreen().decision,
  },
}))

/** Plays episode "e1" of a story, unless told otherwise. */
function play(options: Partial<Parameters<typeof useEpisodeEnding>[0]> = {}) {
  const tracking = createDramaTracking({ routeMode: 'episode', entrySource: 'story', locale: 'en' })
  const memory = createEpisodeMemory()
  return renderHook(() =>
    useEpisodeEnding({
      played: { payload: drama([segment('a')]), episodeId: 'e1' },
      fallbackPath: '/(tabs)/story',
      tracking,
      ways: { hasLeft: () => false } as never,
      memory,
      describeTaught: (learningItemIds) => ({ learningItemIds }),
      ...options,
    }),
  )
}

const mark = jest.spyOn(completion, 'markDramaEpisodeCompleted').mockResolvedValue(true)

test('the summary knows which episode comes next', async () => {
  const tracking = createDramaTracking({ routeMode: 'episode', entrySource: 'onboarding', locale: 'en' })
  const payload = drama([segment('a'), segment('b', { decisions: [ends()] })], {
    episodes: [episode('e1', ['a']), episode('e2', ['b'])],
  })
  const { result } = play({ played: { payload, episodeId: 'e1' }, tracking })
  const route = ending('e2') as DramaEndingRoute
  await act(async () => void result.current.onComplete(route, []))
  expect(result.current.nextEpisodeId).toBe('e2')
})

test.each<[string, () => unknown]>([
  ['beneath the day’s celebration, not before it', () => mockNavigation.cover()],
  ['also when no celebration opens', () => jest.advanceTimersByTimeAsync(3000)],
])('the summary comes %s', async (_, pass) => {
  jest.useFakeTimers()
  mockNavigation.decision = { shouldShow: true }
  const memory = createEpisodeMemory()
  memory.surveyed.add('e1')
  const { result } = play({ memory })
  await act(async () => void result.current.onComplete(null, []))
  expect(result.current.isReleased).toBe(false)
  await act(async () => void (await pass()))
  expect(result.current.isReleased).toBe(true)
  jest.useRealTimers()
})

test('what an episode has taught is kept before the question that follows it is answered', async () => {
  const { result } = play({ describeTaught: () => ({ words: [{ key: 'coffee', isWord: true }] }) })
  await act(async () => void result.current.onComplete(null, []))
  expect(result.current.survey.visible).toBe(true)
  expect([...finishedLately('mina').words.keys()]).toEqual(['coffee'])
})

test('an episode counts as completed when the backend has it, also in a later run, and once for all its replays of a day', async () => {
  jest.useFakeTimers()
  mark.mockRestore()
  mockEvents.length = 0
  mockAnswer.mockRejectedValue(new Error('offline'))
  const { result, unmount } = play()
  const complete = () =>
    act(async () => {
      void result.current.onComplete(null, ['word'])
      await jest.advanceTimersByTimeAsync(3000)
    })
  await complete()
  expect(mockEvents).toEqual(['episode_complete_failed'])
  await complete()
  unmount()

  mockAnswer.mockResolvedValue({ data: { dramaId: '', episodeCompleted: true }, error: null })
  jest.isolateModules(() => {
    require('@/learner/dramaEpisodeCompletion')
    require('@/core/outbox').outbox.wake()
  })
  await jest.advanceTimersByTimeAsync(3000)
  expect(mockEvents).toEqual(['episode_complete_failed', 'episode_complete_failed', 'episode_complete'])
  jest.useRealTimers()
})
