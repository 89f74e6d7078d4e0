import type { Finished, getLatelyTaught } from '@/learner/endings'
import type { StreakData } from '@/learner/streakTypes'

export type LearnedWords = {
  total_words: number
  total_phrases: number
  /** Local date (YYYY-MM-DD) → what was learned on it. */
  daily_stats: Record<string, { words_count: number; phrases_count: number }>
  /** All words and phrases that are counted. */
  word_media_keys: string[]
  /** The streak whose week the days belong to. */
  streak?: Pick<StreakData, 'currentStreak' | 'lastActivityDate' | 'skippedDays'> | null
}

/** How many of these words and phrases the learner hadn't met before. */
export function countNew(told: LearnedWords, taught: ReturnType<typeof getLatelyTaught>) {
  const added = taught.filter(({ key, isNew }) => isNew ?? !told.word_media_keys.includes(key))
  const new_words = added.filter(({ isWord }) => isWord).length
  return { new_words, new_phrases: added.length - new_words }
}

/** What the backend will tell once it has everything that the learner has finished. */
export function addFinishedWords(told: LearnedWords, { words }: Pick<Finished, 'words'>): LearnedWords {
  const known = new Set(told.word_media_keys)
  const added = [...words].filter(([key]) => !known.has(key))
  if (added.length === 0) return told
  const learned = {
    ...told,
    daily_stats: { ...told.daily_stats },
    word_media_keys: [...known, ...added.map(([key]) => key)],
  }
  for (const [, { isWord, day }] of added) {
    const { words_count, phrases_count } = learned.daily_stats[day] ?? { words_count: 0, phrases_count: 0 }
    learned[isWord ? 'total_words' : 'total_phrases'] += 1
    learned.daily_stats[day] = {
      words_count: words_count + (isWord ? 1 : 0),
      phrases_count: phrases_count + (isWord ? 0 : 1),
    }
  }
  return learned
}
