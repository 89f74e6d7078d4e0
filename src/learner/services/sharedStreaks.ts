import { formatLocalDateYYYYMMDD } from '@/core/localDate'
import { absent, boolean, mapOf, nullable, number, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { openStore } from '@/platform/keyValueStore'
import type { StreakData } from '../streakTypes'

type Listener = (data: StreakData) => void

const StreakSchema = row({
  currentStreak: number,
  longestStreak: number,
  lastActivityDate: nullable(text),
  todayHasActivity: boolean,
  weeklyActivity: mapOf(row({ lesson_count: absent(number), pronunciation_count: absent(number) })),
})
const remembered = (userId: string) =>
  storedRecord<StreakData>(StreakSchema, userId, openStore('dede-vu-streak'))

/** What every screen of a learner shows; a screen that opens has it at once. */
const shared = new Map<string, StreakData>()
const listeners = new Map<string, Set<Listener>>()

export const getSharedStreak = (userId: string): StreakData | undefined => shared.get(userId)

/** Everything that was read comes here, whoever asked: no two places show different streaks. */
export function publishStreakData(userId: string, data: StreakData): void {
  if (shared.get(userId) === data) return
  shared.set(userId, data)
  for (const listener of [...(listeners.get(userId) ?? [])]) listener(data)
  remembered(userId).write(data)
}

/**
 * The streak as this device last knew it, for a start without a connection; null once a missed day may have
 * ended it.
 */
export function recallStreak(userId: string, now = new Date()): StreakData | null {
  const data = remembered(userId).read()
  if (!data) return null
  const today = formatLocalDateYYYYMMDD(now)
  const yesterday = formatLocalDateYYYYMMDD(new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1))
  if (!data.lastActivityDate || data.lastActivityDate < yesterday) return null
  return { ...data, todayHasActivity: data.lastActivityDate >= today }
}

export function listenToStreak(userId: string, listener: Listener): () => void {
  const own = listeners.get(userId) ?? new Set()
  listeners.set(userId, own.add(listener))
  return () => {
    own.delete(listener)
    if (own.size === 0) listeners.delete(userId)
  }
}

/** The learners whose streak is on screen. */
export const getWatchedLearners = (): string[] => [...listeners.keys()]
