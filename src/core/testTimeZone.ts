import { runInThisContext } from 'node:vm'

/** A test is given a copy of the environment; dates follow the real one. */
const env: Record<string, string | undefined> = runInThisContext('process.env')
/** Fake timers bring another one, which asks this one. */
const { prototype: format } = Intl.DateTimeFormat
const ownZone = env.TZ ?? Intl.DateTimeFormat().resolvedOptions().timeZone

/** From now on a test's device is in this time zone, "Asia/Seoul" for example. */
export function travelTo(zone: string): void {
  env.TZ = zone
}

/** Where the system's zone leads browsers that don't know it, or don't tell it. */
export const HIDDEN_ZONES = ['UTC', 'GMT', 'Etc/Unknown', 'Atlantic/Reykjavik']

/**
 * A phone lands in another time zone while the app lives on: its clock, and what the system writes of a date, follow.
 * What the JavaScript engine reckons itself doesn't.
 */
export function landIn(timeZone: string): void {
  const { resolvedOptions } = format
  jest.spyOn(format, 'resolvedOptions').mockImplementation(function (this: object) {
    return { ...resolvedOptions.call(this as Intl.DateTimeFormat), timeZone }
  })
  const write = Date.prototype.toLocaleDateString
  jest.spyOn(Date.prototype, 'toLocaleDateString').mockImplementation(function (this: Date, locale, options) {
    return write.call(this, locale as string, { timeZone, ...options })
  })
}

export function travelBack(): void {
  travelTo(ownZone)
  for (const spied of [format.resolvedOptions, Date.prototype.toLocaleDateString])
    if (jest.isMockFunction(spied)) spied.mockRestore()
}
