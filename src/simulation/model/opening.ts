import { isRecord } from '@/core/isRecord'
import type { SimulationBootData, SimulationMetadata, SimulationSceneData } from '@/courses/simulationRecords'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { createSimulationSessionOpenIntent, resolveSimulationSessionEntryKind } from '../sessionEntry'
import { isTeachingSegment } from './segmentClock'
import type { SimulationPhase, SimulationRules } from './simulationState'

export type OpenedSimulation = {
  metadata: SimulationMetadata
  sceneData: SimulationSceneData
  isTeachingPrelesson: boolean
}

/** The segment that a route asks for, counted in the whole simulation. */
function resolveInitialSegmentIndex(params: VideoSimulationParams): number | undefined {
  const restarts =
    params.forceConversationRestart && params.sourceCourseItemDomainType === 'episode_conversation'
  const start = params.segmentRange?.start
  const index = restarts ? (start ?? 0) : (params.initialSegmentIndex ?? start)
  return index === undefined ? undefined : Math.max(0, Math.floor(index))
}

export function toSimulationRules(params: VideoSimulationParams, asksAfterOutro: boolean): SimulationRules {
  const { isGuidedSceneEntry, skipSceneIntro, showTeachingStartScreen } =
    createSimulationSessionOpenIntent(params)
  return {
    isGuidedSceneEntry,
    skipSceneIntro,
    showTeachingStartScreen,
    asksAfterOutro,
    initialSegmentIndex: resolveInitialSegmentIndex(params),
    segmentRange: params.segmentRange,
    teachingSourceRange: params.teachingSourceRange,
  }
}

/** What the opener has prepared. It may come back from the device's store; what doesn't fit is loaded anew. */
export function readBootData({
  preloadedSimulationBootData,
}: VideoSimulationParams): SimulationBootData | undefined {
  const data: unknown = preloadedSimulationBootData
  if (!isRecord(data) || !isRecord(data.metadata) || !isRecord(data.sceneData)) return undefined
  return Array.isArray(data.metadata.segments) && typeof data.videoUrl === 'string'
    ? (data as SimulationBootData)
    : undefined
}

/** A screen whose parameters give another key begins another run. */
export const getBootKey = (params: VideoSimulationParams): string =>
  JSON.stringify([
    params.videoId,
    params.sourceCourseId,
    params.sourceCourseItemId,
    params.sourceCourseItemDomainType,
    params.sceneId,
    resolveInitialSegmentIndex(params),
    params.segmentRange,
    params.teachingSourceRange,
    createSimulationSessionOpenIntent(params),
    readBootData(params)?.videoUrl,
  ])

export const buildVideoSimulationScreenMountCheckpointProperties = (params: VideoSimulationParams) => ({
  step: 'video_sim_screen_mount',
  video_id: params.videoId,
  ...(params.sourceCourseItemDomainType === 'scene' && { scene_id: params.sceneId ?? null }),
  source_course_item_id: params.sourceCourseItemId ?? null,
  source_course_item_domain_type: params.sourceCourseItemDomainType ?? null,
  force_conversation_restart: params.forceConversationRestart ?? false,
  route_initial_segment_index: params.initialSegmentIndex ?? null,
  resolved_initial_segment_index: resolveInitialSegmentIndex(params) ?? null,
  session_entry_kind: resolveSimulationSessionEntryKind(params),
})

/** The same segment, counted in the list that was loaded. */
function localizeInitialSegmentIndex(rules: SimulationRules, opened: OpenedSimulation): number {
  const teachingStart = opened.isTeachingPrelesson ? rules.teachingSourceRange?.start : undefined
  const requested = rules.initialSegmentIndex
  if (requested === undefined) return 0
  const start = [opened.metadata.segmentRange?.start, teachingStart].find(
    (candidate) => candidate !== undefined && requested >= candidate,
  )
  return requested - (start ?? 0)
}

/** Where a run begins, and with which view. */
export function resolveOpening(rules: SimulationRules, opened: OpenedSimulation) {
  const { segments } = opened.metadata
  const index = Math.max(0, Math.min(localizeInitialSegmentIndex(rules, opened), segments.length - 1))
  const isTeaching = isTeachingSegment(segments[index])
  const introData = rules.skipSceneIntro || isTeaching ? null : opened.sceneData.introData
  let simulationPhase: SimulationPhase = rules.skipSceneIntro ? 'active' : 'session_prep'
  if (introData) simulationPhase = 'intro'
  else if (isTeaching && rules.showTeachingStartScreen) simulationPhase = 'teaching_start'
  return { index, introData, simulationPhase }
}
