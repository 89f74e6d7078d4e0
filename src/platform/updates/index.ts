import * as ExpoUpdates from 'expo-updates'
import type { Updates } from './types'

export const updates: Updates = {
  enabled: ExpoUpdates.isEnabled,
  isUpdate: ExpoUpdates.isEnabled && !ExpoUpdates.isEmbeddedLaunch,
  useState: ExpoUpdates.useUpdates,
  check: async () => {
    await ExpoUpdates.checkForUpdateAsync()
  },
  fetch: async () => {
    await ExpoUpdates.fetchUpdateAsync()
  },
  restart: () => ExpoUpdates.reloadAsync(),
}
