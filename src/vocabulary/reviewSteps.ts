import { asStep } from '@/core/asStep'
import { outbox } from '@/core/outbox'
import { readAllRows } from '@/core/readRows'
import { type Infer, nullable, number, optional, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'

const ADVANCE_STEP = 'reviews_advanced'
const CARRY_OVER_STEP = 'reviews_carried_over'

export const carriedReviewSchema = row({
  word_media_key: nullable(text),
  srs_stage: number,
  next_review_at: text,
  last_reviewed_at: nullable(text),
  learned_on: optional(text),
  created_at: text,
})
export type CarriedReview = Infer<typeof carriedReviewSchema>

const reviewTable = () => SupabaseService.getClient().from('user_reviews')

// Loaded at start-up, so that what an earlier run left behind is sent as well.
outbox.register<string[], void>(ADVANCE_STEP, {
  send: async ([entry]) => {
    const call = SupabaseService.getClient().rpc('advance_user_reviews_stage_by_word_media', {
      p_word_media_keys: entry!.payload,
    })
    const { error } = await asStep(entry!, call)
    if (error) throw error
  },
})

outbox.register<CarriedReview[], void>(CARRY_OVER_STEP, {
  send: async ([entry]) => {
    const { userId, payload } = entry!
    const { error } = await reviewTable().upsert(
      payload.map((review) => ({ ...review, user_id: userId })),
      { onConflict: 'user_id,word_media_key', ignoreDuplicates: true },
    )
    if (error) throw error
  },
})

/** Moves each word one stage on, once. The backend decides when it is due again. */
export function advanceReviews(userId: string, wordMediaKeys: string[]): void {
  outbox.add({ kind: ADVANCE_STEP, userId, record: 'words', payload: wordMediaKeys })
}

/** Words that are reviewed, though the backend may not know it yet. */
export const getWaitingReviewKeys = (userId: string): string[] =>
  outbox.waiting<string[]>(userId, ADVANCE_STEP).flatMap(({ payload }) => payload)

export const readAllReviews = (userId: string): Promise<CarriedReview[]> =>
  readAllRows(
    carriedReviewSchema,
    () =>
      reviewTable()
        .select('word_media_key, srs_stage, next_review_at, last_reviewed_at, learned_on, created_at')
        .eq('user_id', userId)
        .not('word_media_key', 'is', null)
        .order('word_media_key'),
    'readAllReviews',
  )

/** Takes reviews along into the account in which the learner goes on. One that it has already stays as it is. */
export function carryOverReviews(userId: string, reviews: CarriedReview[]): void {
  if (reviews.length > 0) outbox.add({ kind: CARRY_OVER_STEP, userId, record: 'words', payload: reviews })
}
