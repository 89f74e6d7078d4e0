import { addDays } from '@/core/localDate'
import { readRow } from '@/core/readRows'
import { list, mapOf, number, optional, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { SupabaseService } from '@/core/supabaseService'
import { finishedLately } from '@/learner/endings'
import { device } from '@/platform/device'
import { addFinishedWords, type LearnedWords } from './model/learnedWords'

export type TotalLearningStats = Pick<LearnedWords, 'total_words' | 'total_phrases'>

const dailyStats = mapOf(row({ words_count: number, phrases_count: number }))
const StatsSchema = row({
  total_words: optional(number),
  total_phrases: optional(number),
  daily_stats: optional(dailyStats),
  word_media_keys: optional(list(text)),
})
const remembered = (userId: string) =>
  storedRecord<LearnedWords>(
    row({ total_words: number, total_phrases: number, daily_stats: dailyStats, word_media_keys: list(text) }),
    `learned-words:${userId}`,
  )

async function readStats(userId: string, call: Parameters<typeof readRow>[1]): Promise<LearnedWords> {
  const stats = await readRow(StatsSchema, call, 'ReviewStatsService')
  const learned = {
    total_words: stats?.total_words ?? 0,
    total_phrases: stats?.total_phrases ?? 0,
    daily_stats: stats?.daily_stats ?? remembered(userId).read()?.daily_stats ?? {},
    word_media_keys: stats?.word_media_keys ?? [],
  }
  remembered(userId).write(learned)
  return learned
}

/** How many words and phrases a learner has met, as far as the backend has heard of it. */
export const ReviewStatsService = {
  async getWeeklyLearningStats(userId: string, streak: LearnedWords['streak']): Promise<LearnedWords> {
    const { currentStreak = 0, lastActivityDate: last, skippedDays } = streak ?? {}
    // The backend counts the week back from this day. On screen it begins earlier where skipped days are left out.
    const steps = Math.max(1, Math.min(currentStreak, 6)) - 1
    const call = SupabaseService.getClient().rpc('get_weekly_learning_stats', {
      p_user_id: userId,
      p_current_streak: streak?.currentStreak ?? null,
      p_last_activity_date: last ? addDays(addDays(last, -steps, skippedDays), steps) : null,
      p_time_zone: device.timeZone(),
    })
    return { ...(await readStats(userId, call)), streak }
  },

  getTotalLearningStats(userId: string): Promise<LearnedWords> {
    return readStats(
      userId,
      SupabaseService.getClient().rpc('get_total_learning_stats', { p_user_id: userId }),
    )
  },

  /** The last answer that this device has had, for a time without a connection. */
  recall: (userId: string): LearnedWords | null => remembered(userId).read(),

  /** The backend has counted these words: the next start shows them before it has asked. */
  remember(userId: string, taught: readonly string[]): void {
    const told = remembered(userId).read()
    const words = [...finishedLately(userId).words].filter(([key]) => taught.includes(key))
    if (told) remembered(userId).write(addFinishedWords(told, { words: new Map(words) }))
  },
}
