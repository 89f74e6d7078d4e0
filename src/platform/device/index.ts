import { nativeApplicationVersion } from 'expo-application'
import { isDevice } from 'expo-device'
import { getLocales } from 'expo-localization'
import { Platform } from 'react-native'
import { deviceTimeZone } from './timeZone'
import type { Device } from './types'

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  isPhysical: typeof isDevice === 'boolean' ? isDevice : true,
  appVersion: nativeApplicationVersion,
  timeZone: deviceTimeZone,
  locales: () => getLocales().map(({ languageCode, languageTag }) => ({ languageCode, languageTag })),
}
