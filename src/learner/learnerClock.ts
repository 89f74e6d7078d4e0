import { dateInTimeZone } from '@/core/localDate'
import { useAppStore } from '@/core/useAppStore'
import { device } from '@/platform/device'

/** How far the backend's clock is ahead of this device's, as of its latest answer. A device's can be days off. */
let aheadMs = 0

export const noteBackendTime = (time: string): void => {
  aheadMs = Date.parse(time) - Date.now() || 0
}

/** Noon of the learner's today, for calendars on screen. */
export const learnerToday = (): Date => new Date(`${learnerDay()}T12:00:00`)

/** The day on which something counts for the learner, as "2026-03-05"; today without a moment of this device's clock. */
export function learnerDay(at = Date.now()): string {
  const zone = useAppStore.getState().userProfile?.timezone?.trim()
  // A new profile is about to take over the device's zone.
  return dateInTimeZone(zone && zone !== 'UTC' ? zone : device.timeZone(), new Date(at + aheadMs))
}
