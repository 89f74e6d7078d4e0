import { dateInTimeZone } from '@/core/localDate'
import { text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { useAppStore } from '@/core/useAppStore'
import { device } from '@/platform/device'

/** A start without a connection knows both. */
const latestTime = storedRecord(text, 'backend-time')
const zoneOf = (userId = '') => storedRecord(text, `time-zone:${userId}`)

/**
 * How far the backend's clock is ahead of this device's, as of its latest answer. A device's can be days off; before
 * the first answer nothing more is certain than that time doesn't run backwards.
 */
let aheadMs = Math.max(0, Date.parse(latestTime.read() ?? '') - Date.now() || 0)

export const noteBackendTime = (time: string): void => {
  aheadMs = Date.parse(time) - Date.now() || 0
  latestTime.write(time)
}

useAppStore.subscribe(({ userProfile }, { userProfile: before }) => {
  const zone = userProfile?.timezone
  if (zone && (zone !== before?.timezone || userProfile.id !== before.id)) zoneOf(userProfile.id).write(zone)
})

/** Noon of the learner's today, for calendars on screen. */
export const learnerToday = (): Date => new Date(`${learnerDay()}T12:00:00`)

/**
 * The zone in which the learner's days are told apart: where the learner is, or was with a step's own zone. A device
 * that knows none says UTC; then the one holds that the profile has of the newest step. The database goes by the same
 * rule (`public.learner_zone`), so every question about days names `device.timeZone()`.
 */
export function learnerZone(deviceZone = device.timeZone()): string {
  if (deviceZone !== 'UTC') return deviceZone
  const { userProfile } = useAppStore.getState()
  const known = userProfile ? userProfile.timezone : zoneOf(readStoredSession()?.user.id).read()
  return known?.trim() || 'UTC'
}

/** The day on which something counts for the learner, as "2026-03-05"; today without a moment of this device's clock. */
export const learnerDay = (at = Date.now(), deviceZone?: string): string =>
  dateInTimeZone(learnerZone(deviceZone), new Date(at + aheadMs))
