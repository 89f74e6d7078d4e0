import { formatLocalDateYYYYMMDD } from '@/core/localDate'
import { openStore } from '@/platform/keyValueStore'
import type { StreakData } from '../streakTypes'

type Listener = (data: StreakData) => void

/** What every screen of a learner shows; a screen that opens has it at once. */
const shared = new Map<string, StreakData>()
const remembered = openStore('dede-vu-streak')
const listeners = new Map<string, Set<Listener>>()

export const getSharedStreak = (userId: string): StreakData | undefined => shared.get(userId)

/** Everything that was read comes here, whoever asked: no two places show different streaks. */
export function publishStreakData(userId: string, data: StreakData): void {
  if (shared.get(userId) === data) return
  shared.set(userId, data)
  for (const listener of [...(listeners.get(userId) ?? [])]) listener(data)
  try {
    remembered.set(userId, JSON.stringify(data))
  } catch {
    // A full device forgets it.
  }
}

/**
 * The streak as this device last knew it, for a start without a connection; null once a missed day may have
 * ended it.
 */
export function recallStreak(userId: string, now = new Date()): StreakData | null {
  const text = remembered.getString(userId)
  if (!text) return null
  const data = JSON.parse(text) as StreakData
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
