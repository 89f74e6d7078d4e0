import { type Step, step } from '@/core/step'
import {
  type ChatMessage,
  type ChatSceneRuntime,
  messageIdOf,
  type ReplySuggestion,
  type Turn,
} from './runtime'

export type ChatError =
  | 'load'
  | 'message'
  | 'reply'
  | 'answer'
  | 'continue'
  | 'reminder'
  | 'translation'
  | 'untranslatable'
  | 'audio'

export type Conversation = {
  /** In "failed" with a runtime the learner can answer as in "waiting". */
  phase: 'opening' | 'revealing' | 'waiting' | 'sending' | 'failed' | 'completed'
  runtime: ChatSceneRuntime | null
  /** So many of the runtime's messages are on the screen; the others are still being typed. */
  shown: number
  /** On its way, or failed: it may have arrived all the same. */
  turn: Turn | null
  draft: string
  error: ChatError | null
  hasOpened: boolean
  /** Grows with each turn. What was asked for before it is out of date. */
  era: number
}

export type ConversationEvent =
  | { type: 'open' }
  /** `newCount`: so many of the last messages were written just now. */
  | { type: 'opened'; era: number; runtime: ChatSceneRuntime; newCount: number }
  | { type: 'openFailed'; era: number }
  | { type: 'suggested'; era: number; suggestions: ReplySuggestion[] }
  | { type: 'typed'; text: string }
  | { type: 'send'; turn: Turn }
  | { type: 'answered'; era: number; runtime: ChatSceneRuntime }
  | { type: 'turnFailed'; era: number }
  | { type: 'revealed'; messageId: string }
  | { type: 'error'; error: ChatError | null }

export type ConversationCommand =
  | { type: 'open'; era: number }
  | { type: 'suggest'; era: number; runtime: ChatSceneRuntime }
  | { type: 'send'; era: number; turn: Turn; sceneId?: string }
  | { type: 'scheduleNudge' }
  /** The chat is over: nothing may call the learner back to it. */
  | { type: 'cancelNotifications' }
  | { type: 'noteOpened' }
  | { type: 'noteProgress'; before: ChatSceneRuntime; after: ChatSceneRuntime }

type ConversationStep = Step<Conversation, ConversationCommand>

const TURN_ERRORS: Record<Turn['kind'], ChatError> = {
  text: 'message',
  suggestion: 'reply',
  writing: 'reply',
  cloze: 'answer',
  permission: 'continue',
  reminder: 'continue',
}

/** How long the character types a message. */
export const typingMs = (message: ChatMessage) =>
  Math.min(8000, Math.max(1800, 1200 + 90 * message.ko.length))

export const canReply = ({ phase, runtime }: Conversation) =>
  runtime !== null && (phase === 'waiting' || phase === 'failed')

export function visibleMessages({ runtime, shown, phase, turn }: Conversation): ChatMessage[] {
  const messages = runtime?.messages.slice(0, shown) ?? []
  if (phase !== 'sending' || !turn?.ko) return messages
  const { kind: _kind, ...line } = turn
  return [...messages, { ...line, id: messageIdOf(turn), role: 'user' }]
}

/** Only the character's messages take their time. */
function show(state: Conversation, runtime: ChatSceneRuntime, count: number): Conversation {
  const { messages } = runtime
  const lastOwn = messages.map(({ role }) => role).lastIndexOf('user')
  const shown = Math.min(Math.max(count, lastOwn + 1), messages.length)
  const phase = shown < messages.length ? 'revealing' : runtime.isCompleted ? 'completed' : 'waiting'
  return { ...state, runtime, shown, phase }
}

/** What the learner has typed since stays too. A suggestion doesn't push it aside: that is still on its card. */
function handBack(draft: string, turn: Turn): string {
  if (!draft.trim()) return turn.ko
  return turn.kind === 'text' ? `${turn.ko} ${draft}` : draft
}

const without = (draft: string, { ko }: Turn) =>
  draft.trim() === ko || draft.startsWith(`${ko} `) ? draft.trim().slice(ko.length).trimStart() : draft

export function startConversation(cached: { runtime: ChatSceneRuntime; turn?: Turn } | null): Conversation {
  const state: Conversation = {
    phase: 'opening',
    runtime: null,
    shown: 0,
    turn: cached?.turn ?? null,
    draft: cached?.turn?.ko ?? '',
    error: null,
    hasOpened: false,
    era: 0,
  }
  return cached ? show(state, cached.runtime, cached.runtime.messages.length) : state
}

/**
 * Both are asked for while the character is still typing: the learner may leave before the end of it. Whoever only
 * looked in isn't called back.
 */
function prepareReply(runtime: ChatSceneRuntime, era: number, hasWritten: boolean): ConversationCommand[] {
  if (runtime.isCompleted) return [{ type: 'cancelNotifications' }]
  const commands: ConversationCommand[] = []
  if (!runtime.pendingInteraction && runtime.suggestions.length === 0)
    commands.push({ type: 'suggest', era, runtime })
  if (hasWritten && runtime.messages.at(-1)?.role === 'character') commands.push({ type: 'scheduleNudge' })
  return commands
}

function opened(state: Conversation, runtime: ChatSceneRuntime, newCount: number): ConversationStep {
  const { runtime: before, turn, hasOpened } = state
  const { messages } = runtime
  const isSame =
    before !== null &&
    before.sceneId === runtime.sceneId &&
    before.messages.at(-1)?.id === messages.at(-1)?.id
  const hasArrived =
    turn !== null && (turn.ko ? messages.some(({ id }) => id === messageIdOf(turn)) : !isSame)
  const kept = isSame && runtime.suggestions.length === 0 ? before.suggestions : runtime.suggestions
  const count = hasOpened && (isSame || hasArrived) ? state.shown : messages.length - newCount
  const next = show({ ...state, hasOpened: true }, { ...runtime, suggestions: kept }, count)
  const commands = prepareReply(runtime, state.era, hasArrived)
  if (!hasOpened) commands.unshift({ type: 'noteOpened' })
  if (turn && hasArrived) {
    if (before) commands.push({ type: 'noteProgress', before, after: runtime })
    return { state: { ...next, turn: null, error: null, draft: without(state.draft, turn) }, commands }
  }
  return { state: { ...next, error: state.error === 'load' ? null : state.error }, commands }
}

function send(state: Conversation, wanted: Turn): ConversationStep {
  // The same words again are the same turn.
  const turn = state.turn?.ko === wanted.ko ? { ...wanted, id: state.turn.id } : wanted
  const era = state.era + 1
  const draft = turn.kind === 'text' || state.draft === state.turn?.ko ? '' : state.draft
  return {
    state: { ...state, phase: 'sending', turn, draft, error: null, era },
    commands: [{ type: 'send', era, turn, sceneId: state.runtime?.sceneId }],
  }
}

/** The conversation in a room: what the learner sees, and what is asked of the backend. */
export function stepConversation(state: Conversation, event: ConversationEvent): ConversationStep {
  if ('era' in event && event.era !== state.era) return step(state)
  const { runtime, turn, era } = state
  switch (event.type) {
    case 'open':
      if (state.phase === 'sending') return step(state)
      return {
        state: runtime ? state : { ...state, phase: 'opening', error: null },
        commands: [{ type: 'open', era }],
      }
    case 'opened':
      return opened(state, event.runtime, event.newCount)
    case 'openFailed':
      if (state.hasOpened) return step(state)
      return step({ ...state, phase: runtime ? state.phase : 'failed', error: state.error ?? 'load' })
    case 'suggested':
      return step(runtime ? { ...state, runtime: { ...runtime, suggestions: event.suggestions } } : state)
    case 'typed': {
      // The words that could not be translated are no longer there.
      const isGone = state.error === 'translation' || state.error === 'untranslatable'
      return step({ ...state, draft: event.text, error: isGone ? null : state.error })
    }
    case 'send':
      return canReply(state) ? send(state, event.turn) : step(state)
    case 'answered': {
      const commands = prepareReply(event.runtime, era, true)
      if (runtime) commands.push({ type: 'noteProgress', before: runtime, after: event.runtime })
      if (!state.hasOpened) commands.unshift({ type: 'noteOpened' })
      return { state: show({ ...state, turn: null, hasOpened: true }, event.runtime, state.shown), commands }
    }
    case 'turnFailed':
      if (!turn) return step(state)
      return {
        state: {
          ...state,
          phase: 'failed',
          error: TURN_ERRORS[turn.kind],
          draft: handBack(state.draft, turn),
        },
        // Perhaps only the answer was lost.
        commands: [{ type: 'open', era }],
      }
    case 'revealed':
      if (state.phase !== 'revealing' || runtime?.messages[state.shown]?.id !== event.messageId)
        return step(state)
      return step(show(state, runtime, state.shown + 1))
    case 'error':
      return step({ ...state, error: event.error })
  }
}
