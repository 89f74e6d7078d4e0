/*
 * Ends a visit to a run exactly once, by closing or by finishing. Both go through `exit`, which
 * returns the length the first time and null afterwards. Closing keeps the place and reports an
 * abandoned course item; finishing asks `endRun` for the next step and follows it if the screen is
 * still up. An unmount without either counts as closing, but navigates nowhere. `keepEnding` has
 * to come before them, since its flag stops a place or a finished teaching from being recorded
 * over the end.
 */
import { useEffect, useMemo, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useLatestRef } from '@/core/useLatestRef'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { hasScreenBelow, type LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { appState } from '@/platform/appState'
import { useStreakBefore } from '@/streaks/useStreakBefore'
import { getContentType, getCourseTrackingItemId } from '../model/progressIdentity'
import {
  countSegments,
  countTaughtSegments,
  getWayOutOnLeave,
  type RunReport,
  type Visit,
} from '../model/waysOut'
import { endRun, takeWayOut } from '../services/endRun'
import { recordEnd, recordFinishedTeaching, recordPlace } from '../services/runProgress'
import { resolveSimulationSessionEntryKind } from '../sessionEntry'
import { useVideoSimulationTracking } from '../useVideoSimulationTracking'

type Input = {
  navigation: LegacyNavigation
  params: VideoSimulationParams
  /** The route's, or the one that the boot has found. */
  sceneId?: string | null
  run: RunReport
}

/**
 * Counts the current segment as completed: at index 2 it reports 3. Without metadata both counts
 * are 0.
 */
const toCounts = ({ run }: Visit) => ({
  segment_count: run.metadata?.segments.length ?? 0,
  completed_segments: run.metadata ? run.currentSegmentIndex + 1 : 0,
})

/** The two ways out of a run. A screen takes one of them, once; the system's back counts as leaving. */
export function useSimulationNavigation({ navigation, params, sceneId, run }: Input) {
  const userId = useResolvedAuthUserId()
  const getStreakBefore = useStreakBefore(userId)
  const visit: Visit = { params: { ...params, sceneId: sceneId ?? params.sceneId }, run }
  // The handlers are memoised and read the newest values here, so a render with a new `run`
  // doesn't have to rebuild them.
  const latest = useLatestRef({ navigation, userId, visit })
  const { trackSimulationCompleted, trackSimulationClosed } = useVideoSimulationTracking()
  const { trackCourseItemAbandon } = useCourseTracking()
  const [startedAt] = useState(Date.now)
  // A ref and not state, so a second press in the same moment already sees what the first one has
  // set.
  const screen = useRef({ isOpen: true, hasExited: false, isEndKept: false })
  const { currentSegmentIndex } = run
  const reachedAt = useRef('')
  // biome-ignore lint/correctness/useExhaustiveDependencies(currentSegmentIndex): the moment is that of the change
  useEffect(() => {
    // Records of the same segment share this moment, however often or late they are written.
    reachedAt.current = new Date().toISOString()
  }, [currentSegmentIndex])

  const exits = useMemo(() => {
    /** The run's length in seconds; null when it has been left before. */
    const exit = () => {
      if (screen.current.hasExited) return null
      screen.current.hasExited = true
      useCourseItemSessionStore.getState().endSession()
      // Whole seconds, rounded down: 59,900 ms give 59.
      return Math.floor((Date.now() - startedAt) / 1000)
    }

    const note = (message: string) => {
      const { params, run } = latest.current.visit
      LoggerService.info('useSimulationNavigation', message, {
        videoId: params.videoId,
        source: params.source ?? null,
        sourceCourseId: params.sourceCourseId ?? null,
        sourceCourseItemId: params.sourceCourseItemId ?? null,
        sourceCourseItemDomainType: params.sourceCourseItemDomainType ?? null,
        sceneId: params.sceneId ?? null,
        sessionEntryKind: resolveSimulationSessionEntryKind(params),
        sourceScreen: params.sourceScreen ?? null,
        currentSegmentIndex: run.currentSegmentIndex,
        totalSegments: run.metadata?.segments.length ?? 0,
      })
    }

    // Returns whether this call was the one that left, so that `handleClose` moves the learner
    // only then. It doesn't navigate itself, because the unmount uses it too.
    const leave = () => {
      const durationSeconds = exit()
      if (durationSeconds === null) return false
      note('handleClose invoked')
      const { userId, visit } = latest.current
      // Once the end is kept, a place written now would stand over it.
      if (userId && !screen.current.isEndKept) void recordPlace(userId, visit, reachedAt.current)
      trackSimulationClosed(visit.params.videoId, durationSeconds, toCounts(visit))
      const itemId = getCourseTrackingItemId(visit.params)
      // Without a course item there is nothing to abandon, but the learner has left all the same.
      if (!itemId) return true
      // Three completed segments of eight are reported as 38 percent; a run without segments gives
      // 0 and avoids a division by zero.
      const { completedSegments, totalSegments } = countSegments(visit)
      trackCourseItemAbandon({
        itemType: getContentType(visit.params),
        itemId,
        screenName: 'VideoSimulation',
        courseId: visit.params.sourceCourseId,
        abandonReason: 'back_navigation',
        durationSeconds,
        progressPercentage: totalSegments > 0 ? Math.round((completedSegments / totalSegments) * 100) : 0,
        talkingStyle: visit.params.talkingStyle,
      })
      return true
    }

    const handleClose = () => {
      const { navigation, visit } = latest.current
      if (leave()) takeWayOut(navigation, getWayOutOnLeave(visit.params, hasScreenBelow(navigation)))
    }

    /** The last thing is done. `run` is newer than what the screen has drawn. */
    const keepEnding = (run: RunReport, wasKeptBefore = false) => {
      const { userId, visit } = latest.current
      // Set before the user is checked and also for an end kept earlier, as both cases must keep
      // the place from being written later.
      screen.current.isEndKept = true
      if (userId && !wasKeptBefore) recordEnd(userId, { ...visit, run })
    }

    const handleEndSimulation = () => {
      const seconds = exit()
      if (seconds === null) return
      note('handleEndSimulation invoked')
      const { navigation, userId, visit } = latest.current
      trackSimulationCompleted(visit.params.videoId, seconds, toCounts(visit))
      // A teaching that was skipped ends without an ending, and isn't offered again.
      if (userId && !screen.current.isEndKept)
        void recordFinishedTeaching(userId, visit.params, countTaughtSegments(visit))
      // The way is settled later, while the learner may already have gone back. Then the answer is
      // dropped, as moving now would act on another screen.
      void endRun(userId, visit, hasScreenBelow(navigation), getStreakBefore()).then((way) => {
        if (screen.current.isOpen) takeWayOut(latest.current.navigation, way)
      })
    }

    return { leave, handlers: { keepEnding, handleClose, handleEndSimulation } }
  }, [
    latest,
    startedAt,
    getStreakBefore,
    trackSimulationCompleted,
    trackSimulationClosed,
    trackCourseItemAbandon,
  ])

  useEffect(() => {
    // The object stays the same over a remount, so the cleanup's delayed check sees the `isOpen`
    // that the new mount has set.
    const own = screen.current
    own.isOpen = true
    return () => {
      own.isOpen = false
      // React may take a screen down and put it up again at once.
      void Promise.resolve().then(() => own.isOpen || exits.leave())
    }
  }, [exits])

  // An app that is put away may never be opened on this screen again.
  useEffect(
    () =>
      appState.on((state) => {
        // Doesn't use up the exit: the learner may come back and go on, and the place is then kept
        // again on leaving.
        const { userId, visit } = latest.current
        const { hasExited, isEndKept } = screen.current
        if (state === 'background' && userId && !hasExited && !isEndKept)
          void recordPlace(userId, visit, reachedAt.current)
      }),
    [latest],
  )

  return exits.handlers
}
