import { useEffect, useState } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { DramaRuntimeReadinessError, resolvePayloadEpisodeId } from '../model/episodeGraph'
import { DramaRuntimeMissingError, loadDramaRuntimePayload } from '../services/dramaRuntimeService'
import type { DramaTracking } from '../services/dramaTracking'
import type { DramaRuntimePayload } from '../types'

type DramaRuntimeLoad =
  | { status: 'loading' | 'coming_soon' }
  /** "unavailable": the backend has answered, with nothing that can be played. */
  | { status: 'unavailable' | 'failed'; message: string }
  | { status: 'ready'; payload: DramaRuntimePayload; episodeId: string | null }

/**
 * The runtime of one entry into an episode, which the tracker's context names. `viewed` holds what this screen has
 * reported as seen: an episode counts once in each language.
 */
export function useDramaRouteRuntimePayload(tracking: DramaTracking, viewed: Set<string>) {
  const { routeMode, dramaId, episodeId, segmentId } = tracking.context
  const [load, setLoad] = useState<DramaRuntimeLoad>({ status: 'loading' })
  const latest = useLatestRef(tracking)
  const isLoading = load.status === 'loading'

  useEffect(() => {
    if (!isLoading) return
    const isEpisode = routeMode === 'episode'
    if (!(isEpisode ? episodeId : dramaId)) {
      setLoad({
        status: 'unavailable',
        message: `Missing ${isEpisode ? 'episodeId' : 'dramaId'} route parameter`,
      })
      return
    }
    let isWanted = true
    loadDramaRuntimePayload(isEpisode ? { episodeId } : { dramaId, segmentId }).then(
      (payload) => {
        if (!isWanted) return
        const played = (isEpisode && episodeId) || resolvePayloadEpisodeId(payload)
        setLoad({ status: 'ready', payload, episodeId: played })
      },
      (error: unknown) => {
        if (!isWanted) return
        const readiness = error instanceof DramaRuntimeReadinessError ? error.status : null
        const isComing = readiness === 'coming_soon'
        const message = error instanceof Error ? error.message : 'Failed to load drama'
        latest.current.trackEpisodeLoadFailed({
          error_message: isComing ? 'Coming soon' : message,
          error_status: readiness ?? 'error',
          error_type: readiness ? 'runtime_not_ready' : 'runtime_load_failed',
          is_redirected: isComing,
        })
        const isAnswered = readiness !== null || error instanceof DramaRuntimeMissingError
        setLoad(
          isComing ? { status: 'coming_soon' } : { status: isAnswered ? 'unavailable' : 'failed', message },
        )
      },
    )
    return () => {
      isWanted = false
    }
  }, [isLoading, routeMode, dramaId, episodeId, segmentId, latest])

  useEffect(() => {
    if (load.status !== 'ready') return
    const { payload } = load
    const { entrySource, locale } = tracking.context
    const episode_id = load.episodeId ?? payload.dramaId
    const key = [routeMode, episode_id, locale].join(':')
    if (viewed.has(key)) return
    viewed.add(key)
    tracking.trackEpisodeViewed({
      drama_id: payload.dramaId,
      episode_count: payload.episodes.length,
      episode_id,
      is_onboarding_entry: entrySource === 'onboarding',
      published_version_id: payload.publishedVersionId,
      schema_version: payload.schemaVersion,
      segment_count: payload.segments.length,
    })
  }, [load, routeMode, tracking, viewed])

  return { load, retry: () => setLoad({ status: 'loading' }) }
}
