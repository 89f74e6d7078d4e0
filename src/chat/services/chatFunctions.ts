import { withSecondTry } from '@/core/connectionFailure'
import { getCurrentLanguage } from '@/core/contentTranslation'
import { isRecord } from '@/core/isRecord'
import { parseResponse } from '@/core/responseValidation'
import { anything, list, oneOf, optional, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { withTimeLimit } from '@/core/withTimeLimit'
import {
  type ChatInteraction,
  type ChatMessage,
  type ChatSceneRuntime,
  ClozeSchema,
  messageIdOf,
  type ReplySuggestion,
  type Turn,
  WordAlignmentSchema,
} from '../model/runtime'
import { SceneChatContentService } from '../sceneChatContentService'

/** The only place that knows how the three functions of a conversation are asked and how they answer. */

const LIMIT_MS = 45_000
const UNTRANSLATABLE = 422

const gloss = { romanization: optional(text), translation: optional(text) }
const MessageRow = row({
  id: text,
  role: oneOf(['character', 'user']),
  text,
  ...gloss,
  isCorrectWriting: anything,
})
const SuggestionRow = row({ id: text, text, ...gloss, wordAlignment: optional(WordAlignmentSchema) })
const TranslationReply = row({ korean: text, ...gloss })
const TurnReply = row({
  chatTitle: optional(text),
  sceneId: optional(text),
  status: optional(text),
  messages: anything,
  transcript: anything,
  suggestions: anything,
  pendingInteraction: anything,
})

async function invoke(name: string, fields: Record<string, unknown>): Promise<unknown> {
  const body = { ...fields, locale: getCurrentLanguage() }
  const { data, error } = await withTimeLimit(
    SupabaseService.getClient().functions.invoke(name, { body }),
    LIMIT_MS,
  )
  if (error) throw error
  return data
}

const elementsOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

const lineOf = (ko: string, from: { romanization?: string | null; translation?: string | null }) => ({
  ko,
  romanization: from.romanization || undefined,
  translation: from.translation || undefined,
})

/** What can't be read is dropped. */
const messagesOf = (value: unknown): ChatMessage[] =>
  elementsOf(value).flatMap((element) => {
    const result = MessageRow.safeParse(element)
    if (!result.success) return []
    const { id, role, isCorrectWriting } = result.data
    return { id, role, ...lineOf(result.data.text, result.data), isCorrectWriting: isCorrectWriting === true }
  })

const suggestionsOf = (value: unknown): ReplySuggestion[] =>
  elementsOf(value).flatMap((element) => {
    const result = SuggestionRow.safeParse(element)
    if (!result.success || !result.data.text.trim()) return []
    const { id, wordAlignment } = result.data
    return { id, ...lineOf(result.data.text, result.data), wordAlignment: wordAlignment ?? undefined }
  })

/** A card that couldn't be answered is none: suggestions take its place. */
function interactionOf(value: unknown): ChatInteraction | null {
  if (!isRecord(value)) return null
  const { type, defaultAt } = value
  if (type === 'permission') return { type }
  if (type === 'reminder') return { type, defaultAt: typeof defaultAt === 'string' ? defaultAt : undefined }
  if (type === 'choices') {
    const choices = suggestionsOf(value.choices)
    return choices.length > 0 ? { type, choices } : null
  }
  const cloze = ClozeSchema.safeParse(value)
  return cloze.success && cloze.data.chips.some(({ ko }) => ko === cloze.data.answer) ? cloze.data : null
}

/** May happen twice: the backend knows a turn by its id, and a card by its scene. */
async function askForTurn(sessionId: string, fields: Record<string, unknown>) {
  const data = await withSecondTry(() => invoke('scene-chat-turn', { ...fields, entrypointId: sessionId }))
  const reply = parseResponse(TurnReply, data, 'scene-chat-turn')
  const runtime: ChatSceneRuntime = {
    sessionId,
    chatTitle: reply.chatTitle ?? '',
    sceneId: reply.sceneId ?? undefined,
    messages: messagesOf(reply.transcript),
    suggestions: suggestionsOf(reply.suggestions),
    pendingInteraction: interactionOf(reply.pendingInteraction),
    isCompleted: reply.status === 'completed',
  }
  return { runtime, written: messagesOf(reply.messages) }
}

export async function openSceneChat(userId: string, sessionId: string) {
  const { runtime, written } = await askForTurn(sessionId, { action: 'open' })
  const messages =
    [runtime.messages, written].find((some) => some.length > 0) ??
    messagesOf(await SceneChatContentService.getTranscript(userId, sessionId))
  if (messages.length === 0) throw new Error('The chat has no messages')
  return { runtime: { ...runtime, messages }, newCount: written.length }
}

/** Answers with the whole conversation, the learner's own message included. */
export async function sendSceneChatTurn(
  sessionId: string,
  turn: Turn,
  sceneId: string | undefined,
): Promise<ChatSceneRuntime> {
  const said = turn.ko ? { message: turn.ko, isCorrectWriting: turn.isCorrectWriting } : { sceneId }
  const { runtime } = await askForTurn(sessionId, { action: 'turn', clientTurnId: turn.id, ...said })
  if (!runtime.messages.some(({ id }) => !turn.ko || id === messageIdOf(turn)))
    throw new Error('The answer lacks the turn')
  return runtime
}

export async function generateReplySuggestions({ sessionId, messages }: ChatSceneRuntime) {
  const transcript = messages.map(({ id, role, ko }) => ({ id, role, text: ko }))
  const data = await invoke('generate-reply-suggestions', { sessionId, transcript })
  const reply = parseResponse(row({ suggestions: list(anything) }), data, 'generate-reply-suggestions')
  return suggestionsOf(reply.suggestions)
}

/** Null for what nobody has translated: asking again would change nothing. */
export async function translateDialog(sessionId: string, words: string): Promise<ReplySuggestion | null> {
  const data = await invoke('translate-dialog', { sessionId, text: words }).catch((error: unknown) => {
    if (isRecord(error) && isRecord(error.context) && error.context.status === UNTRANSLATABLE) return null
    throw error
  })
  if (data === null) return null
  const reply = parseResponse(TranslationReply, data, 'translate-dialog')
  if (!reply.korean.trim()) throw new Error('The translation is empty')
  return { id: 'translation', ...lineOf(reply.korean, reply) }
}
