import type { CourseItem } from '@/core/records/course'
import { captureEvent } from '@/core/usePostHogCapture'
import type { CourseProgress, EpisodeScenePlaybackTriple } from '@/courses/types'
import type { PressResult } from '../model/decideItemPress'
import { reportPress } from './progressFlowCheckpoints'

jest.mock('@/core/usePostHogCapture', () => ({ captureEvent: jest.fn() }))

const scene = { id: 'one', sceneId: 'one', courseId: 'c', itemType: 'simulation_card' } as CourseItem
const full = { id: 'whole', courseId: 'c', itemType: 'simulation' } as CourseItem
const triple = { teaching: scene, conversation: full, flash: scene } as EpisodeScenePlaybackTriple
const cards = { open: { screen: 'LessonContent', params: {} } } as PressResult
const film = {
  open: { screen: 'VideoSimulation', params: { segmentRange: { start: 2, end: 5 } } },
} as PressResult
const progressOf = (status: string, metadata = {}) =>
  ({
    itemProgress: [{ itemType: 'simulation_card', itemId: 'one', status, metadata }],
  }) as unknown as CourseProgress

const sent = (...press: Parameters<typeof reportPress>) => {
  jest.mocked(captureEvent).mockClear()
  reportPress(...press)
  return jest.mocked(captureEvent).mock.calls.map(([, properties]) => properties)
}

test('a press that goes straight on says why, and what is known of the scene', () => {
  const progress = progressOf('in_progress', { completedSegments: 2 })
  expect(sent({ item: scene, origin: {}, progress, triple }, cards)).toMatchObject([
    { step: 'resume_modal_skipped', reason: 'teaching_not_completed', teaching_status: 'in_progress' },
    { step: 'resume_direct_navigation', course_id: 'c', item_id: 'one', item_type: 'simulation_card' },
    { step: 'proceed_with_item', scene_id: 'one', open_simulation_card_as_segmented_simulation: false },
    { step: 'lesson_progress_hydrated', problem_index: 0, completed_segments: 2 },
    { step: 'simulation_card_preload_ready', progress_status: 'in_progress' },
  ])
  expect(sent({ item: scene, origin: {}, progress, triple: null }, cards)[0]).toMatchObject({
    step: 'resume_modal_blocked',
    reason: 'shadow_triple_unresolved',
  })
})

test('a chosen conversation names its place in the film; a whole episode its conversation', () => {
  const override = { videoId: 'film', segmentRange: { start: 3, end: 5 } }
  const press = {
    item: scene,
    origin: {},
    progress: progressOf('completed'),
    section: 'conversation',
  } as const
  expect(sent({ ...press, override }, film).at(-1)).toMatchObject({
    step: 'navigate_simulation_card_shadow_conversation',
    override_video_id: 'film',
    override_segment_start: 3,
    scene_segment_start: 2,
  })
  expect(sent({ item: full, origin: {}, progress: null, triple: null }, film)).toMatchObject([
    { step: 'resume_modal_skipped', reason: 'episode_conversation_review_item' },
    { step: 'resume_direct_navigation' },
    { step: 'proceed_with_item', course_item_id: 'whole' },
    { step: 'navigate_simulation_direct', conversation_course_item_id: 'whole' },
  ])
})
