import { SupabaseService } from '@/core/supabaseService'

export const ReviewQueueService = {
  /** How many of the learner's words wait for a review by now. */
  async getDueReviewCount(userId: string): Promise<number> {
    const { count, error } = await SupabaseService.getClient()
      .from('user_reviews')
      .select('word_media_key', { count: 'exact', head: true })
      .eq('user_id', userId)
      .not('word_media_key', 'is', null)
      .lte('next_review_at', new Date().toISOString())
    if (error) throw error
    return count ?? 0
  },
}
