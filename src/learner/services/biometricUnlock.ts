import { LoggerService } from '@/core/loggerService'
import { asyncStore } from '@/platform/asyncStore'
import { biometrics } from '@/platform/biometrics'

const CATEGORY = 'AuthService'
const STORED_AS = 'biometric_enabled'

async function orFalse(ask: () => Promise<boolean>, failure: string): Promise<boolean> {
  try {
    return await ask()
  } catch (error) {
    LoggerService.error(CATEGORY, failure, error)
    return false
  }
}

/** Whether the app may be opened by its owner's finger or face alone. */
export const biometricUnlock = {
  isBiometricAvailable: () => orFalse(() => biometrics.isAvailable(), 'Biometric availability check error'),

  isBiometricEnabled: () =>
    orFalse(async () => (await asyncStore.get(STORED_AS)) === 'true', 'Check biometric enabled error'),

  authenticateWithBiometrics: () =>
    orFalse(async () => {
      if (!(await biometricUnlock.isBiometricAvailable())) {
        throw new Error('Biometric authentication not available')
      }
      return biometrics.authenticate({
        message: 'Authenticate to access your Korean learning progress',
        fallbackLabel: 'Use your device passcode',
      })
    }, 'Biometric authentication error'),

  async enableBiometricAuth(): Promise<void> {
    try {
      if (!(await biometricUnlock.isBiometricAvailable())) {
        throw new Error('Biometric authentication not available on this device')
      }
      await asyncStore.set(STORED_AS, 'true')
    } catch (error) {
      LoggerService.error(CATEGORY, 'Enable biometric error', error)
      throw error
    }
    LoggerService.info(CATEGORY, 'Biometric authentication enabled')
  },

  async disableBiometricAuth(): Promise<void> {
    await asyncStore.remove(STORED_AS)
    LoggerService.info(CATEGORY, 'Biometric authentication disabled')
  },
}
