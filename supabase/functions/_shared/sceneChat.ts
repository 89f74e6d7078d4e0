import type { SupabaseClient } from '@supabase/supabase-js'
import { Refusal } from './handler.ts'
import { inLanguage } from './languages.ts'

/** A chat that follows a written scene: what the character says, and when the scene is over. */

export type Line = { text: string; romanization?: string; translation?: unknown }
export type Scene = {
  sceneId: string
  title?: string
  openingMessages: Line[]
  replies: { keywords: string[]; messages: Line[] }[]
  fallbackMessages: Line[]
  suggestions: Line[]
  turnsToNext: number
  nextSceneId?: string | null
}
export type Message = {
  id: string
  role: 'character' | 'user'
  text: string
  romanization?: string
  translation?: string
  createdAt: string
  sceneId: string
}
export type Card = {
  id: string
  character_id: string
  character_key: string
  initial_scene_id: string
  title: string | null
  title_i18n: unknown
  scenes: Scene[]
}
export type State = {
  current_scene_id: string
  turn_count: number
  transcript_payload: Message[]
  completed_at: string | null
}

export async function readCard(client: SupabaseClient, id: string): Promise<Card> {
  const { data, error } = await client
    .from('scene_chat_entrypoint_cards')
    .select('id,character_id,character_key,initial_scene_id,title,title_i18n,scene_chat_bundles(document)')
    .eq('id', id)
    .maybeSingle()
  if (error) throw error
  if (!data) throw new Refusal(404, 'There is no chat with this id')
  const bundle = data.scene_chat_bundles as unknown as { document: { scenes?: Scene[] } } | null
  return { ...data, scenes: bundle?.document.scenes ?? [] }
}

export async function readState(
  client: SupabaseClient,
  userId: string,
  cardId: string,
): Promise<State | null> {
  const { data, error } = await client
    .from('user_scene_chat_session_state')
    .select('current_scene_id,turn_count,transcript_payload,completed_at')
    .eq('user_id', userId)
    .eq('entrypoint_id', cardId)
    .maybeSingle()
  if (error) throw error
  return data
}

export function sceneOf(card: Card, id: string): Scene {
  const scene = card.scenes.find((entry) => entry.sceneId === id)
  if (!scene) throw new Refusal(404, 'This chat has no scene to play')
  return scene
}

const spoken = (scene: Scene, lines: Line[], locale: string, first: number, now: string): Message[] =>
  lines.map((line, index) => ({
    id: `message-${first + index}`,
    role: 'character',
    text: line.text,
    ...(line.romanization ? { romanization: line.romanization } : {}),
    ...(line.translation ? { translation: inLanguage(line.translation, locale) } : {}),
    createdAt: now,
    sceneId: scene.sceneId,
  }))

export function openChat(card: Card, locale: string, now: string): State {
  const scene = sceneOf(card, card.initial_scene_id)
  return {
    current_scene_id: scene.sceneId,
    turn_count: 0,
    transcript_payload: spoken(scene, scene.openingMessages, locale, 0, now),
    completed_at: null,
  }
}

/** The first reply whose keyword occurs answers; otherwise the scene's general answers take turns. */
function replyTo(scene: Scene, text: string, turn: number): Line[] {
  const said = text.toLowerCase()
  const reply = scene.replies.find(({ keywords }) =>
    keywords.some((word) => said.includes(word.toLowerCase())),
  )
  if (reply) return reply.messages
  const general = scene.fallbackMessages
  return general.length === 0 ? [] : [general[turn % general.length]!]
}

export function takeTurn(
  card: Card,
  state: State,
  turn: { id: string; text: string; locale: string; now: string },
): State {
  const scene = sceneOf(card, state.current_scene_id)
  const said: Message = {
    id: turn.id,
    role: 'user',
    text: turn.text,
    createdAt: turn.now,
    sceneId: scene.sceneId,
  }
  const transcript = [...state.transcript_payload, said]
  transcript.push(
    ...spoken(scene, replyTo(scene, turn.text, state.turn_count), turn.locale, transcript.length, turn.now),
  )
  const turns = transcript.filter(
    (message) => message.role === 'user' && message.sceneId === scene.sceneId,
  ).length
  const next = { ...state, turn_count: state.turn_count + 1, transcript_payload: transcript }
  if (turns < scene.turnsToNext) return next
  if (!scene.nextSceneId) return { ...next, completed_at: turn.now }
  const following = sceneOf(card, scene.nextSceneId)
  transcript.push(...spoken(following, following.openingMessages, turn.locale, transcript.length, turn.now))
  return { ...next, current_scene_id: following.sceneId }
}
