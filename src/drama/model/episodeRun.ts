import type { Step } from '@/core/step'
import type {
  DramaChoice,
  DramaChoiceRoute,
  DramaDecision,
  DramaEndingRoute,
  DramaRuntimePayload,
} from '../types'
import { appendEncounter, type DramaLearningEncounter } from './encounters'
import {
  findEpisode,
  findSegment,
  hasEpisodeFirstRuntimeGraphMetadata,
  resolveAutomaticNoChoice,
  resolveEpisodeScopedChoiceRoute,
  resolveNextSegmentKey,
  resolveSinglePracticeChoice,
} from './episodeGraph'
import type { EpisodePlace } from './episodePlace'
import {
  type DramaCover,
  type DramaPendingChoicePractice,
  type DramaPlayerState,
  type DramaVisit,
  getAiCaptionAwaitingContinue,
  getDueTimeMs,
  getEndedAiCaptions,
  getOverlayCaption,
  getPendingUserCaption,
  isLoadingStatus,
  isStoryRunning,
} from './playerState'
import {
  type DramaSegmentSource,
  getSegmentDurationMs,
  getUserCaptions,
  isAiCaption,
  resolveActiveCaption,
  resolveActiveDecision,
  resolveSegmentSource,
} from './segmentTimeline'

/** What the film reports, each for the load or seek that it was last given. */
export type DramaFilmEvent = { cue: number } & (
  | { type: 'landed' }
  | { type: 'clock'; timeMs: number }
  | { type: 'mediaEnded' }
  | { type: 'failed'; message: string }
)

export type DramaPlayerEvent =
  | DramaFilmEvent
  | { type: 'choose'; decisionKey: string; choiceKey: string }
  | { type: 'continuePractice' }
  | { type: 'continueAfterAiCaption' }
  | { type: 'studyMode'; isOn: boolean }
  /** By the learner, or by a system that stops the film or refuses to start it. */
  | { type: 'pause' }
  | { type: 'play' }
  | { type: 'replay' }
  | { type: 'cover'; cover: DramaCover; isOn: boolean }
  | { type: 'retry' }

export type DramaPlayerCommand =
  /** Shows the segment at a time, standing still. `isFresh`: with a new address. */
  | { type: 'show'; cue: number; source: DramaSegmentSource; timeMs: number; isFresh: boolean }
  | { type: 'reportSegmentStart' }
  | {
      type: 'reportChoice'
      segmentKey: string
      decision: DramaDecision
      choice: DramaChoice
      route: DramaChoiceRoute
    }
  | { type: 'complete'; route: DramaEndingRoute | null }

export type DramaPlayerStep = Step<DramaPlayerState, DramaPlayerCommand>

type State = DramaPlayerState
type Commands = DramaPlayerCommand[]

/** A window closes this early, so that no frame of the scene behind it is drawn. */
const WINDOW_END_MARGIN_MS = 60

const NOTHING_OPEN = { activeUserCaption: null, activeDecision: null, pendingChoicePractice: null } as const

const withVisit = (state: State, change: Partial<DramaVisit>): State => ({
  ...state,
  visit: { ...state.visit, ...change },
})

const fail = (state: State, kind: 'media' | 'story', message: string): State => ({
  ...state,
  ...NOTHING_OPEN,
  status: 'error',
  error: { kind, message },
})

function meet(
  state: State,
  sourceType: DramaLearningEncounter['sourceType'],
  key: string,
  { learningItemIds }: { learningItemIds?: string[] | null },
): State {
  const place = { segmentKey: state.visit.segmentKey, sourceType, key }
  const encounters = appendEncounter(state.encounters, place, learningItemIds)
  return encounters === state.encounters ? state : { ...state, encounters }
}

function createVisit(payload: DramaRuntimePayload, episodeId: string | null, segmentKey: string): DramaVisit {
  const episode = !hasEpisodeFirstRuntimeGraphMetadata({ payload, episodeId })
    ? null
    : (findEpisode(payload, episodeId) ??
      payload.episodes.find(({ segmentKeys }) => segmentKeys.includes(segmentKey)) ??
      null)
  const segment = findSegment(payload.segments, segmentKey)
  return {
    segmentKey,
    segment,
    episode,
    durationMs: segment ? getSegmentDurationMs(episode, segment) : 0,
    userCaptions: segment ? getUserCaptions(segment) : [],
    resolvedUserLineKeys: [],
    resolvedDecisionKeys: [],
    continuedAiLineKeys: [],
    pendingTerminalRoute: null,
    isRenewed: false,
  }
}

/** Sends the film to a time of the present segment. */
function show(state: State, timeMs: number, commands: Commands, isFresh = false): State {
  const { segment, segmentKey, episode } = state.visit
  if (!segment) {
    const isAnnounced = episode?.segmentKeys.includes(segmentKey)
    return fail(state, 'story', isAnnounced ? 'Coming soon' : 'Drama segment not found')
  }
  const source = resolveSegmentSource(episode, segment)
  if ('error' in source) return fail(state, 'story', source.error)
  const cue = state.cue + 1
  commands.push({ type: 'show', cue, source, timeMs, isFresh })
  return { ...state, cue, timeMs, isSeeking: true }
}

function begin(state: State, commands: Commands): State {
  const { segment, segmentKey } = state.visit
  const shown = show(state, 0, commands)
  if (!segment || state.startedSegmentKeys.includes(segmentKey)) return shown
  commands.push({ type: 'reportSegmentStart' })
  return { ...shown, startedSegmentKeys: [...state.startedSegmentKeys, segmentKey] }
}

const goTo = (state: State, segmentKey: string, commands: Commands): State =>
  begin(
    {
      ...state,
      status: 'loading_next_segment',
      visit: createVisit(state.payload, state.activeEpisodeId, segmentKey),
      hasMediaEnded: false,
      replay: null,
    },
    commands,
  )

const getLastFrameMs = ({ visit }: State) => Math.max(0, visit.durationMs - WINDOW_END_MARGIN_MS)

/** Null when the episode has changed since, and lacks the segment. */
function resume(state: State, place: EpisodePlace, commands: Commands): State | null {
  const { startedSegmentKeys, selectedChoices, encounters, timeMs } = place
  const { resolvedUserLineKeys, resolvedDecisionKeys, continuedAiLineKeys } = place
  const visit = createVisit(state.payload, state.activeEpisodeId, place.segmentKey)
  if (!visit.segment) return null
  const there: State = {
    ...state,
    timeMs,
    completedTerminalRoute: place.route,
    visit: { ...visit, resolvedUserLineKeys, resolvedDecisionKeys, continuedAiLineKeys },
    startedSegmentKeys,
    selectedChoices,
    encounters,
  }
  return place.isOver
    ? { ...there, status: 'complete' }
    : show(there, Math.min(timeMs, getLastFrameMs(there)), commands)
}

export function startEpisode(
  payload: DramaRuntimePayload,
  activeEpisodeId: string | null,
  isStudyMode: boolean,
  place: EpisodePlace | null = null,
): DramaPlayerStep {
  const isEpisodeFirst = hasEpisodeFirstRuntimeGraphMetadata({ payload, episodeId: activeEpisodeId })
  const requested = isEpisodeFirst ? findEpisode(payload, activeEpisodeId) : null
  const commands: Commands = []
  const state: State = {
    ...NOTHING_OPEN,
    payload,
    activeEpisodeId,
    status: 'loading_segment',
    error: null,
    visit: createVisit(payload, activeEpisodeId, requested?.rootSegmentKey ?? payload.startSegmentKey),
    cue: 0,
    timeMs: 0,
    hasMediaEnded: false,
    isSeeking: false,
    replay: null,
    completedTerminalRoute: null,
    isStudyMode,
    isPaused: false,
    covers: [],
    startedSegmentKeys: [],
    selectedChoices: [],
    encounters: [],
  }
  const resumed = place && resume(state, place, commands)
  return { state: resumed ?? begin(state, commands), commands }
}

function endSegment(state: State, commands: Commands): State {
  const { pendingTerminalRoute: route, episode, segmentKey } = state.visit
  const next = route ? null : resolveNextSegmentKey(episode, segmentKey)
  if (next) return goTo(state, next, commands)
  commands.push({ type: 'complete', route })
  return { ...state, status: 'complete', completedTerminalRoute: route }
}

const scopeRoute = ({ visit: { segment, episode } }: State, { route }: DramaChoice) =>
  segment && resolveEpisodeScopedChoiceRoute({ segment, episode, route })

const leadsOutside = (state: State) => fail(state, 'story', 'Choice target is outside this episode.')

const resolveDecision = (state: State, { decisionKey }: DramaDecision) =>
  withVisit(state, { resolvedDecisionKeys: [...state.visit.resolvedDecisionKeys, decisionKey] })

function resolveChoice(before: State, taken: DramaPendingChoicePractice, commands: Commands): State {
  const { decision, choice, occurredAtMs, recordSelection } = taken
  const route = scopeRoute(before, choice)
  if (!route) return leadsOutside(before)
  const { segmentKey, durationMs } = before.visit
  const selected = { segmentKey, decisionKey: decision.decisionKey, choiceKey: choice.choiceKey }
  const state: State = {
    ...meet(
      resolveDecision(before, decision),
      'choice_label',
      `${decision.decisionKey}:${choice.choiceKey}`,
      choice,
    ),
    ...NOTHING_OPEN,
    status: 'playing',
    selectedChoices: recordSelection ? [...before.selectedChoices, selected] : before.selectedChoices,
  }
  if (route.type === 'jump_segment') return goTo(state, route.targetSegmentKey, commands)
  if (route.type === 'resume') return withVisit(state, { pendingTerminalRoute: null })
  const ending = withVisit(state, { pendingTerminalRoute: route })
  return occurredAtMs >= durationMs ? endSegment(ending, commands) : ending
}

function handleDecision(state: State, decision: DramaDecision, commands: Commands): State {
  // A panel without a card would have no way on.
  if (decision.choices.length === 0) return resolveDecision(state, decision)
  const unasked = { decision, occurredAtMs: state.timeMs, recordSelection: false }
  const automatic = resolveAutomaticNoChoice(decision)
  if (automatic) return resolveChoice(state, { ...unasked, choice: automatic }, commands)
  const single = resolveSinglePracticeChoice(decision)
  if (single) return { ...state, pendingChoicePractice: { ...unasked, choice: single } }
  return { ...state, status: 'showing_choices', activeDecision: decision }
}

/** Does what is due, one thing after the other: a hold, the learner's line, a decision, the segment's end. */
function settle(before: State, commands: Commands): State {
  const { segment, resolvedDecisionKeys } = before.visit
  if (!segment || !isStoryRunning(before) || before.isSeeking) return before
  const heard = resolveActiveCaption(segment.captions, before.timeMs)
  const isLearned = heard && isAiCaption(heard) && heard.isMajorLearningLine === true
  const state = isLearned ? meet(before, 'ai_line', heard.lineKey, heard) : before
  if (state.isPaused || state.covers.length > 0 || getAiCaptionAwaitingContinue(state)) return state

  const line = getPendingUserCaption(state)
  if (line) {
    const met = meet(state, 'user_line', line.lineKey, line)
    return { ...met, status: 'awaiting_user_practice', activeUserCaption: line, replay: null }
  }
  const decision = resolveActiveDecision(segment, getDueTimeMs(state), resolvedDecisionKeys)
  if (decision) return settle(handleDecision({ ...state, replay: null }, decision, commands), commands)
  return state.hasMediaEnded ? endSegment(state, commands) : state
}

function moveClock(state: State, timeMs: number, isEnd: boolean): State {
  const { durationMs, episode } = state.visit
  const hasMediaEnded = isEnd || (!!episode?.media && timeMs >= durationMs - WINDOW_END_MARGIN_MS)
  const moved = {
    ...state,
    hasMediaEnded,
    timeMs: hasMediaEnded ? durationMs || timeMs : Math.max(0, timeMs),
  }
  const { replay } = state
  if (!replay || replay.isOver || getDueTimeMs(moved) < replay.caption.endMs) return moved
  return { ...moved, replay: { ...replay, isOver: true }, isPaused: !getAiCaptionAwaitingContinue(moved) }
}

function followFilm(state: State, event: DramaFilmEvent, commands: Commands): State {
  if (event.cue !== state.cue) return state
  switch (event.type) {
    case 'landed':
      return { ...state, isSeeking: false, status: isLoadingStatus(state.status) ? 'playing' : state.status }
    case 'clock':
    case 'mediaEnded':
      if (!isStoryRunning(state) || state.isSeeking || state.hasMediaEnded) return state
      return event.type === 'clock'
        ? moveClock(state, event.timeMs, false)
        : moveClock(state, state.timeMs, true)
    case 'failed':
      if (state.visit.isRenewed) return fail(state, 'media', event.message)
      return renew(withVisit(state, { isRenewed: true }), commands)
  }
}

/** The same place in a stream that is opened anew. */
function renew(state: State, commands: Commands): State {
  const shown = show(state, state.hasMediaEnded ? getLastFrameMs(state) : state.timeMs, commands, true)
  return { ...shown, timeMs: state.timeMs }
}

function choose(state: State, event: { decisionKey: string; choiceKey: string }, commands: Commands): State {
  const decision = state.pendingChoicePractice ? null : state.activeDecision
  const choice = decision?.choices.find(({ choiceKey }) => choiceKey === event.choiceKey)
  if (!choice || decision?.decisionKey !== event.decisionKey) return state
  const route = scopeRoute(state, choice)
  if (!route) return leadsOutside(state)
  commands.push({ type: 'reportChoice', segmentKey: state.visit.segmentKey, decision, choice, route })
  const taken = { decision, choice, occurredAtMs: decision.timeMs, recordSelection: true }
  if (choice.requiresPractice === false) return resolveChoice(state, taken, commands)
  return { ...state, pendingChoicePractice: taken }
}

const markContinued = (state: State, lines: { lineKey: string }[]) =>
  withVisit(state, {
    continuedAiLineKeys: [
      ...new Set([...state.visit.continuedAiLineKeys, ...lines.map((one) => one.lineKey)]),
    ],
  })

function continuePractice(state: State, commands: Commands): State {
  if (state.pendingChoicePractice) return resolveChoice(state, state.pendingChoicePractice, commands)
  const line = state.activeUserCaption
  if (!line) return state
  const { resolvedUserLineKeys, durationMs, segment } = state.visit
  const next: State = {
    ...withVisit(state, { resolvedUserLineKeys: [...resolvedUserLineKeys, line.lineKey] }),
    status: 'playing',
    activeUserCaption: null,
  }
  // The recording's length says nothing about a film in which somebody still answers.
  const isAnswered = segment?.captions.some((one) => isAiCaption(one) && one.startMs >= line.startMs)
  if (line.endMs < durationMs || isAnswered) return next
  return { ...next, hasMediaEnded: true, timeMs: Math.max(next.timeMs, durationMs) }
}

function switchStudyMode(state: State, isOn: boolean): State {
  if (isOn === state.isStudyMode) return state
  if (isOn) return { ...markContinued(state, getEndedAiCaptions(state)), isStudyMode: true }
  return { ...state, isStudyMode: false, isPaused: state.isPaused || !!getAiCaptionAwaitingContinue(state) }
}

const goOn = (state: State): State => ({
  ...state,
  isPaused: false,
  replay: state.replay?.isOver ? null : state.replay,
})

function apply(state: State, event: DramaPlayerEvent, commands: Commands): State {
  if (event.type === 'cover') {
    const others = state.covers.filter((cover) => cover !== event.cover)
    if (state.covers.includes(event.cover) === event.isOn) return state
    return { ...state, covers: event.isOn ? [...others, event.cover] : others }
  }
  if (event.type === 'studyMode') return switchStudyMode(state, event.isOn)
  if (state.status === 'complete') return state
  if (state.status === 'error') {
    if (event.type !== 'retry' || state.error?.kind !== 'media') return state
    const again = withVisit(state, { isRenewed: false })
    return renew({ ...again, status: 'loading_segment', error: null, isPaused: false }, commands)
  }
  switch (event.type) {
    case 'choose':
      return choose(state, event, commands)
    case 'continuePractice':
      return continuePractice(state, commands)
    case 'continueAfterAiCaption': {
      const held = getAiCaptionAwaitingContinue(state)
      return held ? goOn(markContinued(state, [held])) : state
    }
    case 'pause':
      return isStoryRunning(state) && !state.isPaused ? { ...state, isPaused: true } : state
    case 'play':
      return state.isPaused ? goOn(state) : state
    case 'replay': {
      if (!isStoryRunning(state)) return state
      const caption = getOverlayCaption(state)
      const replay = caption && { caption, isOver: false }
      return show(
        { ...state, replay, isPaused: false, hasMediaEnded: false },
        caption?.startMs ?? 0,
        commands,
      )
    }
    case 'retry':
      return renew(state, commands)
    default:
      return followFilm(state, event, commands)
  }
}

/** The rules of an episode: what the film and the learner do goes in, what has to be done comes out. */
export function episodeStep(state: DramaPlayerState, event: DramaPlayerEvent): DramaPlayerStep {
  const commands: Commands = []
  return { state: settle(apply(state, event, commands), commands), commands }
}
