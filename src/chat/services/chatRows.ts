import { anything, mapOf, number, oneOf, optional, row, text } from '@/core/schema'
import type { SceneChatEntrypoint, SceneChatSessionState } from '../types'

const EntrypointRow = row({
  id: text,
  character_id: text,
  character_key: text,
  character_roman_name: optional(text),
  bundle_id: text,
  bundle_slug: text,
  initial_scene_id: text,
  availability_type: oneOf(['always_available', 'episode_completed']),
  drama_episode_id: optional(text),
  call_practice_session_id: optional(text),
  display_order: optional(number),
  preview_text: optional(text),
  preview_text_i18n: optional(mapOf(text)),
})

const StateRow = row({
  id: text,
  user_id: text,
  entrypoint_id: text,
  character_id: text,
  opened_at: optional(text),
  turn_count: optional(number),
  first_message: anything,
  completed_at: optional(text),
})

/** For `flatMap`: a row that doesn't fit is dropped, and the other chats still show. */
export function toEntrypoint(value: unknown): SceneChatEntrypoint[] {
  const result = EntrypointRow.safeParse(value)
  if (!result.success) return []
  const card = result.data
  return [
    {
      id: card.id,
      characterId: card.character_id,
      bundleId: card.bundle_id,
      bundleSlug: card.bundle_slug,
      initialSceneId: card.initial_scene_id,
      availabilityType: card.availability_type,
      dramaEpisodeId: card.drama_episode_id ?? null,
      callPracticeSessionId: card.call_practice_session_id || null,
      displayOrder: card.display_order ?? 0,
      previewText: card.preview_text ?? '',
      previewTextI18n: card.preview_text_i18n ?? undefined,
      character: { key: card.character_key, romanName: card.character_roman_name || card.character_key },
    },
  ]
}

export function toSessionState(value: unknown): SceneChatSessionState[] {
  const result = StateRow.safeParse(value)
  if (!result.success) return []
  const state = result.data
  return [
    {
      id: state.id,
      userId: state.user_id,
      entrypointId: state.entrypoint_id,
      characterId: state.character_id,
      openedAt: state.opened_at ?? null,
      turnCount: state.turn_count ?? 0,
      transcriptPayload: state.first_message ? [state.first_message] : [],
      completedAt: state.completed_at ?? null,
    },
  ]
}
