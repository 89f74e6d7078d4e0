import { readAllRows, readRow, readRows } from '@/core/readRows'
import { anything, list, optional, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { toEntrypoint, toSessionState } from './services/chatRows'
import type { SceneChatEntrypoint, SceneChatSessionState } from './types'

export const CHAT_LISTS_FRESH_MS = 30_000

const CATEGORY = 'SceneChatContentService'
const EpisodeRow = row({ episode_id: text })
const TranscriptRow = row({ transcript_payload: optional(list(anything)) })
const cards = () => SupabaseService.getClient().from('scene_chat_entrypoint_cards').select('*')
const states = () => SupabaseService.getClient().from('user_scene_chat_session_state')
/** The conversations themselves are long, and every start reads this: their first message tells that there is one. */
const STATE_COLUMNS: string =
  'id, user_id, entrypoint_id, character_id, opened_at, turn_count, completed_at, first_message:transcript_payload->0->id'

type Load = { startedAt: number; result: Promise<unknown> }

/** Which chats there are, and how far a learner is in them. Failures are thrown. */
class SceneChatContentServiceClass {
  private readonly loads = new Map<string, Load>()
  /** Chats opened since the app started, whatever the backend has stored of them yet. */
  private readonly opened: SceneChatSessionState[] = []

  /** In display order. */
  getEntrypoints(): Promise<SceneChatEntrypoint[]> {
    return this.share('entrypoints', async () => {
      const query = () => cards().order('display_order').order('id')
      return (await readAllRows(anything, query, `${CATEGORY}.getEntrypoints`)).flatMap(toEntrypoint)
    })
  }

  async getEntrypointById(id: string): Promise<SceneChatEntrypoint | null> {
    const listed = await this.held<SceneChatEntrypoint[]>('entrypoints')?.catch(() => undefined)
    const known = listed?.find((entrypoint) => entrypoint.id === id)
    if (known) return known
    const rows = await readRows(anything, cards().eq('id', id), `${CATEGORY}.getEntrypointById`)
    return rows.flatMap(toEntrypoint)[0] ?? null
  }

  async getUserSessionStates(userId: string): Promise<SceneChatSessionState[]> {
    const stored = await this.share(`states ${userId}`, async () => {
      const query = () => states().select(STATE_COLUMNS).eq('user_id', userId).order('id')
      return (await readAllRows(anything, query, `${CATEGORY}.getUserSessionStates`)).flatMap(toSessionState)
    })
    const known = new Map(stored.map((state) => [state.entrypointId, state]))
    for (const noted of this.opened.filter((state) => state.userId === userId)) {
      const state = known.get(noted.entrypointId) ?? noted
      known.set(noted.entrypointId, { ...state, openedAt: state.openedAt ?? noted.openedAt })
    }
    return [...known.values()]
  }

  /** The messages of one chat, as the backend holds them now. */
  async getTranscript(userId: string, entrypointId: string): Promise<unknown[]> {
    const query = states()
      .select('transcript_payload')
      .eq('user_id', userId)
      .eq('entrypoint_id', entrypointId)
    return (await readRow(TranscriptRow, query, `${CATEGORY}.getTranscript`))?.transcript_payload ?? []
  }

  getCompletedEpisodeIds(userId: string): Promise<string[]> {
    return this.share(`episodes ${userId}`, async () => {
      const query = () =>
        SupabaseService.getClient()
          .from('user_drama_episode_progress')
          .select('episode_id')
          .eq('user_id', userId)
          .eq('status', 'completed')
          .order('episode_id')
      const rows = await readAllRows(EpisodeRow, query, `${CATEGORY}.getCompletedEpisodeIds`)
      return rows.map((episode) => episode.episode_id)
    })
  }

  /** From now on no badge counts this chat. */
  noteOpened(userId: string, { id, characterId }: Pick<SceneChatEntrypoint, 'id' | 'characterId'>): void {
    if (this.opened.some((state) => state.userId === userId && state.entrypointId === id)) return
    this.opened.push({
      id: `opened-${id}`,
      userId,
      entrypointId: id,
      characterId,
      openedAt: new Date().toISOString(),
      turnCount: 0,
      transcriptPayload: [],
      completedAt: null,
    })
  }

  clearUserCache(userId: string): void {
    this.loads.delete(`states ${userId}`)
    this.loads.delete(`episodes ${userId}`)
  }

  private held<T>(key: string): Promise<T> | undefined {
    const load = this.loads.get(key)
    return load && Date.now() - load.startedAt < CHAT_LISTS_FRESH_MS ? (load.result as Promise<T>) : undefined
  }

  /** One load serves everybody who asks meanwhile and shortly after. A failure is not kept. */
  private share<T>(key: string, load: () => Promise<T>): Promise<T> {
    const held = this.held<T>(key)
    if (held) return held
    const fresh = { startedAt: Date.now(), result: load() }
    this.loads.set(key, fresh)
    fresh.result.catch(() => this.loads.get(key) === fresh && this.loads.delete(key))
    return fresh.result
  }
}

export const SceneChatContentService = new SceneChatContentServiceClass()
