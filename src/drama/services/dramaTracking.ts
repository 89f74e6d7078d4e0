import { DramaEvents } from '@/core/analyticsEvents'
import { captureEvent } from '@/core/usePostHogCapture'
import type { DramaEndingRoute, DramaEntrySource, DramaRouteMode } from '../types'

export type DramaTrackingContext = {
  routeMode: DramaRouteMode
  entrySource: DramaEntrySource
  dramaId?: string
  episodeId?: string
  segmentId?: string
  locale: string
}

type Properties = Record<string, string | number | boolean | null | undefined>

export const getTerminalRouteStatus = (route: DramaEndingRoute | null) =>
  route?.terminalRoute?.status ?? 'episode_only'

const buildContextProperties = (context: DramaTrackingContext): Properties => ({
  $screen_name: 'DramaEpisode',
  route_mode: context.routeMode,
  entry_source: context.entrySource,
  drama_id: context.dramaId,
  episode_id: context.episodeId,
  active_episode_id: context.routeMode === 'episode' ? context.episodeId : undefined,
  route_segment_id: context.segmentId,
  locale: context.locale,
})

/** Every event of an episode carries its route and a time stamp. */
export function createDramaTracking(context: DramaTrackingContext) {
  const describe = (stamp: string, own: Properties) => {
    const all = [
      ...Object.entries(buildContextProperties(context)),
      [`${stamp}_timestamp`, new Date().toISOString()],
      ...Object.entries(own),
    ]
    return Object.fromEntries(all.filter(([, value]) => value !== undefined))
  }
  const reporter = (event: string, stamp: string) => (own: Properties) =>
    captureEvent(event, describe(stamp, own))
  return {
    context,
    trackEpisodeViewed: reporter(DramaEvents.EPISODE_VIEW, 'view'),
    trackEpisodeLoadFailed: reporter(DramaEvents.EPISODE_LOAD_FAILED, 'fail'),
    trackSegmentStarted: reporter(DramaEvents.SEGMENT_START, 'start'),
    trackChoiceSelected: reporter(DramaEvents.CHOICE_SELECT, 'select'),
    trackTerminalRoute: reporter(DramaEvents.TERMINAL_ROUTE, 'terminal'),
    /** `DramaEvents.EPISODE_COMPLETE` follows with this when the backend has the completion. */
    describeCompletion: (own: Properties) => describe('completion', own),
    trackEpisodeCompleteFailed: reporter(DramaEvents.EPISODE_COMPLETE_FAILED, 'fail'),
    trackEpisodeExited: reporter(DramaEvents.EPISODE_EXIT, 'exit'),
    trackFlashCardStarted: reporter(DramaEvents.FLASH_CARD_START, 'start'),
    trackGuideOpened: reporter(DramaEvents.GUIDE_OPEN, 'open'),
    trackGuideTabSelected: reporter(DramaEvents.GUIDE_TAB_SELECT, 'select'),
    trackGuideClosed: reporter(DramaEvents.GUIDE_CLOSE, 'close'),
    trackSignupGateOpened: reporter(DramaEvents.SIGNUP_GATE_OPEN, 'open'),
    trackExitSurveySubmit: reporter(DramaEvents.EXIT_SURVEY_SUBMIT, 'submit'),
    trackExitSurveySkip: reporter(DramaEvents.EXIT_SURVEY_SKIP, 'skip'),
  }
}

export type DramaTracking = ReturnType<typeof createDramaTracking>
