import { useEffect, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useLatestRef } from '@/core/useLatestRef'
import {
  clearActiveDramaEpisodeLifecycleSnapshot,
  setActiveDramaEpisodeLifecycleSnapshot,
} from '../dramaEpisodeLifecycle'
import { getReviewableLearningItemIds } from '../model/encounters'
import { type DramaPlayerState, getEpisodeId, getSegmentIndex, isPracticeVisible } from '../model/playerState'
import type { DramaTracking } from '../services/dramaTracking'
import type { DramaDecision, DramaEndingRoute } from '../types'
import type { EpisodeObserver } from './useEpisodeRun'

export const describeSegment = (state: DramaPlayerState) => ({
  episode_id: getEpisodeId(state),
  segment_duration_ms: state.visit.durationMs,
  segment_index: getSegmentIndex(state),
  segment_key: state.visit.segmentKey,
})

/** Tells analytics and the app's lifecycle where the learner stands in the episode. */
export function useEpisodeReports(
  tracking: DramaTracking,
  onComplete: (route: DramaEndingRoute | null, metItemIds: string[]) => void,
) {
  const latest = useLatestRef({ tracking, onComplete })
  const [reports] = useState(() => {
    let episode = { id: '', startedAtMs: Date.now() }
    const elapsedMs = () => Math.max(0, Date.now() - episode.startedAtMs)
    let asked: DramaDecision | null = null
    /** A note for crash reports: what the learner is asked. */
    const noteDecision = ({ activeDecision, pendingChoicePractice: practice, visit }: DramaPlayerState) => {
      const decision = activeDecision ?? practice?.decision ?? null
      if (decision === asked) return
      asked = decision
      if (!decision) return
      const message = activeDecision
        ? 'Showing drama choice panel for decision'
        : 'Starting single-choice pronunciation practice without choice panel'
      const { decisionKey, choices } = decision
      const details = { decisionKey, choiceCount: choices.length, segmentKey: visit.segmentKey }
      LoggerService.info('DramaPlayerScreen', message, details)
    }

    const observer: EpisodeObserver = {
      onState(state) {
        const episodeId = getEpisodeId(state)
        if (episodeId !== episode.id) episode = { id: episodeId, startedAtMs: Date.now() }
        noteDecision(state)
        if (!state.visit.segment) return clearActiveDramaEpisodeLifecycleSnapshot(episodeId)
        const { dramaId, entrySource, locale, routeMode, segmentId } = latest.current.tracking.context
        setActiveDramaEpisodeLifecycleSnapshot({
          appScreenName: 'DramaEpisode',
          activeEpisodeId: state.activeEpisodeId,
          dramaId,
          entrySource,
          locale,
          routeMode,
          routeSegmentId: segmentId,
          episodeId,
          episodeStartedAtMs: episode.startedAtMs,
          episodeElapsedMs: elapsedMs(),
          isPlaybackManuallyPaused: state.isPaused,
          isPronunciationPracticeVisible: isPracticeVisible(state),
          occurredAtMs: Math.round(state.timeMs),
          playerStatus: state.status,
          selectedChoiceCount: state.selectedChoices.length,
          segmentDurationMs: state.visit.durationMs,
          segmentIndex: getSegmentIndex(state),
          segmentKey: state.visit.segmentKey,
        })
      },
      perform(command, state) {
        const { tracking: tracker, onComplete: complete } = latest.current
        if (command.type === 'complete')
          return complete(command.route, getReviewableLearningItemIds(state.encounters))
        if (command.type === 'reportSegmentStart') return tracker.trackSegmentStarted(describeSegment(state))
        const { decision, choice, route, segmentKey } = command
        tracker.trackChoiceSelected({
          choice_key: choice.choiceKey,
          decision_key: decision.decisionKey,
          episode_id: episode.id,
          occurred_at_ms: decision.timeMs,
          route_type: route.type,
          segment_key: segmentKey,
          target_segment_key: route.type === 'jump_segment' ? route.targetSegmentKey : undefined,
          terminal_route_status: route.type === 'ending' ? route.terminalRoute?.status : undefined,
        })
      },
    }
    return {
      observer,
      describeExit: (state: DramaPlayerState) => ({
        ...describeSegment(state),
        episode_elapsed_ms: elapsedMs(),
        is_playback_manually_paused: state.isPaused,
        is_pronunciation_practice_visible: isPracticeVisible(state),
        occurred_at_ms: Math.round(state.timeMs),
        player_status: state.status,
        selected_choice_count: state.selectedChoices.length,
      }),
      close: () => episode.id && clearActiveDramaEpisodeLifecycleSnapshot(episode.id),
    }
  })
  useEffect(() => () => void reports.close(), [reports])
  return reports
}

export type EpisodeReports = ReturnType<typeof useEpisodeReports>
