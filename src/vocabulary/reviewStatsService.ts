import { SupabaseService } from '@/core/supabaseService'

export type TotalLearningStats = { total_words: number; total_phrases: number }
export type WeeklyLearningStats = TotalLearningStats & {
  /** Local date (YYYY-MM-DD) → what was learned on it. */
  daily_stats: Record<string, { words_count: number; phrases_count: number }>
}

const readFirstRow = async (call: PromiseLike<{ data: unknown; error: unknown }>) => {
  const { data, error } = await call
  if (error) throw error
  const row = (data as Partial<WeeklyLearningStats>[] | null)?.[0]
  return { row, total_words: row?.total_words ?? 0, total_phrases: row?.total_phrases ?? 0 }
}

/** How many words and phrases a learner has met. */
export const ReviewStatsService = {
  async getWeeklyLearningStats(
    userId: string,
    currentStreak?: number | null,
    lastActivityDate?: string | null,
  ): Promise<WeeklyLearningStats> {
    const { row, ...totals } = await readFirstRow(
      SupabaseService.getClient().rpc('get_weekly_learning_stats', {
        p_user_id: userId,
        p_current_streak: currentStreak ?? null,
        p_last_activity_date: lastActivityDate ?? null,
      }),
    )
    return { ...totals, daily_stats: row?.daily_stats ?? {} }
  },

  async getTotalLearningStats(userId: string): Promise<TotalLearningStats> {
    const { row: _, ...totals } = await readFirstRow(
      SupabaseService.getClient().rpc('get_total_learning_stats', { p_user_id: userId }),
    )
    return totals
  },
}
