import { LoggerService } from '@/core/loggerService'
import { SupabaseService } from '@/core/supabaseService'

const CATEGORY = 'ReviewStatsService'

export type TotalLearningStats = { total_words: number; total_phrases: number }

class ReviewStatsServiceClass {
  /** How many words and sentences the learner has met in all. */
  async getTotalLearningStats(userId: string): Promise<TotalLearningStats> {
    try {
      const { data, error } = await SupabaseService.getClient().rpc('get_total_learning_stats', {
        p_user_id: userId,
      })
      if (error) throw error
      const totals = data?.[0]
      return { total_words: totals?.total_words ?? 0, total_phrases: totals?.total_phrases ?? 0 }
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to get total learning stats', error)
      throw error
    }
  }
}

export const ReviewStatsService = new ReviewStatsServiceClass()
