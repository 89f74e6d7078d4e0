import type { StreakData } from '../types'

type Listener = (data: StreakData) => void

/** What every screen of a learner shows; a screen that opens has it at once. */
const shared = new Map<string, StreakData>()
const listeners = new Map<string, Set<Listener>>()

export const getSharedStreak = (userId: string): StreakData | undefined => shared.get(userId)

/** Everything that was read comes here, whoever asked: no two places show different streaks. */
export function publishStreakData(userId: string, data: StreakData): void {
  if (shared.get(userId) === data) return
  shared.set(userId, data)
  for (const listener of [...(listeners.get(userId) ?? [])]) listener(data)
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
