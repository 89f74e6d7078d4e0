import { CourseEvents } from '@/core/analyticsEvents'
import type { CourseItem } from '@/core/records/course'
import { captureEvent } from '@/core/usePostHogCapture'
import { getSceneResumeModalSkipReason } from '@/courses/sceneSections'
import type { AnalyticsProperties } from '@/platform/analytics/types'
import type { ItemPress, PressResult } from '../model/decideItemPress'

/** One step on the way from a press to its content; sent only by builds that follow that way. */
export const checkpoint = (step: string, item: CourseItem, properties?: AnalyticsProperties) =>
  captureEvent(CourseEvents.PROGRESS_FLOW_CHECKPOINT, {
    step,
    course_id: item.courseId,
    item_id: item.id,
    item_type: item.itemType,
    ...(item.sceneId
      ? { scene_id: item.sceneId, source_course_item_id: item.id }
      : { course_item_id: item.id }),
    ...properties,
  })

/** Tells how a press was decided. */
export function reportPress(
  { item, triple, progress, section }: Omit<ItemPress, 'title'>,
  result: PressResult,
) {
  if ('ask' in result) return checkpoint('resume_modal_open', item, { source_item_id: item.id })
  if ('refuse' in result) return checkpoint('resume_modal_blocked', item, { reason: result.refuse })
  if (!section && triple !== undefined) {
    checkpoint('resume_modal_skipped', item, {
      reason: getSceneResumeModalSkipReason(item, triple, progress),
    })
    checkpoint('resume_direct_navigation', item)
  }
  checkpoint('proceed_with_item', item, {
    open_simulation_card_as_segmented_simulation: section === 'conversation',
  })
  if (!item.sceneId)
    return checkpoint('navigate_simulation_direct', item, {
      source_course_item_domain_type: 'episode_conversation',
    })

  const row = progress?.itemProgress.find(({ itemId }) => itemId === item.sceneId)
  const completed_segments = row?.metadata?.completedSegments ?? null
  if (!progress) checkpoint('lesson_progress_bundle_missing', item, { has_bundle: false })
  else if (!row)
    checkpoint('lesson_progress_course_row_not_resumable', item, { item_progress_status: 'absent' })
  else
    checkpoint('lesson_progress_hydrated', item, {
      status: row.status,
      problem_index: row.metadata?.problemIndex ?? 0,
      completed_segments,
    })
  const { open } = result
  const range = open.screen === 'VideoSimulation' && section ? open.params.segmentRange : undefined
  if (range)
    checkpoint('navigate_simulation_card_shadow_conversation', item, {
      scene_segment_start: range.start,
      scene_segment_end: range.end,
    })
  else
    checkpoint('simulation_card_preload_ready', item, {
      progress_status: String(row?.status),
      completed_segments,
    })
}
