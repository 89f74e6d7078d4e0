import { readRow } from '@/core/readRows'
import { anything } from '@/core/schema'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { SupabaseService } from '@/core/supabaseService'

type Picture = string | null | undefined

type DramaPictures = {
  posterUrl?: Picture
  episodes: { episodeId?: string; introThumbnailUrl?: Picture; outroThumbnailUrl?: Picture }[]
}

/** The first picture that is given stands behind the cards. */
export function resolveDramaFlashCardThumbnailUrl(...candidates: Picture[]): string | null {
  const chosen = candidates.find((candidate) => candidate?.trim())
  return resolvePublicStorageAssetUrl(chosen, 'video-simulations')
}

export function resolveDramaRuntimeEpisodeThumbnailUrl(
  { posterUrl, episodes }: DramaPictures,
  episodeId: string,
): string | null {
  const episode = episodes.find((one) => one.episodeId === episodeId)
  return resolveDramaFlashCardThumbnailUrl(episode?.outroThumbnailUrl, episode?.introThumbnailUrl, posterUrl)
}

const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {}
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

function toDramaThumbnailPayload(reply: unknown): DramaPictures {
  const { posterUrl, episodes } = fieldsOf(reply)
  return {
    posterUrl: textOf(posterUrl),
    episodes: (Array.isArray(episodes) ? episodes : []).map(fieldsOf).map((episode) => ({
      episodeId: textOf(episode.episodeId),
      introThumbnailUrl: textOf(episode.introThumbnailUrl),
      outroThumbnailUrl: textOf(episode.outroThumbnailUrl),
    })),
  }
}

export async function getDramaEpisodeFlashCardThumbnailUrl(episodeId: string): Promise<string | null> {
  const reply = await readRow(
    anything,
    SupabaseService.getClient().rpc('get_published_drama_runtime_for_episode', { p_episode_id: episodeId }),
    'getDramaEpisodeFlashCardThumbnailUrl',
  )
  return resolveDramaRuntimeEpisodeThumbnailUrl(toDramaThumbnailPayload(reply), episodeId)
}
