import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import type { SimulationExitSurveyResult } from '@/feedback/types'
import type { DramaTracking } from '../services/dramaTracking'
import { useCover } from './useCover'
import type { EpisodeReports } from './useEpisodeReports'
import type { EpisodeRun } from './useEpisodeRun'

type Stage = 'confirming' | 'surveying' | 'leaving'

/** Leaving in the middle: the question whether to go on, then why not. */
export function useDramaPlayerExitFlow(
  run: EpisodeRun,
  reports: EpisodeReports,
  tracking: DramaTracking,
  onLeave: () => void,
) {
  const [stage, setStage] = useState<Stage | null>(null)
  useCover(run, 'exit', stage !== null)
  // The signup gate leaves the player standing, and the learner may come back to it.
  useFocusEffect(useCallback(() => setStage((now) => (now === 'leaving' ? null : now)), []))

  const episode_id = run.state.activeEpisodeId ?? run.state.payload.dramaId
  const describeAnswer = (result?: SimulationExitSurveyResult) => ({
    selected_reason: result?.reason || null,
    selected_reason_index: result?.reasonIndex ?? null,
    requested_support: result?.requestedSupport || null,
    requested_support_label: result?.requestedSupportLabel || null,
  })
  const leave = (exit_source: string, result?: SimulationExitSurveyResult) => {
    tracking.trackEpisodeExited({
      ...reports.describeExit(run.read()),
      ...describeAnswer(result),
      exit_source,
    })
    run.send({ type: 'pause' })
    setStage('leaving')
    onLeave()
  }

  return {
    isExiting: stage !== null,
    requestExitPlayer: () => setStage((now) => now ?? 'confirming'),
    closeConfirm: {
      visible: stage === 'confirming',
      onKeepGoing: () => setStage(null),
      onQuit: () => (shouldDisableSurveyUi() ? leave('close_confirm') : setStage('surveying')),
    },
    exitSurvey: {
      visible: stage === 'surveying',
      onSubmit: (result: SimulationExitSurveyResult) => {
        tracking.trackExitSurveySubmit({ episode_id, reaction: result.reaction, ...describeAnswer(result) })
        leave('exit_survey_submit', result)
      },
      onSkip: () => {
        tracking.trackExitSurveySkip({ episode_id })
        leave('exit_survey_skip')
      },
    },
  }
}
