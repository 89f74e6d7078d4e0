import { buildEnv } from '@/core/buildEnv'
import { readRow } from '@/core/readRows'
import { SUPABASE_URL } from '@/core/runtimeConfig'
import { SupabaseService } from '@/core/supabaseService'
import { runtimeSchema } from '../model/dramaSchemas'
import { classifyDramaRuntimeEpisodeGraph, DramaRuntimeReadinessError } from '../model/episodeGraph'
import { resolveDramaStorageAssets } from '../model/storageAssets'
import type { DramaMedia, DramaRuntimePayload } from '../types'

type DramaRuntimeRequest = { episodeId?: string; dramaId?: string; segmentId?: string }

function requestRuntime({ episodeId, dramaId, segmentId }: DramaRuntimeRequest) {
  const client = SupabaseService.getClient()
  if (episodeId) return client.rpc('get_published_drama_runtime_for_episode', { p_episode_id: episodeId })
  if (!dramaId) throw new Error('Drama runtime load requires dramaId or episodeId')
  return segmentId
    ? client.rpc('get_published_drama_runtime_for_segment', { p_drama_id: dramaId, p_segment_id: segmentId })
    : client.rpc('get_published_drama_runtime', { p_drama_id: dramaId })
}

export class DramaRuntimeMissingError extends Error {
  override name = 'DramaRuntimeMissingError'
}

/** The whole drama. Throws a `DramaRuntimeReadinessError` when what was asked for can't be played to an end. */
export async function loadDramaRuntimePayload(request: DramaRuntimeRequest): Promise<DramaRuntimePayload> {
  const { episodeId, dramaId } = request
  const payload = await readRow(runtimeSchema, requestRuntime(request), 'loadDramaRuntimePayload')
  if (!payload)
    throw new DramaRuntimeMissingError(`No published drama runtime found for ${episodeId || dramaId}`)
  const readiness = classifyDramaRuntimeEpisodeGraph({ payload, episodeId })
  if (readiness.status !== 'playable') throw new DramaRuntimeReadinessError(readiness)
  return resolveDramaStorageAssets(payload)
}

/** A signed address is good for a limited time only. */
export async function getDramaPlaybackUrl({ playbackId, playbackPolicy }: DramaMedia): Promise<string> {
  if (playbackPolicy === 'public') {
    const host = (buildEnv.streamBaseUrl || `${SUPABASE_URL}/backend/streams`).replace(/\/+$/, '')
    return `${host}/${encodeURIComponent(playbackId)}.m3u8`
  }
  const { data, error } = await SupabaseService.getClient().functions.invoke('mux-playback-token', {
    body: { playbackId },
  })
  if (error) throw error
  if (typeof data?.playbackUrl !== 'string') throw new Error('mux-playback-token did not return playbackUrl')
  return data.playbackUrl
}
