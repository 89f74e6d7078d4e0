import { type Step, step } from '@/core/step'
import { CORRECT_ANSWER_THRESHOLD } from '@/speech/types'
import { getCallDemoAiAudioUrl, getCallDemoUserAudioUrl } from './callAssets'
import { type CallDemoLine, type CallDemoScript, getChoicesForLevel, isCharacterTurn } from './callScript'

export type SpokenLine = { line: CallDemoLine; audioUrl: string }
export type CallMessage = SpokenLine & {
  id: string
  role: 'ai' | 'user'
  /** Of an answer that was spoken. */
  isCorrect?: boolean
}

/** One call, from its loading to its report. */
export type CallSession = {
  phase: 'loading' | 'limit' | 'talking' | 'ended'
  script: CallDemoScript | null
  /** The turn that is played next, or is waiting for its answer. */
  position: number
  messages: CallMessage[]
  isTyping: boolean
  /** The answers on offer; none while it isn't the learner's turn. */
  choices: SpokenLine[]
  selected: number | null
  /** The spoken attempt that is running. */
  attempt: number | null
  attempts: number
  completedCount: number
  startedAt: number
  durationSeconds: number
  /** Whether it came to its end, and wasn't hung up. */
  isCompleted: boolean
}

/** How the speech assessment stands. */
export type Hearing = { isBusy: boolean; hasFailed: boolean; text: string; score: number | null }

export type CallEvent =
  | { type: 'loaded'; script: CallDemoScript; now: number }
  | { type: 'limit' | 'microphone' | 'skip' }
  | { type: 'waited' | 'hangUp'; now: number }
  | { type: 'choose'; index: number }
  | { type: 'replay'; audioUrl: string }
  | ({ type: 'hearing'; attempt: number } & Hearing)

export type CallCommand =
  /** Answered by "waited". There is one wait at a time. */
  | { type: 'wait'; ms: number }
  | { type: 'play'; audioUrl: string; isAsked?: true }
  | { type: 'listen'; text: string }
  | { type: 'verdict'; isCorrect: boolean }
  | { type: 'ended'; isCompleted: boolean }
  | { type: 'started' | 'limitShown' | 'stopWaiting' | 'silence' | 'stopListening' | 'dropListening' }

type CallStep = Step<CallSession, CallCommand>

const TYPING_MS = 700
const USUAL_LINE_SECONDS = 3
const AFTER_LINE_MS = 350
const AFTER_ANSWER_MS = 400
const NO_TURN = { isTyping: false, choices: [], selected: null, attempt: null }

export const newCallSession: CallSession = {
  ...NO_TURN,
  phase: 'loading',
  script: null,
  position: 0,
  messages: [],
  attempts: 0,
  completedCount: 0,
  startedAt: 0,
  durationSeconds: 0,
  isCompleted: false,
}

export function advanceCall(state: CallSession, event: CallEvent): CallStep {
  if (state.phase === 'loading') return open(state, event)
  const { script, attempt } = state
  if (state.phase !== 'talking' || !script) return step(state)
  const chosen = state.selected === null ? undefined : state.choices[state.selected]

  switch (event.type) {
    case 'waited':
      return state.choices.length > 0 ? step(state) : playTurn(state, script, event.now)
    case 'choose': {
      const choice = state.choices[event.index]
      if (!choice || attempt !== null) return step(state)
      return step({ ...state, selected: event.index }, { type: 'play', audioUrl: choice.audioUrl })
    }
    case 'replay':
      return attempt === null
        ? step(state, { type: 'play', audioUrl: event.audioUrl, isAsked: true })
        : step(state)
    case 'microphone': {
      if (attempt !== null) return step(state, { type: 'stopListening' })
      if (!chosen) return step(state)
      const attempts = state.attempts + 1
      return step(
        { ...state, attempts, attempt: attempts },
        { type: 'silence' },
        { type: 'listen', text: chosen.line.ko },
      )
    }
    case 'hearing':
      if (event.attempt !== attempt || !chosen || event.isBusy) return step(state)
      if (event.hasFailed || !event.text.trim())
        return step({ ...state, attempt: null }, { type: 'dropListening' })
      // Words without a score aren't judged: it is still to come.
      if (event.score === null) return step(state)
      return answer(state, chosen, event.score >= CORRECT_ANSWER_THRESHOLD)
    case 'skip':
      return chosen ? answer(state, chosen) : step(state)
    case 'hangUp':
      return end(state, event.now, false)
    default:
      return step(state)
  }
}

function open(state: CallSession, event: CallEvent): CallStep {
  if (event.type === 'limit') return step({ ...state, phase: 'limit' }, { type: 'limitShown' })
  if (event.type !== 'loaded') return step(state)
  const { script, now } = event
  const first = playTurn({ ...state, phase: 'talking', script, startedAt: now }, script, now)
  return step(first.state, { type: 'started' }, ...first.commands)
}

function playTurn(state: CallSession, script: CallDemoScript, now: number): CallStep {
  const turn = script.turns[state.position]
  if (!turn) return end(state, now, true)
  if (!isCharacterTurn(turn)) {
    const turnOf = { scriptId: script.id, userTurnIndex: state.completedCount + 1 }
    const choices = getChoicesForLevel(turn).map((line, choiceIndex) => ({
      line,
      audioUrl: getCallDemoUserAudioUrl({ ...turnOf, level: line.level, choiceIndex }),
    }))
    return step({ ...state, choices })
  }
  if (!state.isTyping) return step({ ...state, isTyping: true }, { type: 'wait', ms: TYPING_MS })
  const audioUrl = getCallDemoAiAudioUrl(script.id, state.messages.length - state.completedCount + 1)
  return step(
    say(state, { role: 'ai', line: turn, audioUrl }),
    { type: 'play', audioUrl },
    { type: 'wait', ms: (turn.audio_dur ?? USUAL_LINE_SECONDS) * 1000 + AFTER_LINE_MS },
  )
}

const say = (state: CallSession, message: Omit<CallMessage, 'id'>): CallSession => ({
  ...state,
  ...NO_TURN,
  position: state.position + 1,
  messages: [...state.messages, { ...message, id: `${message.role}-${state.position}` }],
})

/** Without a verdict the answer was skipped; it counts all the same. */
function answer(state: CallSession, chosen: SpokenLine, isCorrect?: boolean): CallStep {
  return step(
    { ...say(state, { ...chosen, role: 'user', isCorrect }), completedCount: state.completedCount + 1 },
    { type: 'dropListening' },
    ...(isCorrect === undefined ? [] : [{ type: 'verdict', isCorrect } as const]),
    { type: 'wait', ms: AFTER_ANSWER_MS },
  )
}

function end(state: CallSession, now: number, isCompleted: boolean): CallStep {
  const durationSeconds = Math.max(0, Math.ceil((now - state.startedAt) / 1000))
  return step(
    { ...state, ...NO_TURN, phase: 'ended', durationSeconds, isCompleted },
    { type: 'stopWaiting' },
    { type: 'dropListening' },
    { type: 'silence' },
    { type: 'ended', isCompleted },
  )
}
