import { buildEnv } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { STORE_LISTING_URL } from '@/core/outsideLinks'
import { device } from '@/platform/device'
import { updates } from '@/platform/updates'

/** The oldest installed version that may run. */
export const MINIMUM_SUPPORTED_VERSION = '2.2.0'

const STORES = {
  android: { listing: STORE_LISTING_URL, home: 'https://play.google.com/store' },
  ios: { listing: buildEnv.appStoreUrl, home: 'https://apps.apple.com' },
}
const store = STORES[device.os === 'ios' ? 'ios' : 'android']

export const STORE_HOME_URL = store.home
/** Empty until the app has a page in the store of this phone. */
export const getStoreUrl = (): string => store.listing

export function compareVersions(a: string, b: string): -1 | 0 | 1 {
  const numbers = (version: string) => version.split('.').map((part) => Number(part) || 0)
  const [left, right] = [numbers(a), numbers(b)]
  for (let at = 0; at < Math.max(left.length, right.length); at += 1) {
    const difference = (left[at] ?? 0) - (right[at] ?? 0)
    if (difference !== 0) return difference < 0 ? -1 : 1
  }
  return 0
}

/**
 * Builds without over-the-air updates, development builds among them, are never blocked; nor is a phone whose store
 * has no page to send the learner to.
 */
export function isForceUpdateRequired(minimumVersion = MINIMUM_SUPPORTED_VERSION, force = false): boolean {
  if (!updates.enabled && !force) {
    LoggerService.debug('version-check', 'Updates disabled: skipping version check')
    return false
  }
  if (!getStoreUrl() && !force) return false
  const currentVersion = device.appVersion ?? '1.0.0'
  const comparison = compareVersions(currentVersion, minimumVersion)
  LoggerService.debug('version-check', 'Version comparison result', {
    currentVersion,
    minimumVersion,
    comparison,
  })
  return comparison === -1
}
