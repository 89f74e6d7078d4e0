import { LoggerService } from '@/core/loggerService'
import { readRows } from '@/core/readRows'
import { anything } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { ContentProgressService } from '@/courses/contentProgressService'
import { catalogItemSchema } from '../model/dramaSchemas'
import { resolveDramaStorageAssets } from '../model/storageAssets'
import type { DramaCatalogItem } from '../types'

const CATEGORY = 'dramaCatalogService'

/** The published dramas, each with its episodes in order. One that can't be read is left out. */
export async function loadDramaCatalogItems(): Promise<DramaCatalogItem[]> {
  const request = SupabaseService.getClient().rpc('list_available_drama_catalog')
  return (await readRows(anything, request, 'loadDramaCatalogItems')).flatMap((given) => {
    const drama = catalogItemSchema.safeParse(given)
    if (!drama.success) {
      LoggerService.warn(CATEGORY, 'A drama of the catalogue is left out', { error: drama.error.message })
      return []
    }
    const episodes = [...drama.data.episodes].sort((a, b) => a.displayOrder - b.displayOrder)
    return resolveDramaStorageAssets({ ...drama.data, episodes })
  })
}

/** None when it can't be read. */
const withoutFlashCards = (error: unknown) => {
  LoggerService.error(CATEGORY, 'Failed to load drama flash card progress', error)
  return undefined
}

/** The catalogue with what the learner has done, as far as the backend knows. */
export async function loadLearnerDramaCatalog(userId: string | undefined): Promise<DramaCatalogItem[]> {
  const dramas = await loadDramaCatalogItems()
  if (!userId) return dramas
  const episodeIds = dramas.flatMap(({ episodes }) => episodes.map(({ episodeId }) => episodeId))
  const doneCards = await ContentProgressService.getCompleted(userId, 'drama_flash_card', episodeIds).catch(
    withoutFlashCards,
  )
  return dramas.map((drama) => ({
    ...drama,
    episodes: drama.episodes.map((episode) => ({
      ...episode,
      isFlashCardsCompleted: doneCards?.has(episode.episodeId) ?? false,
    })),
  }))
}
