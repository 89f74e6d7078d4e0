import { type Step, step } from '@/core/step'
import {
  buildPronunciationSentence,
  getCurrentSubtitle,
  getEffectiveWordTimings,
  type SubtitleEntry,
  type WordRange,
} from './subtitles'

export type SubtitleState = {
  /** The clip stands still at the learner's wish, or for the words. */
  isPaused: boolean
  line: SubtitleEntry | null
  /** The word that is being spoken; -1 for none. */
  spokenIndex: number
  /** A finger is on the words. */
  drag: { start: number; current: number } | null
  selection: WordRange | null
  /** The words in the pronunciation sheet. */
  practice: WordRange | null
  /** Some words are played alone, from `startTime`, as soon as the player is there. */
  passage: { id: number; startTime: number; endTime: number; phase: 'seeking' | 'cued' | 'playing' } | null
  passages: number
}

export type SubtitleEvent =
  | { type: 'time'; seconds: number }
  | { type: 'touch'; index: number }
  /** -1: the finger is over no word. */
  | { type: 'move'; index: number }
  | { type: 'release' | 'cancel' }
  | { type: 'sought' | 'stalled'; id: number }
  | { type: 'jump'; seconds: number }
  | { type: 'pause' | 'resume' | 'ended' | 'speak' | 'replay' }

/** A seek with an id is answered by "sought", one without by "time". */
export type SubtitleCommand = { type: 'seek'; seconds: number; id?: number }
type SubtitleStep = Step<SubtitleState, SubtitleCommand>

export const INITIAL_SUBTITLES: SubtitleState = {
  isPaused: false,
  line: null,
  spokenIndex: -1,
  drag: null,
  selection: null,
  practice: null,
  passage: null,
  passages: 0,
}

/** A player needs about this long to stop, in seconds. */
const STOP_AHEAD = 0.05
const NOTHING_CHOSEN = { drag: null, selection: null, practice: null, passage: null }

export const rangeOf = ({ start, current }: NonNullable<SubtitleState['drag']>): WordRange => ({
  from: Math.min(start, current),
  to: Math.max(start, current),
})

/** In a gap the line before stays; after the last one there is none. */
function lineAt(lines: readonly SubtitleEntry[], seconds: number, shown: SubtitleEntry | null) {
  const next = shown && lines[lines.indexOf(shown) + 1]
  return getCurrentSubtitle(lines, seconds) ?? (next && seconds < next.startTime ? shown : null)
}

function follow(state: SubtitleState, lines: readonly SubtitleEntry[], seconds: number): SubtitleState {
  const { passage, drag, selection, practice } = state
  if (passage?.phase === 'playing' && seconds >= passage.endTime - STOP_AHEAD) return stop(state)
  // A line stays while its words are in use, even when the last of them ends where the next line begins.
  if (drag || selection || practice) return state
  const line = lineAt(lines, seconds, state.line)
  const spokenIndex = getEffectiveWordTimings(line).filter(({ startTime }) => startTime <= seconds).length - 1
  return line === state.line && spokenIndex === state.spokenIndex ? state : { ...state, line, spokenIndex }
}

const stop = (state: SubtitleState): SubtitleState => ({ ...state, isPaused: true, passage: null })

/** Each passage has a number of its own: what still arrives for an earlier one is dropped. */
function cue(state: SubtitleState, line: SubtitleEntry, range: WordRange): SubtitleStep {
  const { startTime, endTime } = buildPronunciationSentence(line, range)
  const id = state.passages + 1
  return step(
    { ...state, isPaused: true, passages: id, passage: { id, startTime, endTime, phase: 'seeking' } },
    { type: 'seek', seconds: startTime, id },
  )
}

/** A passage plays when the player is at its start and the finger has left the words. */
function playIfDue(state: SubtitleState): SubtitleState {
  if (state.drag || state.passage?.phase !== 'cued') return state
  return { ...state, isPaused: false, passage: { ...state.passage, phase: 'playing' } }
}

/** What a clip's subtitles show, which words are chosen, and whether the clip plays. */
export function stepSubtitles(
  state: SubtitleState,
  event: SubtitleEvent,
  lines: readonly SubtitleEntry[],
): SubtitleStep {
  const { line, drag, selection, practice, passage } = state
  switch (event.type) {
    case 'time':
      return step(follow(state, lines, event.seconds))

    // The player is moved at touch-down already, so that the word sounds as the finger lifts.
    case 'touch': {
      const { index } = event
      if (!line || practice) return step(state)
      return cue({ ...state, drag: { start: index, current: index } }, line, { from: index, to: index })
    }
    case 'move': {
      const current = event.index < 0 ? drag?.start : event.index
      if (!drag || current === undefined || current === drag.current) return step(state)
      return step({ ...state, drag: { ...drag, current } })
    }
    case 'release': {
      if (!drag || !line) return step(state)
      const range = rangeOf(drag)
      const chosen = { ...state, drag: null, selection: range }
      const { startTime, endTime } = buildPronunciationSentence(line, range)
      if (passage?.startTime !== startTime) return cue(chosen, line, range)
      return step(playIfDue({ ...chosen, passage: { ...passage, endTime } }))
    }
    case 'cancel':
      if (!drag) return step(state)
      return step(
        stop({
          ...state,
          drag: null,
          selection: drag.start === drag.current ? selection : rangeOf(drag),
        }),
      )

    case 'sought':
      if (passage?.id !== event.id) return step(state)
      return step(playIfDue({ ...state, passage: { ...passage, phase: 'cued' } }))
    case 'stalled':
      return step(passage?.id === event.id ? stop(state) : state)

    case 'speak': {
      if (!line) return step(state)
      const all = { from: 0, to: getEffectiveWordTimings(line).length - 1 }
      return step(stop({ ...state, drag: null, practice: selection ?? all }))
    }
    case 'replay':
      return line && practice ? cue(state, line, practice) : step(state)

    case 'pause':
      return step(stop(state))
    case 'resume':
      return step({ ...state, ...NOTHING_CHOSEN, isPaused: false })
    case 'jump':
      return step(
        follow({ ...state, ...NOTHING_CHOSEN, isPaused: state.isPaused || !!passage }, lines, event.seconds),
        { type: 'seek', seconds: event.seconds },
      )
    case 'ended':
      if (passage) return step(passage.phase === 'playing' ? stop(state) : state)
      return step(
        { ...state, ...(!practice && { line: null, selection: null }) },
        { type: 'seek', seconds: 0 },
      )
  }
}
