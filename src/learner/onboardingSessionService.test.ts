import { MMKVStorageService } from '@/core/mmkvStorageService'
import { SupabaseService } from '@/core/supabaseService'
import { OnboardingSessionService } from './onboardingSessionService'
import type { OnboardingContinuation } from './onboardingTypes'

const KEY = 'auth-onboarding-session-v2'
const store = (value: unknown) =>
  MMKVStorageService.setItem(KEY, typeof value === 'string' ? value : JSON.stringify(value))

/** The scene that was made from the course item "old-item". */
function haveScene(id: string) {
  const find = jest.fn((column: string, value: string) => ({
    maybeSingle: async () => ({
      data: value === (column === 'id' ? id : 'old-item') ? { id } : null,
      error: null,
    }),
  }))
  jest
    .spyOn(SupabaseService, 'getClient')
    .mockReturnValue({ from: () => ({ select: () => ({ eq: find }) }) } as never)
  return find
}

beforeEach(() => OnboardingSessionService.reset())
afterEach(() => jest.restoreAllMocks())

test('updates that overlap all arrive, and answers are only ever added', async () => {
  await Promise.all([
    OnboardingSessionService.updateSession({ preCourseStep: 6, formData: { motivation: 'kpop' } }),
    OnboardingSessionService.updateSession({ displayName: 'Mina', formData: { koreanLevel: 'elementary' } }),
    OnboardingSessionService.updateSession({ formData: {} }),
  ])
  expect(await OnboardingSessionService.getSession()).toMatchObject({
    phase: 'pre_course',
    preCourseStep: 6,
    displayName: 'Mina',
    formData: { motivation: 'kpop', koreanLevel: 'elementary' },
  })
})

test.each([
  '{',
  'null',
  '[]',
  { phase: 'elsewhere', preCourseStep: 'five', pendingContinuation: { type: 'x' }, formData: 3 },
])('a damaged session counts as none: %j', async (stored) => {
  await store(stored)
  expect(await OnboardingSessionService.getSession()).toMatchObject({
    phase: 'pre_course',
    preCourseStep: 1,
    pendingContinuation: null,
    formData: {},
  })
})

test('content counts as running for a while, and never after a restart', async () => {
  const now = Date.now()
  await store({ activeContentLaunchAtMs: now })
  expect(OnboardingSessionService.isContentRunning(now)).toBe(false)
  await OnboardingSessionService.updateSession({ activeContentLaunchAtMs: now })
  expect(OnboardingSessionService.isContentRunning(now + 14_999)).toBe(true)
  expect(OnboardingSessionService.isContentRunning(now + 15_000)).toBe(false)
})

test('a scene that an older release named by its course item gets its own id, once', async () => {
  const find = haveScene('scene-1')
  const pendingContinuation: OnboardingContinuation = {
    type: 'course_item',
    params: {
      courseId: 'c',
      courseItemId: 'old-item',
      deferredProgressUpdate: { contentType: 'simulation_card', contentId: 'v', status: 'completed' },
    },
  }
  await store({ pendingContinuation })
  const migrated = {
    courseItemId: 'scene-1',
    deferredProgressUpdate: { sceneId: 'scene-1', courseItemId: 'scene-1' },
  }
  expect((await OnboardingSessionService.getSession()).pendingContinuation?.params).toMatchObject(migrated)
  expect(await MMKVStorageService.getItem(KEY)).toContain('"courseItemId":"scene-1"')
  expect(find).toHaveBeenCalledTimes(1)
})
