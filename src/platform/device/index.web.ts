import Constants from 'expo-constants'
import { deviceTimeZone } from './timeZone'
import type { Device } from './types'

export const device: Device = {
  os: 'web',
  isPhysical: true,
  appVersion: Constants.expoConfig?.version ?? null,
  timeZone: deviceTimeZone,
  locales: () =>
    (globalThis.navigator?.languages ?? []).map((languageTag) => ({
      languageTag,
      languageCode: languageTag.split('-')[0]?.toLowerCase() || null,
    })),
}
