import { DramaEvents } from '@/core/analyticsEvents'
import { asStep } from '@/core/asStep'
import { getCompletionLimitMs, outbox } from '@/core/outbox'
import type { OutboxEntry } from '@/core/outboxQueue'
import { readAllRows, readRow } from '@/core/readRows'
import { boolean, type Infer, nullable, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { captureEvent } from '@/core/usePostHogCapture'
import type { AnalyticsProperties } from '@/platform/analytics/types'
import { DramaEpisodeProgressEventService } from './dramaEpisodeProgressEventService'

export const DRAMA_EPISODE_STEP = 'drama_episode_completed'
const LEGACY_DRAMA_STEP = 'legacy_drama_completed'

type DramaEpisodeStep = {
  episodeId: string
  /** How the story ended, when it ended on an ending choice. */
  terminalRouteStatus?: string | null
  nextEpisodeId?: string | null
  /** What analytics are told once the backend has the step, which may be in a later run of the app. */
  report?: AnalyticsProperties
}

/** Arrived while the app runs: learner → episode → moment. An older answer of the backend doesn't hold it. */
const arrived = new Map<string, Map<string, string>>()

/** The episodes that were finished on this device and need not be in any answer yet, each with its moment. */
export const getLatelyCompletedEpisodes = (userId: string): ReadonlyMap<string, string> =>
  new Map([
    ...(arrived.get(userId) ?? []),
    ...outbox
      .waiting<DramaEpisodeStep>(userId, DRAMA_EPISODE_STEP)
      .map(({ record, at }) => [record, at] as const),
  ])

const replySchema = row({ dramaId: text, episodeCompleted: boolean })

// Loaded at start-up, so that what an earlier run left behind is sent as well.
outbox.register<DramaEpisodeStep, { dramaId: string }>(DRAMA_EPISODE_STEP, {
  async send([entry]) {
    const { episodeId, terminalRouteStatus = null, nextEpisodeId = null } = entry!.payload
    const call = SupabaseService.getClient().rpc('mark_drama_episode_completed', {
      p_episode_id: episodeId,
      p_terminal_route_status: terminalRouteStatus,
      p_next_episode_id: nextEpisodeId,
    })
    const reply = await readRow(replySchema, asStep(entry!, call), 'markDramaEpisodeCompleted')
    // Without an account it stores nothing and says so: the session could not be renewed just now.
    if (!reply?.episodeCompleted) throw new Error('The backend has not kept the episode')
    return reply
  },
  landed: ([entry], { dramaId }) => {
    if (!entry) return
    const { userId, record: episodeId, at, payload } = entry
    arrived.set(userId, new Map(arrived.get(userId)).set(episodeId, at))
    if (payload.report) captureEvent(DramaEvents.EPISODE_COMPLETE, payload.report)
    DramaEpisodeProgressEventService.emitEpisodeCompleted({ dramaId, episodeId })
  },
})

outbox.register<null, true>(LEGACY_DRAMA_STEP, {
  async send([entry]) {
    const call = SupabaseService.getClient().rpc('mark_legacy_drama_completed', { p_drama_id: entry!.record })
    const { error } = await asStep(entry!, call)
    if (error) throw error
    return true
  },
})

const hasLandedInTime = async (entry: OutboxEntry) =>
  (await outbox.whenLanded(entry, getCompletionLimitMs())) !== null

/** The step is on the device at once and stays until the backend has it. False when that takes a while. */
export const markDramaEpisodeCompleted = (userId: string, payload: DramaEpisodeStep): Promise<boolean> =>
  hasLandedInTime(outbox.add({ kind: DRAMA_EPISODE_STEP, userId, record: payload.episodeId, payload }))

/** The same for a drama that has no episodes. */
export const markLegacyDramaCompleted = (userId: string, dramaId: string): Promise<boolean> =>
  hasLandedInTime(outbox.add({ kind: LEGACY_DRAMA_STEP, userId, record: dramaId, payload: null }))

/** An episode is also completed once its cards have been played. */
export async function markDramaEpisodeCompletedAfterFlashCards(userId: string, episodeId: string) {
  await markDramaEpisodeCompleted(userId, { episodeId })
}

export const completedEpisodeSchema = row({
  episode_id: text,
  terminal_route_status: nullable(text),
  next_episode_id: nullable(text),
  completed_at: nullable(text),
})

export type CompletedEpisode = Infer<typeof completedEpisodeSchema>

export const readCompletedEpisodes = (userId: string): Promise<CompletedEpisode[]> =>
  readAllRows(
    completedEpisodeSchema,
    () =>
      SupabaseService.getClient()
        .from('user_drama_episode_progress')
        .select('episode_id, terminal_route_status, next_episode_id, completed_at')
        .eq('user_id', userId)
        .eq('status', 'completed')
        .order('episode_id'),
    'readCompletedEpisodes',
  )

/** Takes episodes along into the account in which the learner goes on, each with its own day. */
export function carryOverCompletedEpisodes(userId: string, episodes: CompletedEpisode[]): void {
  for (const { episode_id, terminal_route_status, next_episode_id, completed_at } of episodes) {
    outbox.add<DramaEpisodeStep>({
      kind: DRAMA_EPISODE_STEP,
      userId,
      record: episode_id,
      payload: {
        episodeId: episode_id,
        terminalRouteStatus: terminal_route_status,
        nextEpisodeId: next_episode_id,
      },
      at: completed_at ?? undefined,
    })
  }
}
