import type { Step } from '@/core/step'
import type { SimulationHydratedPlayback, SimulationSegment } from '@/courses/simulationRecords'
import type { PronunciationCompletion } from '@/speech/types'
import { appendPronunciationResultToHistory, appendSelectionToHistory, buildHistoryEntry } from './history'
import { type OpenedSimulation, resolveOpening } from './opening'
import { resolveSimulationMaxSegmentIndex } from './progressIdentity'
import {
  getReplyStartTime,
  getTeachingReferenceAudioEndTime,
  isTeachingSegment,
  isUserSegment,
} from './segmentClock'
import {
  type Cue,
  getCurrentSegment,
  getDefaultSelectedTeachingIndexes,
  getPreviousTurnIndex,
  initialState,
  isRunning,
  isSameMedia,
  isVideoReady,
  type LastUserAction,
  resolveNextSelectedTeachingIndex,
  type SimulationState,
  type Take,
  toCue,
} from './simulationState'

/** A wait that lasts this long is reported, and the learner is offered a way out. */
export const LONG_WAIT_MS = 6000
/** The answer of the turn before is only a help: when it doesn't come in this time, the turn goes on without it. */
const PREVIOUS_LIMIT_MS = 2500

/** What the players report about a take. */
export type MediaEvent = { take: number } & (
  | { type: 'VIDEO_READY' | 'VIDEO_STALLED' | 'VIDEO_FAILED' }
  /** Its stop is reached, or the end of its file. */
  | { type: 'TAKE_ENDED' }
  | { type: 'SOUND_LATE' | 'SOUND_MISSING' | 'SOUND_HEARD' }
)

export type SimulationEvent =
  | MediaEvent
  | { type: 'LOAD_START' }
  | { type: 'BOOT_CONTEXT_READY'; opened: OpenedSimulation }
  | { type: 'PLAYBACK_HYDRATED'; playback: SimulationHydratedPlayback }
  | { type: 'LOAD_ERROR'; message: string }
  | { type: 'WAITED'; wait: number }
  | { type: 'RETRY' }
  | { type: 'DISMISS_INTRO' | 'DISMISS_SESSION_PREP' | 'DISMISS_TEACHING_START' | 'DISMISS_OUTRO' }
  | { type: 'TOGGLE_TEACHING_EXPRESSION'; index: number }
  | { type: 'SET_SELECTED_TEACHING_INDEXES'; indexes: number[] }
  | { type: 'CONFIRM_TEACHING_SETUP' | 'SKIP_TEACHING_SETUP' }
  /** Options count from 1. */
  | { type: 'SELECT_OPTION'; option: number }
  | { type: 'OPEN_TEACHING_PRACTICE' }
  | { type: 'CLOSE_PRACTICE' | 'CONTINUE' | 'START_RECORDING' | 'REPLAY_REFERENCE'; practice: number }
  | { type: 'RECORD_PRONUNCIATION_RESULT'; practice: number; result: PronunciationCompletion }
  | { type: 'START_REPLAY_MODE' | 'START_PREVIOUS_AI_REPLAY' }
  | { type: 'SET_AWAY'; isAway: boolean }
  | { type: 'OPEN_SETTINGS' | 'CLOSE_SETTINGS' | 'ASK_TO_CLOSE' | 'KEEP_GOING' | 'QUIT' | 'SURVEY_DONE' }
  /** Leaves without a question, where nothing has begun or nothing goes on. */
  | { type: 'LEAVE'; exit: 'close' | 'back' }

export type SimulationCommand =
  | { type: 'load' }
  | { type: 'cue'; cue: Cue; isRunning: boolean }
  | { type: 'play' | 'pause' }
  /** The last thing is done, though a card or a question may follow. */
  | { type: 'keepEnding' }
  /** The clip that comes next. */
  | { type: 'preload'; cue: Cue }
  | { type: 'later'; after: number; event: SimulationEvent }
  | { type: 'trackChoice'; segmentIndex: number; option: number; optionCount: number }
  | { type: 'trackPractice'; what: 'opened' | 'closed' | 'continued'; segmentIndex: number; option: number }
  | { type: 'trackLoading' | 'trackStuck'; segmentIndex: number; lastUserAction: LastUserAction }
  | { type: 'trackLateSound'; segmentIndex: number; hasAudioUrl: boolean }

export type SimulationStep = Step<SimulationState, SimulationCommand>

type State = SimulationState

const getSpan: Record<Take['kind'], (segment: SimulationSegment) => [from: number, to: number]> = {
  line: ({ startTime, endTime }) => [startTime, endTime],
  replay: ({ startTime, endTime }) => [startTime, endTime],
  hold: ({ startTime }) => [startTime, startTime],
  reply: (segment) => [getReplyStartTime(segment), segment.endTime],
  previous: (segment) => [getReplyStartTime(segment), segment.endTime],
  reference: (segment) => [segment.startTime, getTeachingReferenceAudioEndTime(segment)],
}

function startTake(state: State, kind: Take['kind'], segmentIndex = state.currentSegmentIndex): State {
  const segment = state.metadata?.segments[segmentIndex]
  if (!segment) return state
  const id = state.counter + 1
  const [from, to] = getSpan[kind](segment)
  const take: Take = { id, kind, segmentIndex, from, to, picture: 'loading', isOver: kind === 'hold' }
  return { ...state, counter: id, take }
}

const changeTake = (state: State, changes: Partial<Take>): State =>
  state.take ? { ...state, take: { ...state.take, ...changes } } : state

function finishSimulation(state: State): State {
  const stopped = { ...changeTake(state, { isOver: true }), practice: null }
  return state.outroData && !state.rules.isGuidedSceneEntry
    ? { ...stopped, simulationPhase: 'outro' }
    : { ...stopped, simulationPhase: 'active', hasEnded: true, exit: 'end' }
}

function enterSegment(state: State, index: number, segment: SimulationSegment): State {
  const waits = isUserSegment(segment) && segment.nextOptions.length > 0
  const history = [...state.history, buildHistoryEntry(index, segment)]
  const entered = { ...state, currentSegmentIndex: index, history, practice: null, hasPracticeOpened: false }
  return startTake(entered, isTeachingSegment(segment) ? 'reference' : waits ? 'hold' : 'line')
}

/** A link that leads nowhere, or out of the range, ends the run. */
function goToSegment(state: State, index: number | undefined): State {
  const segment = state.metadata?.segments[index ?? -1]
  const last = resolveSimulationMaxSegmentIndex(state.metadata, state.rules.segmentRange) ?? Infinity
  return segment && index !== undefined && index <= last
    ? enterSegment(state, index, segment)
    : finishSimulation(state)
}

function openPractice(state: State, option: number): State {
  const id = state.counter + 1
  return { ...state, counter: id, practice: { id, option }, hasPracticeOpened: true }
}

function endTake(state: State, take: Take, segment: SimulationSegment): State {
  if (take.kind === 'previous') return startTake(state, 'hold')
  if (take.kind === 'reply') {
    const chosen = state.history.at(-1)?.selection?.optionIndex ?? 0
    return goToSegment(state, segment.nextOptions[chosen - 1]?.nextSegmentId)
  }
  const waitsForLearner = take.kind === 'reference' || segment.nextOptions.length > 0
  return waitsForLearner ? changeTake(state, { isOver: true }) : goToSegment(state, segment.nextSegmentId)
}

/** One expression's own clip must not hold up the others. */
const canDoWithoutPicture = (state: State) =>
  state.take?.kind === 'reference' && Boolean(getCurrentSegment(state)?.videoUrl)

const isPreviousAwaited = ({ take }: State) => take?.kind === 'previous' && take.picture === 'loading'

const losePicture = (state: State) => changeTake(state, { picture: 'lost', isOver: true })

function hearMedia(state: State, event: MediaEvent): State {
  const { take } = state
  const segment = getCurrentSegment(state)
  if (!take || !segment || take.id !== event.take) return state
  switch (event.type) {
    case 'VIDEO_READY': {
      // A clip that was given up is played after all, as long as nobody has begun without it.
      const isInTime = take.picture === 'lost' && !state.hasPracticeOpened
      return changeTake(state, { picture: 'ready', isOver: take.isOver && !isInTime })
    }
    case 'VIDEO_STALLED':
      return take.picture === 'ready' ? changeTake(state, { picture: 'stalled' }) : state
    case 'VIDEO_FAILED':
      // What has been seen needs no file any more; the next take loads it anew.
      if (take.isOver && take.picture !== 'loading') return state
      if (take.kind === 'previous') return startTake(state, 'hold')
      return canDoWithoutPicture(state) ? losePicture(state) : changeTake(state, { picture: 'failed' })
    case 'TAKE_ENDED':
      return isRunning(state) ? endTake(state, take, segment) : state
    case 'SOUND_LATE':
      return state
    case 'SOUND_MISSING':
    case 'SOUND_HEARD':
      return { ...state, isSoundMissing: event.type === 'SOUND_MISSING' }
  }
}

function selectOption(state: State, number: number): State {
  const option = getCurrentSegment(state)?.nextOptions[number - 1]
  if (!option || state.take?.kind === 'reply') return state
  const stopped =
    state.take?.kind === 'previous' ? startTake(state, 'hold') : changeTake(state, { isOver: true })
  const history = appendSelectionToHistory(state.history, option, number)
  return openPractice({ ...stopped, history, lastUserAction: 'choice_selected' }, number)
}

function continueFromPractice(before: State, option: number): State {
  const state: State = { ...before, practice: null, lastUserAction: 'pronunciation_continued' }
  const segment = getCurrentSegment(state)
  if (isTeachingSegment(segment)) {
    return goToSegment(state, resolveNextSelectedTeachingIndex(state, state.currentSegmentIndex))
  }
  if (isUserSegment(segment)) return startTake(state, 'reply')
  return goToSegment(state, segment?.nextOptions[option - 1]?.nextSegmentId)
}

function confirmTeachingSetup(state: State): State {
  const first = resolveNextSelectedTeachingIndex(state, -1)
  const confirmed = { ...state, hasTeachingSetupConfirmed: true }
  if (first === undefined) return { ...confirmed, selectedTeachingIndexes: [], exit: 'end' }
  return first === state.currentSegmentIndex ? confirmed : goToSegment({ ...confirmed, history: [] }, first)
}

function open(state: State, opened: OpenedSimulation): State {
  const { metadata } = opened
  const { index, ...opening } = resolveOpening(state.rules, opened)
  // A teaching that was left goes on: what lies behind is offered, but not chosen.
  const selectedTeachingIndexes = getDefaultSelectedTeachingIndexes(metadata).filter((one) => one >= index)
  const ready = {
    ...state,
    ...opening,
    metadata,
    outroData: opened.sceneData.outroData,
    selectedTeachingIndexes,
  }
  const { place } = state.rules
  const reached = place && metadata.segments[place.segmentIndex]
  if (reached) {
    const { segmentIndex, ...before } = place
    return enterSegment({ ...ready, ...before, hasTeachingSetupConfirmed: true }, segmentIndex, reached)
  }
  const segment = metadata.segments[index]
  return segment ? enterSegment(ready, index, segment) : ready
}

/** Only the media are new: what the learner has chosen meanwhile stays. */
function hydrate(
  state: State,
  { metadata, videoUrl, separatedAudioUrl, audioSource }: SimulationHydratedPlayback,
) {
  const hydrated: State = {
    ...state,
    metadata: { ...state.metadata, ...metadata },
    media: { videoUrl, separatedAudioUrl, audioSource },
  }
  return getCurrentSegment(hydrated) ? hydrated : finishSimulation(hydrated)
}

const restart = ({ rules, counter, isAway }: State): State => ({ ...initialState(rules), counter, isAway })

/** Without a film's address there is nothing to ask for again but the simulation itself. */
const needsBoot = (state: State) => !toCue(state, state.take)?.media.videoUrl

/**
 * What the learner does on the film itself. It counts only while nothing lies over it; a practice goes on behind the
 * settings.
 */
function act(state: State, event: SimulationEvent): State {
  const { practice, take } = state
  const isCovered = state.sheet === 'settings' ? !('practice' in event) : state.sheet !== null
  if (state.simulationPhase !== 'active' || isCovered || state.hasEnded || !take) return state
  if ('practice' in event ? event.practice !== practice?.id : practice !== null) return state
  switch (event.type) {
    case 'SELECT_OPTION':
      return selectOption(state, event.option)
    case 'OPEN_TEACHING_PRACTICE':
      return take.kind === 'reference' ? openPractice(state, 0) : state
    case 'START_REPLAY_MODE':
      return take.kind === 'line' || take.kind === 'replay' ? startTake(state, 'replay') : state
    case 'START_PREVIOUS_AI_REPLAY': {
      const index = getPreviousTurnIndex(state)
      const isWaiting = take.kind === 'hold' || take.kind === 'previous'
      return isWaiting && index !== null ? startTake(state, 'previous', index) : state
    }
    case 'START_RECORDING':
      return changeTake(state, { isOver: true })
    case 'REPLAY_REFERENCE':
      return take.kind === 'reference' ? startTake(state, 'reference') : state
    case 'RECORD_PRONUNCIATION_RESULT':
      return { ...state, history: appendPronunciationResultToHistory(state.history, event.result) }
    case 'CLOSE_PRACTICE':
      return { ...state, practice: null }
    case 'CONTINUE':
      return continueFromPractice(state, practice?.option ?? 0)
    default:
      return state
  }
}

function simulationReducer(state: State, event: SimulationEvent): State {
  if ('take' in event) return hearMedia(state, event)
  const { simulationPhase: phase, sheet, selectedTeachingIndexes: chosen } = state
  const isSetupOpen = phase === 'teaching_start' && !state.hasTeachingSetupConfirmed
  switch (event.type) {
    case 'LOAD_START':
      return restart(state)
    case 'BOOT_CONTEXT_READY':
      return open(state, event.opened)
    case 'PLAYBACK_HYDRATED':
      return hydrate(state, event.playback)
    case 'LOAD_ERROR':
      return { ...restart(state), loadError: event.message }
    case 'WAITED':
      if (state.wait?.id !== event.wait) return state
      if (isPreviousAwaited(state)) return startTake(state, 'hold')
      return canDoWithoutPicture(state)
        ? losePicture(state)
        : { ...state, wait: { ...state.wait, isLong: true } }
    case 'RETRY':
      if (state.hasEnded || sheet) return state
      return needsBoot(state) || !state.take
        ? restart(state)
        : startTake(state, state.take.kind, state.take.segmentIndex)

    case 'DISMISS_INTRO':
      return phase === 'intro' ? { ...state, simulationPhase: 'active' } : state
    case 'DISMISS_SESSION_PREP':
      return phase === 'session_prep' && isVideoReady(state) ? { ...state, simulationPhase: 'active' } : state
    case 'DISMISS_TEACHING_START':
      return phase === 'teaching_start' && !isSetupOpen && isVideoReady(state)
        ? { ...state, simulationPhase: 'active' }
        : state
    case 'DISMISS_OUTRO': {
      if (phase !== 'outro') return state
      const ended: State = { ...state, simulationPhase: 'active', hasEnded: true }
      return state.rules.asksAfterOutro ? { ...ended, sheet: 'exitSurvey' } : { ...ended, exit: 'end' }
    }

    case 'TOGGLE_TEACHING_EXPRESSION': {
      const others = chosen.filter((index) => index !== event.index)
      const indexes = others.length < chosen.length ? others : [...chosen, event.index].sort((a, b) => a - b)
      return isSetupOpen ? { ...state, selectedTeachingIndexes: indexes } : state
    }
    case 'SET_SELECTED_TEACHING_INDEXES':
      return isSetupOpen ? { ...state, selectedTeachingIndexes: event.indexes } : state
    case 'CONFIRM_TEACHING_SETUP':
      return isSetupOpen ? confirmTeachingSetup(state) : state
    case 'SKIP_TEACHING_SETUP':
      return isSetupOpen ? { ...state, selectedTeachingIndexes: [], exit: 'end' } : state

    case 'SET_AWAY':
      return state.isAway === event.isAway ? state : { ...state, isAway: event.isAway }
    case 'OPEN_SETTINGS':
      return phase === 'active' && !sheet && !state.hasEnded ? { ...state, sheet: 'settings' } : state
    case 'CLOSE_SETTINGS':
      return sheet === 'settings' ? { ...state, sheet: null } : state
    case 'ASK_TO_CLOSE':
      return phase === 'active' && !sheet && !state.hasEnded ? { ...state, sheet: 'closeConfirm' } : state
    case 'KEEP_GOING':
      return sheet === 'closeConfirm' ? { ...state, sheet: null } : state
    case 'QUIT':
      return sheet === 'closeConfirm' ? { ...state, sheet: 'exitSurvey' } : state
    case 'SURVEY_DONE':
      return sheet === 'exitSurvey'
        ? { ...state, sheet: null, exit: state.hasEnded ? 'end' : 'close' }
        : state
    case 'LEAVE':
      return { ...state, exit: state.hasEnded || phase === 'outro' ? 'end' : event.exit }
    default:
      return act(state, event)
  }
}

function openTeachingPractice(state: State): State {
  const isDue = state.take?.kind === 'reference' && !state.hasPracticeOpened && isVideoReady(state)
  return isDue ? act(state, { type: 'OPEN_TEACHING_PRACTICE' }) : state
}

function isWaiting(state: State): boolean {
  if (state.loadError !== null || state.hasEnded || state.exit || state.simulationPhase === 'outro')
    return false
  const picture = state.take?.picture ?? 'loading'
  return picture === 'loading' || (picture === 'stalled' && isRunning(state))
}

/** Every take, every load and every stall is a wait of its own. */
function watchWait(before: State, state: State): State {
  if (!isWaiting(state)) return state.wait ? { ...state, wait: null } : state
  if (state.wait && state.take?.id === before.take?.id) return state
  const id = state.counter + 1
  return { ...state, counter: id, wait: { id, isLong: false, lastUserAction: state.lastUserAction } }
}

/** The clip of the next chosen expression, when it is another one. It may load once this one is there. */
function getNextClip(state: State): Cue | null {
  if (state.take?.kind !== 'reference' || state.take.picture === 'loading') return null
  const segmentIndex = resolveNextSelectedTeachingIndex(state, state.currentSegmentIndex) ?? -1
  const from = state.metadata?.segments[segmentIndex]?.startTime ?? 0
  const next = toCue(state, { id: 0, segmentIndex, from, to: from })
  return isSameMedia(next?.media, toCue(state, state.take)?.media) ? null : next
}

/** The players are told what has changed, so that they can't differ from the state. */
function getPlayerCommands(before: State, state: State): SimulationCommand[] {
  const commands: SimulationCommand[] = []
  const cue = toCue(state, state.take)
  const runs = isRunning(state)
  if (cue && cue.id !== toCue(before, before.take)?.id) commands.push({ type: 'cue', cue, isRunning: runs })
  else if (runs !== isRunning(before)) commands.push({ type: runs ? 'play' : 'pause' })
  const next = getNextClip(state)
  if (next && !isSameMedia(next.media, getNextClip(before)?.media))
    commands.push({ type: 'preload', cue: next })
  return commands
}

function getReports(before: State, state: State, event: SimulationEvent): SimulationCommand[] {
  const reports: SimulationCommand[] = []
  if (before.practice && before.practice.id !== state.practice?.id && 'practice' in event) {
    const what = event.type === 'CONTINUE' ? 'continued' : 'closed'
    const { currentSegmentIndex: segmentIndex, practice } = before
    reports.push({ type: 'trackPractice', what, segmentIndex, option: practice.option })
  }
  const segmentIndex = state.currentSegmentIndex
  if (state.practice && state.practice.id !== before.practice?.id) {
    const { option } = state.practice
    const optionCount = getCurrentSegment(state)?.nextOptions.length ?? 0
    if (option > 0) reports.push({ type: 'trackChoice', segmentIndex, option, optionCount })
    reports.push({ type: 'trackPractice', what: 'opened', segmentIndex, option })
  }
  if (
    event.type === 'WAITED' &&
    before.wait?.id === event.wait &&
    before.take &&
    !isPreviousAwaited(before)
  ) {
    reports.push({ type: 'trackStuck', segmentIndex, lastUserAction: before.wait.lastUserAction })
  }
  if (state.wait && state.take && state.wait.id !== before.wait?.id) {
    reports.push({ type: 'trackLoading', segmentIndex, lastUserAction: state.wait.lastUserAction })
  }
  if (event.type === 'SOUND_LATE' && event.take === state.take?.id) {
    const hasAudioUrl = Boolean(toCue(state, state.take)?.media.separatedAudioUrl)
    reports.push({ type: 'trackLateSound', segmentIndex, hasAudioUrl })
  }
  return reports
}

export const isOver = ({ hasEnded, simulationPhase }: State) => hasEnded || simulationPhase === 'outro'

/** A simulation's rules: what happens goes in, and what the screen and the players have to do comes out. */
export function simulationStep(before: State, event: SimulationEvent): SimulationStep {
  if (before.exit) return { state: before, commands: [] }
  const reduced = simulationReducer(before, event)
  const state = watchWait(before, openTeachingPractice(reduced))
  const commands = [...getPlayerCommands(before, state), ...getReports(before, state, event)]
  if (isOver(state) && !isOver(before)) commands.unshift({ type: 'keepEnding' })
  if (state.wait && state.wait.id !== before.wait?.id) {
    const after = isPreviousAwaited(state) ? PREVIOUS_LIMIT_MS : LONG_WAIT_MS
    commands.push({ type: 'later', after, event: { type: 'WAITED', wait: state.wait.id } })
  }
  const boots =
    event.type === 'LOAD_START' || (event.type === 'RETRY' && reduced !== before && !state.metadata)
  return { state, commands: boots ? [...commands, { type: 'load' }] : commands }
}

/** A run from its first moment: with what its opener has prepared, or with a load of its own. */
export function startSimulation(
  rules: State['rules'],
  boot?: OpenedSimulation & SimulationHydratedPlayback,
): SimulationStep {
  if (!boot) return simulationStep(initialState(rules), { type: 'LOAD_START' })
  const opened = simulationStep(initialState(rules), { type: 'BOOT_CONTEXT_READY', opened: boot })
  const { state, commands } = simulationStep(opened.state, { type: 'PLAYBACK_HYDRATED', playback: boot })
  return { state, commands: [...opened.commands, ...commands] }
}
