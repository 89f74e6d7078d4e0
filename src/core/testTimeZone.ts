import { runInThisContext } from 'node:vm'

/** A test is given a copy of the environment; dates follow the real one. */
const env: Record<string, string | undefined> = runInThisContext('process.env')
const ownZone = env.TZ ?? Intl.DateTimeFormat().resolvedOptions().timeZone

/** From now on a test's device is in this time zone, "Asia/Seoul" for example. */
export function travelTo(zone: string): void {
  env.TZ = zone
}

export const travelBack = () => travelTo(ownZone)

/** Where the system's zone leads browsers that don't know it, or don't tell it. */
export const HIDDEN_ZONES = ['UTC', 'GMT', 'Etc/Unknown', 'Atlantic/Reykjavik']
