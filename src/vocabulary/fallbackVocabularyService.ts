import { LoggerService } from '@/core/loggerService'
import { readRows } from '@/core/readRows'
import { seededShuffle } from '@/core/seededShuffle'
import { SupabaseService } from '@/core/supabaseService'
import type { CardRequirements, WordMedia } from './types'
import { mapWordMedia, meetsRequirements, WORD_MEDIA_SELECT, WordMediaSchema } from './wordMedia'

async function draw(
  requirements: CardRequirements,
  excludedKeys: readonly string[],
  count: number,
  seed: string,
): Promise<WordMedia[]> {
  let query = SupabaseService.getClient().from('word_media').select(WORD_MEDIA_SELECT)
  if (requirements.mediaType !== 'any') query = query.eq('media_type', requirements.mediaType)
  if (requirements.hasImage) query = query.eq('has_image', true)
  if (requirements.hasAudio) query = query.eq('has_audio', true)
  // The excluded ones are left out here: there may be more of them than an address holds.
  const first = query.order('storage_key').limit(3 * count + excludedKeys.length)
  const rows = await readRows(WordMediaSchema, first, 'FallbackVocabularyService.draw').catch((error) => {
    LoggerService.error('FallbackVocabularyService', 'Error fetching random words', error)
    return []
  })
  const others = rows.filter(({ storage_key }) => !excludedKeys.includes(storage_key)).slice(0, 3 * count)
  return seededShuffle(others, seed)
    .map(mapWordMedia)
    .filter((media) => meetsRequirements(media, requirements))
    .slice(0, count)
}

/**
 * Words from anywhere, as wrong answers for a lesson with too few of its own. The same learner gets the same
 * ones for the same lesson, so that a lesson goes on as it was left. Failed reads give none.
 */
async function getFallbackOptions(
  userId: string | undefined,
  requirements: CardRequirements,
  excludedKeys: readonly string[],
  count: number,
): Promise<WordMedia[]> {
  const seed = [userId, ...excludedKeys].join()
  const found = userId ? await draw(requirements, excludedKeys, count, seed) : []
  if (found.length >= count) return found
  const known = [...excludedKeys, ...found.map(({ storageKey }) => storageKey)]
  return [...found, ...(await draw(requirements, known, count - found.length, seed))]
}

export const FallbackVocabularyService = { getFallbackOptions }
