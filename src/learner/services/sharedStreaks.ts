import { absent, boolean, mapOf, nullable, number, optional, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { openStore } from '@/platform/keyValueStore'
import { finishedLately, onEnding } from '../endings'
import { learnerDay, learnerZone } from '../learnerClock'
import { countDays, markActiveDays, type ToldStreak } from '../model/countDays'
import type { StreakData } from '../streakTypes'

const ToldStreakSchema = row({
  data: row({
    currentStreak: number,
    longestStreak: number,
    lastActivityDate: nullable(text),
    todayHasActivity: boolean,
    weeklyActivity: mapOf(
      row({ lesson_count: absent(number), pronunciation_count: absent(number), time_zone: optional(text) }),
    ),
  }),
  readOn: text,
})
const remembered = (userId: string) =>
  storedRecord<ToldStreak>(ToldStreakSchema, userId, openStore('dede-vu-streak'))
/** The latest day on which this device has seen a learner without activity. */
const idleDay = (userId: string) => storedRecord(text, `idle:${userId}`, openStore('dede-vu-streak'))

const told = new Map<string, ToldStreak | null>()
/** Whom the backend has answered about since the app has started. */
const answered = new Set<string>()
const shown = new Map<string, { from: string; told: ToldStreak; value: StreakData | null }>()
const listeners = new Map<string, Set<() => void>>()

/** What the backend has said last, also in an earlier run. */
function toldOf(userId: string): ToldStreak | null {
  const known = told.get(userId) ?? remembered(userId).read()
  told.set(userId, known)
  return known
}

/**
 * The streak that every screen shows: the backend's, with what was finished here and may not have arrived there. Null
 * while nobody knows it. The same object until something changes.
 */
export function getStreak(userId: string): StreakData | null {
  const known = toldOf(userId)
  if (!known) return null
  const { days } = finishedLately(userId)
  const today = { day: learnerDay(), zone: learnerZone() }
  const from = [today.day, today.zone, ...days].join()
  const before = shown.get(userId)
  if (before?.told === known && before.from === from) return before.value
  const value = countDays(known, days, today)
  shown.set(userId, { from, told: known, value })
  return value
}

/** What a learner has reached once: it unlocks characters for good. */
export const getLongestStreak = (userId: string): number | null =>
  getStreak(userId)?.longestStreak ?? toldOf(userId)?.data.longestStreak ?? null

/** Whether today began on this device, as far as it knows: everything that counts was done since. */
export const hasBegunIdle = (userId: string): boolean => idleDay(userId).read() === learnerDay()

export const isStreakAnswered = (userId: string): boolean => answered.has(userId)

const tellScreens = (userId: string) => {
  for (const listener of [...(listeners.get(userId) ?? [])]) listener()
}

/** Every answer of the backend comes here, whoever asked: no two places show different streaks. */
export function publishStreakData(userId: string, data: StreakData): void {
  told.set(userId, { data, readOn: learnerDay() })
  answered.add(userId)
  if (!data.todayHasActivity) idleDay(userId).write(learnerDay())
  remember(userId)
  tellScreens(userId)
}

/** For a start without a connection, with what has been finished since the last answer. */
function remember(userId: string): void {
  const known = toldOf(userId)
  if (!known) return
  const { days } = finishedLately(userId)
  remembered(userId).write({
    ...known,
    data: { ...known.data, weeklyActivity: markActiveDays(known.data.weeklyActivity, days) },
  })
}

onEnding((userId, taught) => {
  const known = toldOf(userId)
  if (!taught && known && known.data.lastActivityDate !== learnerDay()) idleDay(userId).write(learnerDay())
  remember(userId)
  tellScreens(userId)
})

export function listenToStreak(userId: string, listener: () => void): () => void {
  const own = listeners.get(userId) ?? new Set()
  listeners.set(userId, own.add(listener))
  return () => {
    own.delete(listener)
    if (own.size === 0) listeners.delete(userId)
  }
}

/** The learners whose streak is on screen. */
export const getWatchedLearners = (): string[] => [...listeners.keys()]
