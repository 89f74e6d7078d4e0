import { useNavigation } from 'expo-router'
import { useState } from 'react'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { waitAtMost } from '@/core/wait'
import type { ChatExitSurveyResult } from '@/feedback/types'
import { markDramaEpisodeCompleted, markLegacyDramaCompleted } from '@/learner/dramaEpisodeCompletion'
import { type Ending, recordEnding } from '@/learner/endings'
import { learnerDay } from '@/learner/learnerClock'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { buildStreakShareHref } from '@/navigation/routerHrefs'
import { useHere } from '@/navigation/useHere'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { StreakCelebrationService } from '@/streaks/streakCelebrationService'
import { useStreakBefore } from '@/streaks/useStreakBefore'
import { resolveEpisodeRuntimeTerminalRouteOutcome } from '../model/episodeGraph'
import type { EpisodePlace } from '../model/episodePlace'
import { type DramaTracking, getTerminalRouteStatus } from '../services/dramaTracking'
import { closeFirstEpisode } from '../services/episodeSignup'
import type { DramaEndingRoute, DramaFallbackPath } from '../types'
import type { EpisodeWays, Played } from './useLeaveEpisode'

const TABS = { '/(tabs)/home': 'home', '/(tabs)/library': 'library', '/(tabs)/story': 'story' } as const
/** Whoever gets no celebration after all still gets the summary. */
const COMING_MS = 3000

/** What a route's screen has reported and asked, over all its entries. */
export const createEpisodeMemory = () => ({
  viewed: new Set<string>(),
  surveyed: new Set<string>(),
  /** Of one learner on one day. */
  completed: new Set<string>(),
})
export type EpisodeMemory = ReturnType<typeof createEpisodeMemory>

/** The one question after an episode. `asked` holds the episodes for which this screen has put it. */
function useDramaCompletionSurveyFlow(tracking: DramaTracking, asked: Set<string>) {
  const [open, setOpen] = useState<{ episode_id: string; done: () => void } | null>(null)
  const close = () => {
    setOpen(null)
    open?.done()
    return { survey_source: 'episode_completion', episode_id: open?.episode_id }
  }
  return {
    /** Settles when it is answered or skipped. */
    ask: (episode_id: string) =>
      new Promise<void>((done) => {
        if (shouldDisableSurveyUi() || asked.has(episode_id)) return done()
        asked.add(episode_id)
        setOpen({ episode_id, done })
      }),
    modal: {
      visible: open !== null,
      onSkip: () => tracking.trackExitSurveySkip(close()),
      onSubmit: ({ rating, reason, reasonIndex }: ChatExitSurveyResult) =>
        tracking.trackExitSurveySubmit({
          ...close(),
          rating,
          reason: reason ?? null,
          reason_index: reasonIndex ?? null,
        }),
    },
  }
}

/** What follows the last frame: the completion is kept, a question asked, the day celebrated, the summary shown. */
export function useEpisodeEnding({
  played: { payload, episodeId },
  fallbackPath,
  tracking,
  ways,
  memory,
  place,
  describeTaught,
}: {
  played: Played
  fallbackPath: DramaFallbackPath
  tracking: DramaTracking
  ways: EpisodeWays
  memory: EpisodeMemory
  /** Where the entry stood before a reload. An end has been kept by then, and only its summary is left. */
  place?: EpisodePlace | null
  describeTaught: (learningItemIds: string[]) => Ending
}) {
  const router = useScreenRouter()
  const navigation = useNavigation()
  const { leaveBy } = useHere()
  const userId = useResolvedAuthUserId()
  const getStreakBefore = useStreakBefore(userId)
  const survey = useDramaCompletionSurveyFlow(tracking, memory.surveyed)
  const [isReleased, setReleased] = useState(place?.isOver ?? false)
  const resolveOutcome = (route: DramaEndingRoute | null | undefined) =>
    route ? resolveEpisodeRuntimeTerminalRouteOutcome({ payload, route }) : null
  const [reached, setReached] = useState(() => resolveOutcome(place?.route))
  const isOnboardingEntry = tracking.context.entrySource === 'onboarding'

  const persist = async (episode_id: string, route: DramaEndingRoute | null) => {
    if (!userId) return null
    const ending = route?.terminalRoute
    const completion = [userId, learnerDay(), episode_id].join(':')
    const isReported = memory.completed.has(completion)
    memory.completed.add(completion)
    const writing = markDramaEpisodeCompleted(userId, {
      episodeId: episode_id,
      terminalRouteStatus: route && (ending?.status ?? 'complete'),
      nextEpisodeId: ending?.nextEpisodeId,
      report: isReported
        ? undefined
        : tracking.describeCompletion({
            episode_id,
            terminal_route_status: getTerminalRouteStatus(route),
            terminal_route_key: route ? (ending?.status ?? 'legacy_complete') : 'episode_only',
          }),
    })
    const deciding = StreakCelebrationService.decideAfterCompletion({ userId, before: getStreakBefore() })
    if (await writing) return deciding
    const error_message = 'Failed to mark drama episode completed'
    tracking.trackEpisodeCompleteFailed({ episode_id, error_message, error_type: 'completion_write_failed' })
    return deciding
  }

  const note = (message: string, details: object = {}) =>
    LoggerService.info('DramaRoute', message, { routeEpisodeId: episodeId, ...details })

  const release = () => {
    note('Releasing held completion view')
    setReleased(true)
  }

  const onComplete = async (route: DramaEndingRoute | null, learningItemIds: string[]) => {
    recordEnding(userId, describeTaught(learningItemIds))
    note(route ? 'Terminal route callback received' : 'Episode complete callback received', {
      terminalRouteStatus: getTerminalRouteStatus(route),
      nextEpisodeId: route?.terminalRoute?.nextEpisodeId ?? null,
    })
    const answered = survey.ask(episodeId ?? payload.dramaId)
    if (isOnboardingEntry) void closeFirstEpisode()
    if (!episodeId) {
      if (userId) void markLegacyDramaCompleted(userId, payload.dramaId)
      return release()
    }
    const outcome = resolveOutcome(route)
    setReached(outcome)
    if (route && outcome) {
      note('Terminal route outcome resolved', { ...outcome, schemaVersion: payload.schemaVersion })
      tracking.trackTerminalRoute({
        outcome_type: outcome.type,
        terminal_route_status: getTerminalRouteStatus(route),
        next_episode_id: route.terminalRoute?.nextEpisodeId ?? undefined,
        episode_id: episodeId,
      })
    }
    const [decision] = await Promise.all([persist(episodeId, route), answered])
    if (ways.hasLeft()) return

    // A newcomer always gets the summary: it is their way to the signup gate.
    const skipsSummary = outcome?.type === 'coming_soon' && !isOnboardingEntry
    const isFromHome = fallbackPath === '/(tabs)/home'
    const celebration =
      decision?.shouldShow &&
      buildStreakShareHref({
        tab: TABS[fallbackPath],
        optimisticCurrentStreak: decision.optimisticCurrentStreak,
        continueTo: isFromHome ? { type: 'href', href: fallbackPath } : { type: 'go_back' },
      })
    if (skipsSummary) {
      return ways.leaveBy(() => {
        if (isFromHome) return router.replace(celebration || fallbackPath)
        // The tab's first screen lies below already.
        router.dismissTo(fallbackPath)
        if (celebration) router.push(celebration)
      })
    }
    if (!celebration) return release()
    // The summary waits beneath the celebration: it isn't seen before it.
    const isCovered = new Promise<void>((resolve) => {
      const stopWaiting = navigation.addListener('blur', () => {
        stopWaiting()
        resolve()
      })
    })
    leaveBy(() => router.push(celebration))
    await waitAtMost(isCovered, COMING_MS)
    release()
  }

  const nextEpisodeId = reached?.type === 'next_episode' ? reached.nextEpisodeId : null
  return { onComplete, isReleased, nextEpisodeId, survey: survey.modal }
}
