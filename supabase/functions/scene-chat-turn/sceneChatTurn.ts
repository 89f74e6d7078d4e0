import type { SupabaseClient } from '@supabase/supabase-js'
import { type Handler, json, optionalText, Refusal, textField } from '../_shared/handler.ts'
import { inLanguage } from '../_shared/languages.ts'
import {
  answersDespair,
  type Card,
  type Line,
  openChat,
  passCard,
  pendingInteraction,
  readCard,
  readState,
  type State,
  takeTurn,
  transcriptOf,
} from '../_shared/sceneChat.ts'
import { freeAnswer } from './freeAnswer.ts'

/** Stores a step only on top of the one it was made from; false when another request was quicker. */
async function store(
  client: SupabaseClient,
  userId: string,
  card: Card,
  before: State | null,
  after: State,
): Promise<boolean> {
  const table = client.from('user_scene_chat_session_state')
  if (!before) {
    const { error } = await table.insert({
      ...after,
      user_id: userId,
      entrypoint_id: card.id,
      character_id: card.character_id,
      opened_at: new Date().toISOString(),
    })
    if (error && error.code !== '23505') throw error
    return !error
  }
  const { data, error } = await table
    .update(after)
    .eq('user_id', userId)
    .eq('entrypoint_id', card.id)
    .eq('turn_count', before.turn_count)
    .select('turn_count')
  if (error) throw error
  return data.length > 0
}

function reply(card: Card, state: State, firstNew: number, sceneBefore: string, locale: string): Response {
  const transcript = transcriptOf(card, state, locale)
  return json({
    sessionId: card.id,
    chatTitle: inLanguage(card.title_i18n, locale, card.title ?? ''),
    characterKey: card.character_key,
    sceneId: state.current_scene_id,
    status: state.completed_at ? 'completed' : 'active',
    turnCount: state.turn_count,
    messages: transcript.slice(firstNew),
    transcript,
    sceneChanged: state.current_scene_id !== sceneBefore,
    pendingInteraction: pendingInteraction(card, state, locale),
  })
}

export const sceneChatTurn: Handler = async (fields, backend) => {
  const { client, userId } = backend
  const action = textField(fields, 'action')
  if (action !== 'open' && action !== 'turn') throw new Refusal(400, '"action" is "open" or "turn"')
  // A turn without a message passes the card of the scene that it names.
  const passed = optionalText(fields, 'message') === '' ? optionalText(fields, 'sceneId') : ''
  const text = action === 'turn' && !passed ? textField(fields, 'message', 500) : ''
  const isCorrectWriting = fields.isCorrectWriting === true
  const turnId = optionalText(fields, 'clientTurnId', 100)
  const locale = optionalText(fields, 'locale') || 'en'
  const card = await readCard(client, textField(fields, 'entrypointId'))

  // Asked for once. When another message was quicker, only the answer to despair still fits: else the written one serves.
  let answer: Line[] | undefined
  for (let attempt = 0; attempt < 5; attempt++) {
    const now = new Date().toISOString()
    const stored = await readState(client, userId, card.id)
    const state = stored ?? openChat(card, locale, now)
    if (action === 'open') {
      if (stored)
        return reply(card, stored, stored.transcript_payload.length, stored.current_scene_id, locale)
      if (await store(client, userId, card, null, state))
        return reply(card, state, 0, state.current_scene_id, locale)
      continue
    }
    const id = `turn-${turnId || crypto.randomUUID()}`
    const known = state.transcript_payload.findIndex((message) => message.id === id)
    if (known >= 0) {
      return reply(card, state, known, state.transcript_payload[known]!.sceneId, locale)
    }
    if (passed && (state.completed_at || passed !== state.current_scene_id)) {
      const lastOfScene = state.transcript_payload.map((message) => message.sceneId).lastIndexOf(passed)
      return reply(card, state, lastOfScene + 1, passed, locale)
    }
    if (state.completed_at) throw new Refusal(409, 'This chat has ended')
    if (!passed)
      answer = answer
        ? answer.filter((line) => answersDespair(card, line))
        : await freeAnswer(backend, card, state, { id, text, locale })
    const next = passed
      ? passCard(card, state, { locale, now })
      : takeTurn(card, state, { id, text, isCorrectWriting, answer, locale, now })
    if (await store(client, userId, card, stored, next)) {
      return reply(card, next, state.transcript_payload.length, state.current_scene_id, locale)
    }
  }
  throw new Refusal(409, 'Another message is still on its way')
}
