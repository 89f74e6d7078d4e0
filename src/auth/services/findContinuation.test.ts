/** @jest-environment node */
import { startTestBackend, type TestBackend } from '@/core/testBackend'
import type { OnboardingSession } from '@/learner/onboardingTypes'
import type { Search } from '../model/placeLearner'

const COURSE = 'e1'
const SCENE = 'sc1'

let backend: TestBackend
let userId: string

const client = () => require('@/core/supabaseService').SupabaseService.getClient()
const find = (search: Search, session: Partial<OnboardingSession> = {}) =>
  require('./findContinuation').findContinuation(search, session, userId)
const opens = (screen: string, params: object) => ({
  type: 'auth_route',
  params: {
    screen: 'Course',
    params: { screen, params: { sourceTab: 'course', sourceCourseId: COURSE, ...params } },
  },
})
const haveBegun = (row: object) =>
  client()
    .from('user_content_progress')
    .insert({ user_id: userId, status: 'in_progress', ...row })
    .throwOnError()
const pending = (params: object) => ({
  pendingContinuation: {
    type: 'course_item' as const,
    params: { courseId: COURSE, courseItemId: SCENE, ...params },
  },
})

beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => {
  client().auth.stopAutoRefresh()
  return backend.stop()
})
beforeEach(async () => {
  userId = (await client().auth.signInAnonymously()).data.user.id
})

test('a pending scene that has only a conversation opens as that conversation, with its cards', async () => {
  expect(await find('pendingItem', pending({}))).toMatchObject(
    opens('VideoSimulation', {
      sceneId: SCENE,
      sessionEntryKind: 'scene_conversation',
      preLessonData: { lessonId: SCENE },
    }),
  )
  expect(await find('pendingItem', pending({ courseItemId: 'gone' }))).toBe('nothing')
})

test('a completion that was held back stays with its item', async () => {
  const session = pending({ deferredProgressUpdate: { contentType: 'simulation_card', status: 'completed' } })
  expect(await find('pendingItem', session)).toBe(session.pendingContinuation)
})

test('a scene that was left goes on where it was', async () => {
  const metadata = { completedSegments: 2 }
  await haveBegun({
    content_type: 'simulation_card',
    content_id: `sim_card:${SCENE}`,
    scene_id: SCENE,
    metadata,
  })
  expect(await find('unfinishedContent')).toMatchObject(
    opens('VideoSimulation', { sceneId: SCENE, initialSegmentIndex: 1 }),
  )
})

test('an episode that was left opens as its whole conversation', async () => {
  await haveBegun({ content_type: 'simulation', content_id: 'v1', episode_conversation_id: 'ec1' })
  expect(await find('unfinishedContent')).toMatchObject(
    opens('VideoSimulation', {
      videoId: 'v1',
      episodeConversationId: 'ec1',
      sourceCourseItemDomainType: 'episode_conversation',
    }),
  )
})
