import { analytics, recorded } from '@/platform/analytics/fake'
import type { AppEventParameters } from '@/platform/appEvents/types'
import * as catalogues from './analyticsEvents'
import { identifyUserInPostHog } from './analyticsIdentity'
import { buildEnv } from './buildEnv'
import { useAppStore } from './useAppStore'
import { captureEvent } from './usePostHogCapture'

const mockSent: [string, AppEventParameters][] = []
let mockFailures = 0
jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))
jest.mock('@/platform/appEvents', () => ({
  getAppEventsSdk: () => ({
    start: async () => {},
    log: async (name: string, _value: number, parameters: AppEventParameters) => {
      if (mockFailures-- > 0) throw new Error('offline')
      mockSent.push([name, parameters])
    },
  }),
}))

const settle = () => new Promise((resolve) => setTimeout(resolve, 5))
beforeEach(() => {
  mockFailures = 0
  mockSent.length = 0
  recorded.events.length = 0
  Object.assign(buildEnv, { appEnvironment: 'production', metaAppId: '1', metaClientToken: 't' })
})

test('no two events have the same name', () => {
  const names = Object.values(catalogues).flatMap((events) => Object.values(events))
  expect(new Set(names).size).toBe(names.length)
})

test('the progress checkpoint is sent only where the build asks for it', () => {
  const event = catalogues.CourseEvents.PROGRESS_FLOW_CHECKPOINT
  captureEvent(event)
  expect(recorded.events).toEqual([])
  Object.assign(buildEnv, { captureProgressFlowAnalytics: 'On' })
  captureEvent(event)
  expect(recorded.events).toHaveLength(1)
})

test('a milestone goes to both services, with flat values for the second', async () => {
  const properties = {
    $screen_name: 'L',
    score: 90,
    ok: false,
    list: ['a', 2, true, null],
    blank: ' ',
    deep: {},
    bad: Number.NaN,
  }
  captureEvent('lesson_flow:lesson_complete', properties)
  captureEvent('lesson_flow:lesson_start', properties)
  await settle()
  expect(recorded.events[0]).toEqual({ event: 'lesson_flow:lesson_complete', properties })
  expect(mockSent).toEqual([
    [
      'lesson_complete',
      {
        app_environment: 'production',
        meta_event_name: 'lesson_complete',
        $screen_name: 'L',
        score: 90,
        ok: 'false',
        list: 'a,2,true',
        posthog_event_name: 'lesson_flow:lesson_complete',
      },
    ],
  ])
})

test('a learner registers once on a device; a failed report is made up for, a sign-in is none', async () => {
  const register = async (user_id: string, signup_result = 'linked') => {
    captureEvent('auth_flow:signup_gate_complete', { user_id, signup_result, signup_method: 'google' })
    await settle()
  }
  mockFailures = 1
  await register('a')
  await register('a')
  await register('a')
  await register('b', 'signed_in_existing')
  expect(
    mockSent.map(([name, { user_id, fb_registration_method }]) => [name, user_id, fb_registration_method]),
  ).toEqual([['fb_mobile_complete_registration', 'a', 'google']])
})

test('nothing leaves outside production', async () => {
  Object.assign(buildEnv, { appEnvironment: 'staging' })
  captureEvent('drama_flow:episode_complete')
  await settle()
  expect(mockSent).toEqual([])
})

test('a start at which the profile can not be read takes no level away from a learner', async () => {
  useAppStore.setState({ loadUserProfile: () => Promise.reject(new Error('offline')) })
  await identifyUserInPostHog(analytics, { id: 'mina', email: 'mina@test.example', created_at: '2026-03-05' })
  expect(recorded.identified.map(({ properties }) => properties?.$set)).toEqual([
    { email: 'mina@test.example' },
  ])
})
