import { render } from '@testing-library/react'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import {
  clearActiveDramaEpisodeLifecycleSnapshot,
  type DramaEpisodeLifecycleSnapshot,
  setActiveDramaEpisodeLifecycleSnapshot,
} from '@/drama/dramaEpisodeLifecycle'
import { recorded } from '@/platform/analytics/fake'
import type { AppStateName } from '@/platform/appState/types'
import { trackAppLifecycle } from '@/shell/trackAppLifecycle'
import { RouterScreenTracker } from './RouterScreenTracker'

jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))

const mockRoute = { segments: [] as string[], params: {} as Record<string, string> }
jest.mock('expo-router', () => ({
  useSegments: () => mockRoute.segments,
  useGlobalSearchParams: () => mockRoute.params,
}))

let mockMove: (state: AppStateName) => void
jest.mock('@/platform/appState', () => ({
  appState: {
    current: () => 'active',
    on: (listener: typeof mockMove) => {
      mockMove = listener
      return () => {}
    },
  },
}))

const events = () => recorded.events.map(({ event }) => event.split(':')[1])

beforeEach(() => {
  recorded.events.length = 0
  jest.useFakeTimers({ now: new Date('2026-03-05T12:00:00Z') })
})
afterEach(() => jest.useRealTimers())

test('leaving and coming back are reported once, with what was going on', async () => {
  useCourseItemSessionStore.getState().startSession({
    itemType: 'card',
    itemId: 'i',
    courseId: 'c',
    itemTitle: 'Greetings',
    screenName: 'LessonContent',
    startedAt: '2026-03-05T11:59:00Z',
  })
  setActiveDramaEpisodeLifecycleSnapshot({
    episodeId: 'e',
    episodeStartedAtMs: Date.now() + 5000,
  } as DramaEpisodeLifecycleSnapshot)
  trackAppLifecycle()

  mockMove('inactive')
  mockMove('background')
  expect(events()).toEqual(['backgrounded', 'episode_backgrounded'])
  expect(recorded.events[0]?.properties).toMatchObject({
    has_active_course_item: true,
    active_item_id: 'i',
    has_active_drama_episode: true,
    session_duration_seconds: 60,
    timestamp: '2026-03-05T12:00:00.000Z',
  })
  expect(recorded.events[1]?.properties).toMatchObject({
    app_state: 'inactive',
    background_timestamp: '2026-03-05T12:00:00.000Z',
    episode_elapsed_ms: 0,
    drama_id: null,
  })

  useCourseItemSessionStore.getState().endSession()
  clearActiveDramaEpisodeLifecycleSnapshot('another')
  jest.advanceTimersByTime(1500)
  mockMove('active')
  await jest.advanceTimersByTimeAsync(0)
  expect(events().slice(2)).toEqual(['foregrounded', 'permission_status'])
  expect(recorded.events[2]?.properties).toEqual({
    has_active_course_item: false,
    background_duration_seconds: 2,
    timestamp: '2026-03-05T12:00:01.500Z',
  })
  expect(recorded.events[3]?.properties).toMatchObject({ source: 'app_foreground', is_granted: true })
})

test('a screen is reported when its name changes, not with every new address', () => {
  const { rerender } = render(<RouterScreenTracker />)
  const go = (path: string, params = {}) => {
    mockRoute.segments = path.split('/')
    mockRoute.params = params
    rerender(<RouterScreenTracker />)
  }
  go('(tabs)/home')
  go('(tabs)/story/lesson')
  go('(tabs)/library/lesson')
  go('(tabs)/library/lesson', { difficulty: 'easy' })
  go('(tabs)/library/streak-share')
  expect(recorded.screens).toEqual(['HomeLearningPath', 'LessonMain', 'StreakShare'])
})
