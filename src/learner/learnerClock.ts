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

/** The day on which something counts for the learner, as "2026-03-05"; today without a moment of this device's clock. */
export function learnerDay(at = Date.now()): string {
  const { userProfile } = useAppStore.getState()
  const zone = (userProfile ? userProfile.timezone : zoneOf(readStoredSession()?.user.id).read())?.trim()
  // A new profile is about to take over the device's zone.
  return dateInTimeZone(zone && zone !== 'UTC' ? zone : device.timeZone(), new Date(at + aheadMs))
}
