import { getTranslated } from '@/core/contentTranslation'
import { readRow } from '@/core/readRows'
import { list, number, row } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { getWordMediaAudioUrl } from './mediaUtils'
import { getWaitingReviewKeys } from './reviewSteps'
import type { ReviewLexicalUnit, ReviewQueue } from './types'
import { type WordMediaRow, WordMediaSchema } from './wordMedia'

const BATCH_SIZE = 10

const DueSchema = row({
  due_count: number,
  reviews: list(row({ srs_stage: number, word_media: WordMediaSchema })),
})

const toLexicalUnit = (media: WordMediaRow): ReviewLexicalUnit => ({
  id: media.storage_key,
  surface: media.word_kor,
  item_type: media.media_type === 'word' ? 'WORD' : 'SENTENCE',
  definition: getTranslated(media.meaning_en, media.meaning_i18n),
  audio_url: getWordMediaAudioUrl(media.storage_key, media.updated_at ?? Date.now(), media.media_type),
})

async function readDue(userId: string, now: Date | undefined, limit: number): Promise<ReviewQueue> {
  const due = await readRow(
    DueSchema,
    SupabaseService.getClient().rpc('get_due_reviews', {
      p_user_id: userId,
      // The backend's own time, unless another one is asked for: a device's clock may be behind.
      p_now: now?.toISOString() ?? null,
      p_limit: limit,
      p_except: getWaitingReviewKeys(userId),
    }),
    'ReviewQueueService',
  )
  if (!due) throw new Error('The backend told nothing about due reviews')
  return {
    dueCount: due.due_count,
    batch: due.reviews.map(({ srs_stage, word_media }) => ({
      lexicalUnit: toLexicalUnit(word_media),
      srsStage: srs_stage,
    })),
  }
}

/** Card, session and reminder count by one rule, so they agree. */
export const ReviewQueueService = {
  getDueReviewCount: async (userId: string, now?: Date): Promise<number> =>
    (await readDue(userId, now, 0)).dueCount,
  getDueReviewQueue: (userId: string, now?: Date): Promise<ReviewQueue> => readDue(userId, now, BATCH_SIZE),
}
