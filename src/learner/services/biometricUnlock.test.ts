import { biometrics } from '@/platform/biometrics'
import { biometricUnlock } from './biometricUnlock'

test('the unlock is switched on only where the device knows its owner', async () => {
  const isAvailable = jest.spyOn(biometrics, 'isAvailable').mockResolvedValue(false)
  const prompt = jest.spyOn(biometrics, 'authenticate').mockResolvedValue(true)
  await expect(biometricUnlock.enableBiometricAuth()).rejects.toThrow('not available on this device')
  await expect(biometricUnlock.authenticateWithBiometrics()).resolves.toBe(false)
  expect(prompt).not.toHaveBeenCalled()
  await expect(biometricUnlock.isBiometricEnabled()).resolves.toBe(false)

  isAvailable.mockResolvedValue(true)
  await biometricUnlock.enableBiometricAuth()
  await expect(biometricUnlock.isBiometricEnabled()).resolves.toBe(true)
  await expect(biometricUnlock.authenticateWithBiometrics()).resolves.toBe(true)
  await biometricUnlock.disableBiometricAuth()
  await expect(biometricUnlock.isBiometricEnabled()).resolves.toBe(false)
})
