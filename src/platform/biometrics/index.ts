import { authenticateAsync, hasHardwareAsync, isEnrolledAsync } from 'expo-local-authentication'
import type { Biometrics } from './types'

export const biometrics: Biometrics = {
  isAvailable: async () => (await hasHardwareAsync()) && (await isEnrolledAsync()),
  authenticate: async ({ message, fallbackLabel }) =>
    (await authenticateAsync({ promptMessage: message, fallbackLabel, disableDeviceFallback: false }))
      .success,
}
