import { readRow } from '@/core/readRows'
import { mapOf, number, optional, row } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'

export type TotalLearningStats = { total_words: number; total_phrases: number }
export type WeeklyLearningStats = TotalLearningStats & {
  /** Local date (YYYY-MM-DD) → what was learned on it. */
  daily_stats: Record<string, { words_count: number; phrases_count: number }>
}

const StatsSchema = row({
  total_words: optional(number),
  total_phrases: optional(number),
  daily_stats: optional(mapOf(row({ words_count: number, phrases_count: number }))),
})

async function readStats(call: Parameters<typeof readRow>[1]): Promise<WeeklyLearningStats> {
  const stats = await readRow(StatsSchema, call, 'ReviewStatsService')
  return {
    total_words: stats?.total_words ?? 0,
    total_phrases: stats?.total_phrases ?? 0,
    daily_stats: stats?.daily_stats ?? {},
  }
}

/** How many words and phrases a learner has met. */
export const ReviewStatsService = {
  async getWeeklyLearningStats(
    userId: string,
    currentStreak?: number | null,
    lastActivityDate?: string | null,
  ): Promise<WeeklyLearningStats> {
    return readStats(
      SupabaseService.getClient().rpc('get_weekly_learning_stats', {
        p_user_id: userId,
        p_current_streak: currentStreak ?? null,
        p_last_activity_date: lastActivityDate ?? null,
      }),
    )
  },

  async getTotalLearningStats(userId: string): Promise<TotalLearningStats> {
    const { total_words, total_phrases } = await readStats(
      SupabaseService.getClient().rpc('get_total_learning_stats', { p_user_id: userId }),
    )
    return { total_words, total_phrases }
  },
}
