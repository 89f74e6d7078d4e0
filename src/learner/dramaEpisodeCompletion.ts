import { getCompletionLimitMs, outbox } from '@/core/outbox'
import { SupabaseService } from '@/core/supabaseService'

export const DRAMA_EPISODE_STEP = 'drama_episode_completed'

// Loaded at start-up, so that what an earlier run left behind is sent as well.
outbox.register<{ episodeId: string }, void>(DRAMA_EPISODE_STEP, {
  send: async ([entry]) => {
    if (!entry) return
    const { error } = await SupabaseService.getClient().rpc('mark_drama_episode_completed', {
      p_episode_id: entry.payload.episodeId,
      p_terminal_route_status: null,
      p_next_episode_id: null,
    })
    if (error) throw error
  },
})

/** An episode is completed once its cards have been played. Kept on the device until the backend knows. */
export async function markDramaEpisodeCompletedAfterFlashCards(userId: string, episodeId: string) {
  const entry = outbox.add({ kind: DRAMA_EPISODE_STEP, userId, record: episodeId, payload: { episodeId } })
  await outbox.whenLanded(entry, getCompletionLimitMs())
}
