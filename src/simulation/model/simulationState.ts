import type {
  SegmentRange,
  SimulationAudioSource,
  SimulationMetadata,
  SimulationSceneCopy,
  SimulationSegment,
} from '@/courses/simulationRecords'
import type { SimulationHistoryEntry } from './historyEntry'
import { getClockOffset, isTeachingSegment, isUserSegment } from './segmentClock'

export type SimulationPhase = 'intro' | 'session_prep' | 'teaching_start' | 'active' | 'outro'

export type SegmentMediaSource = {
  videoUrl: string
  separatedAudioUrl: string | null
  audioSource: SimulationAudioSource
}

/** Where a run stood when its page was reloaded. */
export type RunPlace = {
  segmentIndex: number
  /** The visits before that segment. */
  history: SimulationHistoryEntry[]
  selectedTeachingIndexes: number[]
  /** The run was over: its last turn is shown once more, and counts no more. */
  isEndKept?: boolean
}

/** What doesn't change while a screen lives. */
export type SimulationRules = {
  /** A scene's teaching or conversation: it ends without the closing card. */
  isGuidedSceneEntry: boolean
  skipSceneIntro: boolean
  showTeachingStartScreen: boolean
  /** The closing card is followed by the survey. */
  asksAfterOutro: boolean
  /** Counted in the whole simulation. */
  initialSegmentIndex?: number
  segmentRange?: SegmentRange
  teachingSourceRange?: SegmentRange
  /** It holds over `initialSegmentIndex`, and is counted in the list that was loaded. */
  place?: RunPlace
}

/** One stretch of film, from its start to its stop, in seconds of the time line. */
export type Take = {
  /** Counts the takes. What the players report carries the take that it is about. */
  id: number
  /**
   * "line": a segment from its start; "replay": the same once more; "hold": the still picture of a learner's
   * turn; "reply": the character's answer; "previous": the answer of the turn before, once more; "reference": an
   * expression that is taught.
   */
  kind: 'line' | 'replay' | 'hold' | 'reply' | 'previous' | 'reference'
  segmentIndex: number
  from: number
  to: number
  /** "lost": a teaching clip that didn't come; its expression is practised from the text. */
  picture: 'loading' | 'ready' | 'stalled' | 'failed' | 'lost'
  isOver: boolean
}

export type LastUserAction = 'initial' | 'choice_selected' | 'pronunciation_continued'

export type SimulationState = {
  rules: SimulationRules
  metadata: SimulationMetadata | null
  /** What plays where a segment has no media of its own; null until the second step of the boot. */
  media: SegmentMediaSource | null
  loadError: string | null
  simulationPhase: SimulationPhase
  introData: SimulationSceneCopy | null
  outroData: SimulationSceneCopy | null
  hasTeachingSetupConfirmed: boolean
  selectedTeachingIndexes: number[]

  currentSegmentIndex: number
  history: SimulationHistoryEntry[]
  take: Take | null
  /** The open practice: an option counted from 1, or 0 for a teaching segment's own sentence. */
  practice: { id: number; option: number } | null
  /** A teaching segment opens its practice by itself, once. */
  hasPracticeOpened: boolean
  isSoundMissing: boolean
  /** Something has been awaited since `wait.id` was given out. */
  wait: { id: number; isLong: boolean; lastUserAction: LastUserAction } | null
  lastUserAction: LastUserAction
  /** The last number given to a take, a practice or a wait. */
  counter: number

  /** What lies over the run and holds it. */
  sheet: 'settings' | 'closeConfirm' | 'exitSurvey' | null
  /** The app is in the background, or another screen in front. */
  isAway: boolean
  hasEnded: boolean
  /** How the screen is left. Nothing counts after that. */
  exit: 'end' | 'close' | 'back' | null
}

export const initialState = (rules: SimulationRules): SimulationState => ({
  rules,
  metadata: null,
  media: null,
  loadError: null,
  simulationPhase: 'active',
  introData: null,
  outroData: null,
  hasTeachingSetupConfirmed: false,
  selectedTeachingIndexes: [],
  currentSegmentIndex: 0,
  history: [],
  take: null,
  practice: null,
  hasPracticeOpened: false,
  isSoundMissing: false,
  wait: null,
  lastUserAction: 'initial',
  counter: 0,
  sheet: null,
  isAway: false,
  hasEnded: false,
  exit: null,
})

export const getCurrentSegment = ({ metadata, currentSegmentIndex }: SimulationState) =>
  metadata?.segments[currentSegmentIndex] ?? null

/**
 * The learner's turn that was played just before this one. The list's neighbour may be of another branch, and
 * stands in only where the run began here.
 */
export function getPreviousTurnIndex(state: SimulationState): number | null {
  const index = state.history.at(-2)?.segmentIndex ?? state.currentSegmentIndex - 1
  if (!isUserSegment(getCurrentSegment(state))) return null
  return isUserSegment(state.metadata?.segments[index]) ? index : null
}

export const getDefaultSelectedTeachingIndexes = (metadata: SimulationMetadata | null): number[] =>
  metadata?.segments.flatMap((segment, index) => (isTeachingSegment(segment) ? [index] : [])) ?? []

/** The first chosen expression behind `after`. */
export const resolveNextSelectedTeachingIndex = (state: SimulationState, after: number): number | undefined =>
  getDefaultSelectedTeachingIndexes(state.metadata).find(
    (index) => index > after && state.selectedTeachingIndexes.includes(index),
  )

function resolveSegmentMedia(segment: SimulationSegment, base: SegmentMediaSource): SegmentMediaSource {
  const videoUrl = segment.videoUrl || base.videoUrl
  if (segment.audioSource === 'video_audio')
    return { videoUrl, separatedAudioUrl: null, audioSource: 'video_audio' }
  const { separatedAudioUrl } = segment
  return separatedAudioUrl
    ? { videoUrl, separatedAudioUrl, audioSource: 'separated_audio' }
    : { ...base, videoUrl }
}

export const isSameMedia = (
  a: SegmentMediaSource | null | undefined,
  b: SegmentMediaSource | null | undefined,
) =>
  a?.videoUrl === b?.videoUrl &&
  a?.separatedAudioUrl === b?.separatedAudioUrl &&
  a?.audioSource === b?.audioSource

/** A take as the players see it: `from` and `to` are seconds of its files. */
export type Cue = {
  id: number
  media: SegmentMediaSource
  from: number
  to: number
  /** Added to the player's time, it gives the time line's. */
  offset: number
}

/** The one place where the time line is turned into a player's time. */
export function toCue(
  { metadata, media }: Pick<SimulationState, 'metadata' | 'media'>,
  take: Pick<Take, 'id' | 'segmentIndex' | 'from' | 'to'> | null,
): Cue | null {
  const segment = take && metadata?.segments[take.segmentIndex]
  if (!segment || !media) return null
  const offset = getClockOffset(segment, metadata)
  const [from, to] = [Math.max(0, take.from - offset), Math.max(0, take.to - offset)]
  return { id: take.id, media: resolveSegmentMedia(segment, media), from, to, offset }
}

/** The film is meant to move. */
export const isRunning = ({ take, simulationPhase, sheet, isAway, hasEnded, exit }: SimulationState) =>
  take !== null &&
  !take.isOver &&
  take.picture !== 'failed' &&
  simulationPhase === 'active' &&
  !(sheet || isAway || hasEnded || exit)

export const isVideoReady = ({ take }: SimulationState) =>
  take !== null && take.picture !== 'loading' && take.picture !== 'failed'
