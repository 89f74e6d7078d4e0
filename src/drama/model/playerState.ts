import type {
  DramaCaption,
  DramaChoice,
  DramaDecision,
  DramaEndingRoute,
  DramaRuntimeEpisode,
  DramaRuntimePayload,
  DramaRuntimeSegment,
} from '../types'
import type { DramaLearningEncounter } from './encounters'
import {
  getDrawingMarks,
  isAiCaption,
  resolveActiveCaption,
  resolveDecisionContextCaption,
  resolvePendingUserCaption,
} from './segmentTimeline'

export type DramaPlayerStatus =
  | 'loading_segment'
  | 'loading_next_segment'
  | 'playing'
  | 'awaiting_user_practice'
  | 'showing_choices'
  | 'error'
  | 'complete'

/** What lies over the film and keeps it still for as long as it is there. */
export type DramaCover = 'notes' | 'exit' | 'coach' | 'away'

export type DramaSelectedChoice = { segmentKey: string; decisionKey: string; choiceKey: string }

export type DramaPendingChoicePractice = {
  decision: DramaDecision
  choice: DramaChoice
  occurredAtMs: number
  /** The learner has picked it on the panel. */
  recordSelection: boolean
}

/** One visit of a segment: a jump back to it starts afresh. */
export type DramaVisit = {
  segmentKey: string
  /** Null when the runtime lacks it. */
  segment: DramaRuntimeSegment | null
  episode: DramaRuntimeEpisode | null
  durationMs: number
  userCaptions: DramaCaption[]
  resolvedUserLineKeys: readonly string[]
  resolvedDecisionKeys: readonly string[]
  /** Lines after which study mode holds no more. */
  continuedAiLineKeys: readonly string[]
  pendingTerminalRoute: DramaEndingRoute | null
  /** A failing stream has been asked for anew: its address may have expired. */
  isRenewed: boolean
}

export type DramaPlayerState = {
  payload: DramaRuntimePayload
  /** Null when the whole drama is played. */
  activeEpisodeId: string | null
  status: DramaPlayerStatus
  error: { kind: 'media' | 'story'; message: string } | null
  visit: DramaVisit
  /** Counts loads and seeks. What the film reports for an earlier one is dropped. */
  cue: number
  /** From the start of the segment. */
  timeMs: number
  hasMediaEnded: boolean
  /** The film is on its way to `timeMs`. */
  isSeeking: boolean
  /** The line that is played once more; it stays on the card until the film goes on after it. */
  replay: { caption: DramaCaption; isOver: boolean } | null
  activeUserCaption: DramaCaption | null
  activeDecision: DramaDecision | null
  pendingChoicePractice: DramaPendingChoicePractice | null
  completedTerminalRoute: DramaEndingRoute | null
  isStudyMode: boolean
  /** The film waits for the play button. */
  isPaused: boolean
  covers: readonly DramaCover[]
  startedSegmentKeys: readonly string[]
  selectedChoices: readonly DramaSelectedChoice[]
  encounters: readonly DramaLearningEncounter[]
}

export const isLoadingStatus = (status: DramaPlayerStatus) =>
  status === 'loading_segment' || status === 'loading_next_segment'

export const getEpisodeId = ({ visit, activeEpisodeId, payload }: DramaPlayerState) =>
  visit.episode?.episodeId ?? activeEpisodeId ?? payload.dramaId

export function getSegmentIndex({ visit }: DramaPlayerState): number | null {
  const index = visit.episode?.segmentKeys.indexOf(visit.segmentKey) ?? -1
  return index < 0 ? null : index
}

/** At the end of the media everything that is left is due. */
export const getDueTimeMs = ({ hasMediaEnded, timeMs }: DramaPlayerState) =>
  hasMediaEnded ? Number.POSITIVE_INFINITY : timeMs

export const isPracticeVisible = (state: DramaPlayerState) =>
  state.activeUserCaption !== null || state.pendingChoicePractice !== null

/** The story runs: the learner is neither asked to choose nor to speak. */
export const isStoryRunning = (state: DramaPlayerState) =>
  state.status === 'playing' && !state.pendingChoicePractice

export const getPendingUserCaption = (state: DramaPlayerState) =>
  resolvePendingUserCaption(state.visit.userCaptions, getDueTimeMs(state), state.visit.resolvedUserLineKeys)

export const getEndedAiCaptions = (state: DramaPlayerState) =>
  state.visit.segment?.captions.filter((one) => isAiCaption(one) && one.endMs <= getDueTimeMs(state)) ?? []

/** The line after which study mode holds the film. A learner's line that begins inside it comes first. */
export function getAiCaptionAwaitingContinue(state: DramaPlayerState): DramaCaption | null {
  if (!state.isStudyMode || !isStoryRunning(state)) return null
  const held = getEndedAiCaptions(state).find(
    ({ lineKey }) => !state.visit.continuedAiLineKeys.includes(lineKey),
  )
  const own = getPendingUserCaption(state)
  return held && !(own && own.startMs < held.endMs) ? held : null
}

/** Whether the film runs. Nobody plays or pauses it but by changing what this reads. */
export const shouldPlay = (state: DramaPlayerState) =>
  isStoryRunning(state) &&
  !state.isPaused &&
  !state.isSeeking &&
  !state.hasMediaEnded &&
  state.covers.length === 0 &&
  !getAiCaptionAwaitingContinue(state)

export function getOverlayCaption(state: DramaPlayerState): DramaCaption | null {
  const captions = state.visit.segment?.captions ?? []
  if (state.activeDecision) return resolveDecisionContextCaption(captions, state.activeDecision)
  return (
    getAiCaptionAwaitingContinue(state) ??
    state.replay?.caption ??
    resolveActiveCaption(captions, state.timeMs)
  )
}

/** The line that the open choice answers. It is none any more when the learner has spoken since. */
export function getQuestion({ activeDecision, visit }: DramaPlayerState): DramaCaption | null {
  if (!activeDecision || !visit.segment) return null
  const asked = resolveDecisionContextCaption(visit.segment.captions, activeDecision)
  const hasSpoken = visit.userCaptions.some(
    ({ startMs }) => asked && asked.endMs <= startMs && startMs <= activeDecision.timeMs,
  )
  return hasSpoken ? null : asked
}

/** The clock moves with every frame; the screen changes only now and then. */
export function looksTheSame(before: DramaPlayerState, after: DramaPlayerState): boolean {
  const fields = Object.keys(after) as (keyof DramaPlayerState)[]
  if (fields.some((field) => field !== 'timeMs' && before[field] !== after[field])) return false
  const { segment } = after.visit
  return !segment || getDrawingMarks(segment).every((mark) => mark <= before.timeMs === mark <= after.timeMs)
}
