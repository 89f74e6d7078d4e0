/*
 * Reports three beginnings, each in its own effect: the stored record of the run, the course item
 * with its session, and the run and segments for tracking. `reported` remembers what has been
 * sent, so re-renders don't send it again. The effects react to a few plain values and take the
 * rest from `latest`. The returned range and repetition count are worked out from the same
 * parameters.
 */
import { useEffect, useMemo, useRef } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import type { SimulationMetadata } from '@/courses/simulationRecords'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import {
  getContentType,
  getCourseTrackingItemId,
  getRepetitionCount,
  getSegmentRangeInfo,
} from '../model/progressIdentity'
import { recordStart } from '../services/runProgress'
import { useVideoSimulationTracking } from '../useVideoSimulationTracking'

type Input = {
  params: VideoSimulationParams
  /** The route's, or the one that the boot has found. */
  sceneId?: string | null
  metadata: SimulationMetadata | null
  currentSegmentIndex: number
  isVideoReady: boolean
}

/** Records and reports that a run and its segments have begun, and tells what it covers. */
export function useSimulationProgress({
  params: given,
  sceneId,
  metadata,
  currentSegmentIndex,
  isVideoReady,
}: Input) {
  // Memoised because the range below depends on this object; a new one at each render would
  // compute it anew.
  const params = useMemo(() => ({ ...given, sceneId: sceneId ?? given.sceneId }), [given, sceneId])
  const segmentRangeInfo = useMemo(() => getSegmentRangeInfo(params, metadata), [params, metadata])
  const userId = useResolvedAuthUserId()
  const { trackCourseItemStart } = useCourseTracking()
  const { trackSimulationStarted, trackSegmentStarted } = useVideoSimulationTracking()
  const latest = useLatestRef({ params, metadata, currentSegmentIndex })
  const reported = useRef<{ row?: string; item?: boolean; segment?: number }>({})
  // Metadata with an empty segment list counts as not loaded, so neither the record nor the course
  // item begins.
  const isLoaded = Boolean(metadata?.segments.length)

  // Names what a start is recorded for. Without a scene it ends in a colon, as in `u1:v1:`; a
  // scene found later makes a new key, and the start is recorded again for it.
  const row = isLoaded && userId ? [userId, params.videoId, params.sceneId].join(':') : undefined
  useEffect(() => {
    const { params, ...run } = latest.current
    if (!row || !userId || reported.current.row === row) return
    // Set before the call and not after it, so a further run of the effect can't send a second one
    // meanwhile.
    reported.current.row = row
    void recordStart(userId, { params, run })
  }, [row, userId, latest])

  useEffect(() => {
    const { params, metadata } = latest.current
    const itemId = getCourseTrackingItemId(params)
    const { sourceCourseId: courseId, talkingStyle } = params
    // Reported once for the life of the screen, and only when both the item and its course are
    // known.
    if (!isLoaded || !itemId || !courseId || reported.current.item) return
    reported.current.item = true
    const itemType = getContentType(params)
    const itemTitle = params.sourceCourseItemTitle || (metadata?.title ?? '')
    const screenName = 'VideoSimulation'
    trackCourseItemStart(itemType, itemId, screenName, courseId, undefined, itemTitle, talkingStyle)
    const startedAt = new Date().toISOString()
    // The session opened here is the one that the ways out of the run end.
    useCourseItemSessionStore
      .getState()
      .startSession({ itemType, itemId, courseId, itemTitle, screenName, startedAt })
  }, [isLoaded, latest, trackCourseItemStart])

  const { videoId } = params
  useEffect(() => {
    const before = reported.current.segment
    // Only the first report waits for the video. With a ready video, index 0 reports the start of
    // the simulation, 1 then reports a segment, and going back to 0 reports a segment again.
    if (!metadata || before === currentSegmentIndex || (before === undefined && !isVideoReady)) return
    reported.current.segment = currentSegmentIndex
    const segment_count = metadata.segments.length
    if (before === undefined)
      trackSimulationStarted(videoId, { segment_count, character_name: metadata.characterName })
    else
      trackSegmentStarted(videoId, currentSegmentIndex, false, {
        segment_count,
        total_segments: segment_count,
      })
  }, [metadata, isVideoReady, currentSegmentIndex, videoId, trackSimulationStarted, trackSegmentStarted])

  const repetitionCount = getRepetitionCount(params, metadata, currentSegmentIndex)
  return { segmentRangeInfo, isPreviousSegment: repetitionCount > 0, repetitionCount }
}
