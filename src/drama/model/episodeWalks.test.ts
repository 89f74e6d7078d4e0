/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs'
import { parseResponse } from '@/core/responseValidation'
import type { DramaRuntimePayload } from '../types'
import { runtimeSchema } from './dramaSchemas'
import { classifyDramaRuntimeEpisodeGraph } from './episodeGraph'
import { type DramaPlayerEvent, episodeStep, startEpisode } from './episodeRun'
import {
  type DramaPlayerState,
  getAiCaptionAwaitingContinue,
  getOverlayCaption,
  isPracticeVisible,
  shouldPlay,
} from './playerState'
import {
  asks,
  choice,
  cutsTo,
  drama,
  ending,
  jump,
  oneVideoDrama,
  RESUME,
  says,
  segment,
  turn,
} from './testDramas'

/** What happens next by itself, or what the screen offers the learner to go on with. */
function waysOn(state: DramaPlayerState, stepMs: number): DramaPlayerEvent[] {
  const { cue, timeMs, visit, activeDecision, covers } = state
  if (state.status === 'complete') return []
  if (covers[0]) return [{ type: 'cover', cover: covers[0], isOn: false }]
  if (state.error) return [{ type: 'retry' }]
  if (state.isSeeking) return [{ type: 'landed', cue }]
  if (isPracticeVisible(state)) return [{ type: 'continuePractice' }]
  if (activeDecision) {
    const { decisionKey, choices } = activeDecision
    return choices.map(({ choiceKey }) => ({ type: 'choose', decisionKey, choiceKey }))
  }
  if (getAiCaptionAwaitingContinue(state)) return [{ type: 'continueAfterAiCaption' }]
  if (state.isPaused) return [{ type: 'play' }]
  if (!shouldPlay(state)) return []
  const isOver = !visit.episode?.media && timeMs + stepMs >= visit.durationMs
  return [isOver ? { type: 'mediaEnded', cue } : { type: 'clock', cue, timeMs: timeMs + stepMs }]
}

const everyEvent = ({ cue }: DramaPlayerState): DramaPlayerEvent[] => [
  { type: 'landed', cue },
  { type: 'landed', cue: cue - 1 },
  { type: 'mediaEnded', cue },
  { type: 'failed', cue, message: 'gone' },
  { type: 'choose', decisionKey: 'at-2000', choiceKey: 'stay' },
  ...(['continuePractice', 'continueAfterAiCaption', 'pause', 'play', 'replay', 'retry'] as const).map(
    (type) => ({
      type,
    }),
  ),
  ...[true, false].flatMap((isOn): DramaPlayerEvent[] => [
    { type: 'studyMode', isOn },
    { type: 'cover', cover: 'notes', isOn },
  ]),
]

/** What the rules decide by; counters and logs only grow. */
function nameOf({
  payload,
  cue,
  encounters,
  selectedChoices,
  startedSegmentKeys,
  ...state
}: DramaPlayerState) {
  const { segment, episode, userCaptions, ...visit } = state.visit
  return JSON.stringify({ ...state, visit })
}

/** Every state that can be reached, and those from which no way leads to the end. */
function walk(
  first: DramaPlayerState,
  stepMs: number,
  others: (state: DramaPlayerState) => DramaPlayerEvent[],
) {
  const states = new Map([[nameOf(first), first]])
  const cameFrom = new Map<string, string[]>()
  for (const [name, state] of states) {
    const ways = waysOn(state, stepMs)
    for (const event of [...ways, ...others(state)]) {
      const { state: next, commands } = episodeStep(state, event)
      const completions = commands.filter((command) => command.type === 'complete').length
      if (completions !== Number(next.status === 'complete' && state.status !== 'complete')) {
        throw new Error(`${event.type} reports ${completions} completions in ${name}`)
      }
      const nextName = nameOf(next)
      if (!states.has(nextName)) states.set(nextName, next)
      if (ways.includes(event)) cameFrom.set(nextName, [...(cameFrom.get(nextName) ?? []), name])
    }
  }
  const leadToEnd = new Set(
    [...states].filter(([, { status }]) => status === 'complete').map(([name]) => name),
  )
  for (const name of leadToEnd) for (const before of cameFrom.get(name) ?? []) leadToEnd.add(before)
  return { states: [...states.values()], deadEnds: [...states.keys()].filter((name) => !leadToEnd.has(name)) }
}

test.each([
  ['a video for each segment', drama],
  ['one video', oneVideoDrama],
])('with %s, whatever happens in whatever order, a way leads to the end', (_, film) => {
  const stay = choice('stay', RESUME, { requiresPractice: false })
  const payload = film([
    segment('a', {
      captions: [says('one', 0, 1000)],
      userTurns: [turn('own', 1000)],
      decisions: [asks(2000, stay, choice('again', jump('a'))), asks(3000), cutsTo('b')],
    }),
    segment('b', { captions: [says('two', 3000, 5000)], decisions: [asks(4000, choice('end', ending()))] }),
  ])
  const { states, deadEnds } = walk(startEpisode(payload, 'e1', false).state, 1000, everyEvent)
  expect(deadEnds.slice(0, 1)).toEqual([])
  expect(new Set(states.map(({ status }) => status)).size).toBe(7)
})

const FOLDER = 'supabase/seed/dramas'
const seeded = readdirSync(FOLDER)
  .map((file): { runtime: unknown } => JSON.parse(readFileSync(`${FOLDER}/${file}`, 'utf8')))
  .map(({ runtime }) => parseResponse(runtimeSchema, runtime, FOLDER))
  .flatMap((payload) =>
    payload.episodes
      .filter(({ availabilityStatus }) => availabilityStatus === 'published')
      .map(({ episodeId }): [string, DramaRuntimePayload] => [episodeId, payload]),
  )

describe.each(seeded)('the episode %s', (episodeId, payload) => {
  test.each([false, true])('shows every line and ends on every branch (study mode: %s)', (isStudyMode) => {
    expect(classifyDramaRuntimeEpisodeGraph({ payload, episodeId }).issues).toEqual([])
    const { states, deadEnds } = walk(startEpisode(payload, episodeId, isStudyMode).state, 100, () => [])
    expect(deadEnds.slice(0, 1)).toEqual([])

    const keys = states[0]!.visit.episode!.segmentKeys
    const lines = payload.segments
      .filter(({ segmentKey }) => keys.includes(segmentKey))
      .flatMap(({ captions, userTurns }) => [...captions, ...userTurns])
    const shown = new Set(
      states.map((state) => (state.activeUserCaption ?? getOverlayCaption(state))?.lineKey),
    )
    expect(lines.map(({ lineKey }) => lineKey).filter((key) => !shown.has(key))).toEqual([])
    expect(states.filter((state) => state.status === 'complete' && !state.completedTerminalRoute)).toEqual([])
  })
})
