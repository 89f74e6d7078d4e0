import { CourseEvents } from '@/core/analyticsEvents'
import { LoggerService } from '@/core/loggerService'
import type { CourseItem } from '@/core/records/course'
import { captureEvent } from '@/core/usePostHogCapture'
import { getSceneResumeModalSkipReason } from '@/courses/sceneSections'
import type { CourseProgress, EpisodeSceneConversationRuntimeOverride } from '@/courses/types'
import type { AnalyticsProperties } from '@/platform/analytics/types'
import type { ItemPress, PressResult } from '../model/decideItemPress'

/** One step on the way from a press to its content; sent only by builds that follow that way. */
export function checkpoint(step: string, properties: AnalyticsProperties) {
  LoggerService.debug('CourseProgressFlow', step, properties)
  captureEvent(CourseEvents.PROGRESS_FLOW_CHECKPOINT, { step, ...properties })
}

const entryOf = (progress: CourseProgress | null | undefined, { sceneId }: CourseItem) =>
  progress?.itemProgress.find(({ itemId }) => itemId === sceneId)

/** Why the resume sheet didn't open. */
function reportSkip({ item, triple, progress }: DecidedPress) {
  const { courseId: course_id, id: item_id, itemType: item_type } = item
  const reason = getSceneResumeModalSkipReason(item, triple ?? null, progress)
  const status = entryOf(progress, item)?.status
  if (reason === 'item_not_in_triple') {
    const unresolved = { reason: 'shadow_triple_unresolved', course_id, item_id, item_type }
    checkpoint('resume_modal_blocked', unresolved)
  } else {
    checkpoint('resume_modal_skipped', {
      reason,
      course_id,
      item_id,
      ...(reason === 'teaching_not_completed' && { teaching_status: status ?? 'no_progress_row' }),
      ...(reason === 'segment_conversation_not_completed' && { source_conversation_status: status }),
    })
  }
  checkpoint('resume_direct_navigation', { course_id, item_id, item_type })
}

/** What is known of the scene's row. `shown` is the progress that the learner saw while pressing. */
function reportRow({ item, progress, shown }: DecidedPress, scene: AnalyticsProperties) {
  const row = entryOf(progress, item)
  const seen = entryOf(shown, item)?.status
  if (!progress) {
    checkpoint('lesson_progress_bundle_missing', { ...scene, has_user: true, has_bundle: false })
  } else if (row && row.status !== 'not_started') {
    checkpoint('lesson_progress_hydrated', {
      ...scene,
      status: row.status,
      problem_index: row.metadata?.problemIndex ?? 0,
      completed_segments: row.metadata?.completedSegments ?? null,
    })
  } else if (!row && seen && seen !== 'not_started') {
    checkpoint('lesson_progress_user_content_row_missing', { ...scene, course_row_status: seen })
  } else {
    const item_progress_status = row?.status ?? 'absent'
    checkpoint('lesson_progress_course_row_not_resumable', { ...scene, item_progress_status })
  }
}

type DecidedPress = Omit<ItemPress, 'title' | 'lesson'> & {
  shown?: CourseProgress | null
  /** Where the scene tables have its conversation. */
  override?: EpisodeSceneConversationRuntimeOverride | null
}

/** Tells how a press was decided. */
export function reportPress(press: DecidedPress, result: PressResult) {
  const { item, section, override } = press
  const { courseId: course_id, id, itemType: item_type } = item
  if ('ask' in result) return checkpoint('resume_modal_open', { course_id, source_item_id: id })
  if (!section && press.triple !== undefined) reportSkip(press)

  const scene = { scene_id: item.sceneId ?? null, source_course_item_id: id }
  const course_item_id = item.episodeConversationId ?? id
  checkpoint('proceed_with_item', {
    course_id,
    ...(item.sceneId ? scene : { course_item_id }),
    item_type,
    force_conversation_restart: false,
    teaching_initial_segment_index: null,
    open_simulation_card_as_segmented_simulation: section === 'conversation',
  })
  if ('refuse' in result) return

  if (!item.sceneId) {
    return checkpoint('navigate_simulation_direct', {
      course_id,
      course_item_id,
      conversation_course_item_id: id,
      source_course_item_domain_type: 'episode_conversation',
      override_segment_start: null,
      override_segment_end: null,
      force_conversation_restart: false,
    })
  }
  const { open } = result
  const range = open.screen === 'VideoSimulation' ? open.params.segmentRange : undefined
  if (section === 'conversation' && range) {
    return checkpoint('navigate_simulation_card_shadow_conversation', {
      course_id,
      ...scene,
      override_video_id: override?.videoId ?? null,
      override_segment_start: override?.segmentRange?.start ?? null,
      override_segment_end: override?.segmentRange?.end ?? null,
      scene_segment_start: range.start,
      scene_segment_end: range.end,
    })
  }
  reportRow(press, scene)
  const row = entryOf(press.progress, item)
  checkpoint('simulation_card_preload_ready', {
    ...scene,
    progress_status: String(row?.status),
    completed_segments: row?.metadata?.completedSegments ?? null,
  })
}
