import type { Biometrics } from './types'

/** A browser's page has no lock of its own. */
export const biometrics: Biometrics = {
  isAvailable: async () => false,
  authenticate: async () => false,
}
