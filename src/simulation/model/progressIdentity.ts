import type { ContentProgressMetadata } from '@/core/records/progress'
import { mapCourseSimulationSourceDomainTypeToItemType } from '@/courses/courseTypes'
import type { SegmentRange, SimulationMetadata } from '@/courses/simulationRecords'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { resolveSimulationSessionEntryKind } from '../sessionEntry'
import { clampSegmentRange } from './segmentScope'

/** The part of the loaded segments that a run covers. */
export type SegmentRangeInfo = SegmentRange & { rangeLength: number }

type Metadata = SimulationMetadata | null | undefined

/** A scene has a row of its own; every other run is kept under its simulation. */
export const getContentType = (params: VideoSimulationParams) =>
  mapCourseSimulationSourceDomainTypeToItemType(params.sourceCourseItemDomainType)

const isScene = (params: VideoSimulationParams) => params.sourceCourseItemDomainType === 'scene'
const isGuided = (params: VideoSimulationParams) => resolveSimulationSessionEntryKind(params) !== 'default'

/** What the course's events call the run; nothing for a run outside a course. */
export function getCourseTrackingItemId(params: VideoSimulationParams): string | undefined {
  if (!params.sourceCourseId || !params.sourceCourseItemId) return undefined
  return (isScene(params) && params.sceneId) || params.sourceCourseItemId
}

/** A whole conversation that is tasted during onboarding leaves no progress. */
export const shouldSuppressEpisodeSimulationProgress = (params: VideoSimulationParams): boolean =>
  params.sourceCourseItemDomainType === 'episode_conversation' &&
  (params.hideCloseButtonOnAnonymousOnboarding === true ||
    params.allowExitSurveyOnOnboarding === true ||
    Boolean(params.onboardingExitTarget))

export const isTeachingLikeScope = (metadata: Metadata) => metadata?.segments[0]?.kind === 'teaching'

/** The last segment that may be played; nothing when only the list's end limits it. */
export function resolveSimulationMaxSegmentIndex(
  metadata: Metadata,
  segmentRange?: SegmentRange | null,
): number | undefined {
  if (!metadata) return undefined
  return isTeachingLikeScope(metadata) || metadata.segmentRange
    ? metadata.segments.length - 1
    : segmentRange?.end
}

export function getSegmentRangeInfo(
  params: VideoSimulationParams,
  metadata: Metadata,
): SegmentRangeInfo | null {
  if (!metadata) return null
  const count = metadata.segments.length
  const isCut = isTeachingLikeScope(metadata) || metadata.segmentRange
  const { start, end } =
    params.segmentRange && !isCut && count > 0
      ? clampSegmentRange(params.segmentRange, count)
      : { start: 0, end: count - 1 }
  return { start, end, rangeLength: end - start + 1 }
}

/** The segment that is playing counts as done. */
export function calculateCompletedSegments(
  index: number | undefined,
  range: SegmentRangeInfo | null,
): number {
  if (!range || index === undefined) return 0
  return Math.min(Math.max(index - range.start + 1, 0), range.rangeLength)
}

/** How often the learner has met the line before; a known line is shown with gaps. */
export function getRepetitionCount(params: VideoSimulationParams, metadata: Metadata, index: number): number {
  if (isScene(params)) return 0
  if (isGuided(params)) {
    const firstNew = params.newSegmentStart ?? resolveSimulationMaxSegmentIndex(metadata, params.segmentRange)
    return Math.max(0, (firstNew ?? 0) - index)
  }
  const isReview =
    params.sourceCourseItemDomainType === 'episode_conversation' && getCourseTrackingItemId(params)
  return isReview || params.segmentRange ? 3 : 0
}

/** What an earlier visit has reached. The count of a teaching says nothing about the conversation. */
export function getCarriedCount(stored: ContentProgressMetadata | undefined, rangeLength: number): number {
  if (stored?.teachingCompletedOnly || stored?.teachingInProgress) return 0
  const count = stored?.completedSegments
  return typeof count === 'number' && count > 0 ? Math.min(Math.floor(count), rangeLength) : 0
}
