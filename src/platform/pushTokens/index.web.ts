import type { PushTokens } from './types'

export const pushTokens: PushTokens = {
  isSupported: false,
  product: () => Promise.reject(new Error('A browser has no push token')),
  device: async () => null,
}
