import { type ReactNode, useMemo, useState } from 'react'
import { useLearningPlaybackSettings } from '@/core/learningPlaybackSettings'
import { SimulationExitSurveyModal } from '@/feedback/SimulationExitSurveyModal'
import { SimulationCloseConfirmModal } from '@/lessons/SimulationCloseConfirmModal'
import { SystemBack } from '@/ui/SystemBack'
import { useAway } from '../hooks/useAway'
import { useDramaPlayerExitFlow } from '../hooks/useDramaPlayerExitFlow'
import { useEpisodePlace } from '../hooks/useEpisodePlace'
import { useEpisodeReports } from '../hooks/useEpisodeReports'
import { useEpisodeRun } from '../hooks/useEpisodeRun'
import { useFirstSteps } from '../hooks/useFirstSteps'
import { useLasting } from '../hooks/useLasting'
import type { Played } from '../hooks/useLeaveEpisode'
import { useLineNotes } from '../hooks/useLineNotes'
import type { EpisodePlace } from '../model/episodePlace'
import { resolveDramaTitle } from '../model/lineTexts'
import { type DramaPlayerState, isPracticeVisible } from '../model/playerState'
import type { DramaTracking } from '../services/dramaTracking'
import type { DramaEndingRoute } from '../types'
import { DramaErrorView, DramaWaitingView } from './DramaGate'
import { DramaPlayerSurface } from './DramaPlayerSurface'
import { DramaVideoStage } from './DramaVideoStage'
import { StoryChoiceIntroModal } from './StoryChoiceIntroModal'

type Props = {
  played: Played
  /** Tells this entry from every other, and is the same after a reload. */
  opening: string | null
  /** Where the entry stood before a reload. */
  place: EpisodePlace | null
  tracking: DramaTracking
  onComplete: (route: DramaEndingRoute | null, metItemIds: string[]) => void
  onLeave: () => void
  /** The question after the episode stands: nothing is being waited for but the learner. */
  isAsking: boolean
  /** What stands in the player's place after the end; the last frame stays until it is given. */
  renderCompletion: ((state: DramaPlayerState) => ReactNode) | null
}

/** A wait for the film that lasts this long is owned up to, with the ways on. */
const LONG_WAIT_MS = 6000

/** One entry into an episode, from its first frame to its last. */
export function DramaPlayerScreen(props: Props) {
  const { played, tracking, onComplete, onLeave, renderCompletion } = props
  const { payload, episodeId } = played
  const { locale, entrySource } = tracking.context
  const { defaultLocale, sourceLocale } = payload
  const locales = useMemo(
    () => ({ locale, defaultLocale, sourceLocale }),
    [locale, defaultLocale, sourceLocale],
  )
  const settings = useLearningPlaybackSettings()
  const reports = useEpisodeReports(tracking, onComplete)
  const run = useEpisodeRun(payload, episodeId, settings, reports.observer, props.place)
  useEpisodePlace(props.opening, run)
  const { isFocused } = useAway(run)
  const exit = useDramaPlayerExitFlow(run, reports, tracking, onLeave)
  const firstSteps = useFirstSteps(run, entrySource === 'onboarding')
  const lineNotes = useLineNotes(run, tracking)

  const { status, error, visit, isSeeking } = run.state
  const [retries, setRetries] = useState(0)
  const isSlow =
    useLasting(isSeeking || run.isBuffering, LONG_WAIT_MS, retries) && !isPracticeVisible(run.state)
  const retry = () => {
    setRetries((count) => count + 1)
    run.send({ type: 'retry' })
  }
  // Behind a newcomer's episode lies an app that they have no account for: back does what the arrow does.
  const isPlaying = !error && status !== 'loading_segment' && status !== 'complete'
  const back = entrySource === 'onboarding' && isFocused && (
    <SystemBack onBack={isPlaying ? exit.requestExitPlayer : onLeave} />
  )
  if (status === 'complete' && renderCompletion) {
    return (
      <>
        {back}
        {renderCompletion(run.state)}
      </>
    )
  }
  const title = resolveDramaTitle(payload, visit.episode, locale)
  const posterUrl = visit.episode?.introThumbnailUrl || payload.posterUrl
  return (
    <>
      {back}
      <DramaVideoStage films={run.films} front={run.front} posterUrl={posterUrl} />
      {error || isSlow ? (
        <DramaErrorView
          isLasting={error?.kind === 'story'}
          isSlow={!error}
          onBack={onLeave}
          onRetry={error?.kind === 'story' ? undefined : retry}
          testID="drama-player-error"
        />
      ) : status === 'loading_segment' ? (
        <DramaWaitingView
          title={title}
          subtitle={visit.episode ? resolveDramaTitle(payload, null, locale) : undefined}
          imageUrl={posterUrl}
          onBack={onLeave}
        />
      ) : status === 'complete' ? (
        !props.isAsking && <DramaWaitingView isSheer onBack={onLeave} />
      ) : (
        <DramaPlayerSurface
          run={run}
          locales={locales}
          title={title}
          settings={settings}
          firstSteps={firstSteps}
          lineNotes={lineNotes}
          isExiting={exit.isExiting || !isFocused}
          onExit={exit.requestExitPlayer}
        />
      )}
      <SimulationCloseConfirmModal {...exit.closeConfirm} />
      <SimulationExitSurveyModal {...exit.exitSurvey} />
      <StoryChoiceIntroModal
        visible={firstSteps.choiceIntro.isShown}
        onConfirm={firstSteps.choiceIntro.dismiss}
      />
    </>
  )
}
