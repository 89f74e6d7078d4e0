import type { SupabaseClient } from '@supabase/supabase-js'
import { replyTo } from './answer.ts'
import { isOwnNews, tellsBadNews } from './badNews.ts'
import { isInDespair } from './despair.ts'
import { Refusal } from './handler.ts'
import { isIndecent } from './indecent.ts'
import { isKorean, romanize } from './korean.ts'
import { inLanguage } from './languages.ts'
import { isSad } from './sentences.ts'

/** A chat that follows a written scene: what the character says, and when the scene is over. */

export type Line = { text: string; romanization?: string; translation?: unknown }
export type Reply = { keywords: string[]; messages: Line[]; nextSceneId?: string }
/** A card that stands under the scene's opening. The choices are the scene's suggestions. */
type Interaction =
  | { type: 'choices' }
  | {
      type: 'cloze'
      before: string
      after: string
      answer: string
      chips: { ko: string; meaning: unknown }[]
    }
  | { type: 'permission' }
  | { type: 'reminder'; defaultAt?: string }
export type Scene = {
  sceneId: string
  title?: string
  openingMessages: Line[]
  replies: Reply[]
  fallbackMessages: Line[]
  suggestions: Line[]
  interaction?: Interaction
  /** Here learners make up a story, or speak of the character's headache: that is no news of their own. */
  isAboutOthers?: boolean
  /** And they write what somebody in a film or a song says: "I" is that one. */
  hasRoles?: boolean
  turnsToNext: number
  nextSceneId?: string | null
}
export type Message = {
  id: string
  role: 'character' | 'user'
  text: string
  romanization?: string
  translation?: string
  isCorrectWriting?: boolean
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
  /** Who writes, and how; for a model. */
  persona: string
  /** The answer to bad news, whatever has been asked. */
  comfort?: Line
  /** The answer to a sigh that no scene has one for. */
  sigh?: Line
  /** The answer to whoever doesn't want to live any more, or is beaten, followed or the like. */
  despair?: Line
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
    .select(
      'id,character_id,character_key,initial_scene_id,title,title_i18n,scene_chat_bundles(document),characters(korean_name,roman_name)',
    )
    .eq('id', id)
    .maybeSingle()
  if (error) throw error
  if (!data) throw new Refusal(404, 'There is no chat with this id')
  const { characters: character, scene_chat_bundles: bundle } = data as unknown as {
    characters: { korean_name: string; roman_name: string | null } | null
    scene_chat_bundles: {
      document: { persona?: string; comfort?: Line; sigh?: Line; despair?: Line; scenes?: Scene[] }
    } | null
  }
  const name = `${character?.korean_name}, in translations ${character?.roman_name ?? character?.korean_name}`
  return {
    ...data,
    persona: `${name}. ${bundle?.document.persona ?? ''}`,
    comfort: bundle?.document.comfort,
    sigh: bundle?.document.sigh,
    despair: bundle?.document.despair,
    scenes: bundle?.document.scenes ?? [],
  }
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

/**
 * Where the learner is. The scene may have been renamed since: then its question tells it. One that was taken out
 * takes their answer without a reply, and the chat goes on with what follows the last scene that is left.
 */
export function currentScene({ scenes, initial_scene_id }: Card, state: State): Scene {
  const { current_scene_id: sceneId, transcript_payload: transcript } = state
  const named = (id: string) => scenes.find((scene) => scene.sceneId === id)
  const question = transcript.findLast((message) => message.role === 'character')?.text
  const known = named(sceneId) ?? scenes.find((scene) => scene.openingMessages.at(-1)?.text === question)
  if (known) return known
  const before = transcript.findLast((message) => named(message.sceneId))
  const nextSceneId = before ? named(before.sceneId)?.nextSceneId : initial_scene_id
  const nothing = { openingMessages: [], replies: [], fallbackMessages: [], suggestions: [] }
  return { sceneId, ...nothing, turnsToNext: 1, nextSceneId }
}

/** Everything that is written in the chat, the learner's lines first. */
export const linesOf = (card: Card): Line[] => [
  ...card.scenes.flatMap((scene) => scene.suggestions),
  ...card.scenes.flatMap((scene) => [
    ...scene.openingMessages,
    ...scene.replies.flatMap((reply) => reply.messages),
    ...scene.fallbackMessages,
  ]),
  ...[card.comfort, card.sigh, card.despair].filter((line) => line !== undefined),
]

export const suggestionsOf = (scene: Scene, locale: string) =>
  scene.suggestions.map((line, index) => ({
    id: `${scene.sceneId}-${index}`,
    text: line.text,
    romanization: line.romanization ?? romanize(line.text, '-'),
    translation: inLanguage(line.translation, locale),
  }))

/** The card that waits for the learner, in their language. */
export function pendingInteraction(card: Card, state: State, locale: string) {
  const scene = currentScene(card, state)
  if (state.completed_at || !scene.interaction) return null
  const { interaction } = scene
  if (interaction.type === 'choices') return { ...interaction, choices: suggestionsOf(scene, locale) }
  if (interaction.type !== 'cloze') return interaction
  const chips = interaction.chips.map(({ ko, meaning }) => ({
    ko,
    romanization: romanize(ko, '-'),
    meaning: inLanguage(meaning, locale),
  }))
  return { ...interaction, chips }
}

/** The last lines, as a model is told them: who spoke, and nothing else. */
export const conversationOf = (state: State) =>
  state.transcript_payload
    .slice(-12)
    .map(({ role, text }) => (role === 'user' ? { learner: text } : { character: text }))

/** The conversation in the language that is asked for now, also the suggestions that the learner sent. */
export function transcriptOf(card: Card, state: State, locale: string): Message[] {
  const lines = new Map(linesOf(card).map((line) => [line.text, line]))
  return state.transcript_payload.map((message) => {
    const line = lines.get(message.text)
    return line ? { ...message, ...glossOf(line, locale) } : message
  })
}

const glossOf = (line: Line, locale: string) => ({
  ...(line.romanization ? { romanization: line.romanization } : {}),
  ...(line.translation ? { translation: inLanguage(line.translation, locale) } : {}),
})

const spoken = (scene: Scene, lines: Line[], locale: string, first: number, now: string): Message[] =>
  lines.map((line, index) => ({
    id: `message-${first + index}`,
    role: 'character',
    text: line.text,
    ...glossOf(line, locale),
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

/** A scene's general answers take turns. */
const generalAnswer = ({ fallbackMessages: general }: Scene, turn: number): Line[] =>
  general.length === 0 ? [] : [general[turn % general.length]!]

type Moment = { locale: string; now: string }

/** Opens the next scene, or ends the chat. */
function goOn(card: Card, state: State, sceneId: string | null | undefined, { locale, now }: Moment): State {
  if (!sceneId) return { ...state, completed_at: now }
  const scene = sceneOf(card, sceneId)
  const before = state.transcript_payload
  return {
    ...state,
    current_scene_id: sceneId,
    transcript_payload: [...before, ...spoken(scene, scene.openingMessages, locale, before.length, now)],
  }
}

/** What the scene has written for a message, and where the chat goes on; `next` is undefined while the scene lasts. */
export function planTurn(card: Card, state: State, text: string, locale: string) {
  const scene = currentScene(card, state)
  // The chat goes on then, also in its last scene.
  if (card.despair && isInDespair(text)) return { scene, messages: [card.despair], next: undefined }
  // Any written line would be a joke about it. The character waits for another message.
  if (isIndecent(text)) return { scene, messages: [], next: undefined }
  // The question waits. The last one, where to meet or how to end, is dropped.
  const language = isKorean(text) ? 'ko' : locale
  const isNews =
    tellsBadNews(text, language) && (!scene.isAboutOthers || isOwnNews(text, language, scene.hasRoles))
  if (card.comfort && isNews)
    return { scene, messages: [card.comfort], next: scene.nextSceneId ? undefined : null }
  const reply = replyTo(scene, text, locale)
  const general =
    card.sigh && !scene.isAboutOthers && isSad(text) ? [card.sigh] : generalAnswer(scene, state.turn_count)
  const turns = state.transcript_payload.filter(
    (message) => message.role === 'user' && message.sceneId === scene.sceneId,
  ).length
  const next = reply?.nextSceneId ?? scene.nextSceneId ?? null
  return {
    scene,
    messages: reply?.messages ?? general,
    next: turns + 1 < scene.turnsToNext ? undefined : next,
  }
}

/** With this line the chat waits, also where no list of words knows that somebody needs help. */
export const answersDespair = (card: Card, line: Line) => line.text === card.despair?.text

/** The character answers with the lines of the turn, where there are any, or with the written ones. */
export function takeTurn(
  card: Card,
  state: State,
  turn: Moment & { id: string; text: string; isCorrectWriting?: boolean; answer?: Line[] },
): State {
  const { scene, messages, next } = planTurn(card, state, turn.text, turn.locale)
  const said: Message = {
    id: turn.id,
    role: 'user',
    text: turn.text,
    ...(turn.isCorrectWriting ? { isCorrectWriting: true } : {}),
    createdAt: turn.now,
    sceneId: scene.sceneId,
  }
  const transcript = [...state.transcript_payload, said]
  transcript.push(
    ...spoken(scene, turn.answer?.length ? turn.answer : messages, turn.locale, transcript.length, turn.now),
  )
  const taken = { ...state, turn_count: state.turn_count + 1, transcript_payload: transcript }
  const isForHelp = turn.answer?.some((line) => answersDespair(card, line))
  return next === undefined || isForHelp ? taken : goOn(card, taken, next, turn)
}

/** A permission or reminder card is answered without a message. */
export function passCard(card: Card, state: State, moment: Moment): State {
  const scene = currentScene(card, state)
  const type = scene.interaction?.type
  if (type !== 'permission' && type !== 'reminder') throw new Refusal(400, '"message" is missing')
  return goOn(card, { ...state, turn_count: state.turn_count + 1 }, scene.nextSceneId, moment)
}
