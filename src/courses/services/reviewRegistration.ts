import type { OutboxEntry } from '@/core/createOutbox'
import { LoggerService } from '@/core/loggerService'
import { readRowsByIds } from '@/core/readRows'
import { row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { CourseItemVocabularyService } from '@/vocabulary/courseItemVocabularyService'

/** Words by their keys, or all words of a scene, which may not be known on the device yet. */
export type ReviewStep = { wordMediaKeys: string[] } | { sceneId: string }

const FIRST_REVIEW_AFTER_MS = 86_400_000

/**
 * Registers the words of all waiting steps for review, a day after they were learned, and answers how many are
 * new. Only words with media are taken: no review could ever show the others.
 */
export const sendReviewRegistrations = async (entries: OutboxEntry<ReviewStep>[]): Promise<number> => {
  const client = SupabaseService.getClient()
  const learnedAt = new Map<string, { userId: string; at: string }>()
  for (const { userId, at, payload } of entries) {
    const keys =
      'sceneId' in payload
        ? await CourseItemVocabularyService.getAllVocabularyKeysForScene(payload.sceneId)
        : payload.wordMediaKeys
    for (const key of keys) if (!learnedAt.has(key)) learnedAt.set(key, { userId, at })
  }
  if (learnedAt.size === 0) return 0
  const media = await readRowsByIds(
    row({ storage_key: text }),
    () => client.from('word_media').select('storage_key'),
    'storage_key',
    learnedAt.keys(),
    'ContentProgressService.registerReviews',
  )
  const known = new Set(media.map(({ storage_key }) => storage_key))
  const rows = [...learnedAt].flatMap(([key, { userId, at }]) =>
    known.has(key)
      ? {
          user_id: userId,
          word_media_key: key,
          next_review_at: new Date(Date.parse(at) + FIRST_REVIEW_AFTER_MS).toISOString(),
          srs_stage: 0,
          // The week's chart counts a word on the day it was learned, however late it arrives.
          created_at: at,
        }
      : [],
  )
  if (rows.length === 0) return 0

  const { data, error } = await client
    .from('user_reviews')
    .upsert(rows, { onConflict: 'user_id,word_media_key', ignoreDuplicates: true })
    .select('word_media_key')
  if (error) throw error
  if (data.length === 0) {
    const count = learnedAt.size
    LoggerService.info('ContentProgressService', 'All word media reviews already exist', { count })
    return 0
  }
  LoggerService.info('ContentProgressService', 'Registered word media reviews', {
    insertedCount: data.length,
    skippedCount: learnedAt.size - data.length,
  })
  return data.length
}
