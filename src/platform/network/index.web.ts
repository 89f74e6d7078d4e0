import type { Network } from './types'

export const network: Network = {
  isOnline: () => globalThis.navigator?.onLine !== false,
  onReconnect: (listener) => {
    globalThis.window?.addEventListener('online', listener)
    return () => globalThis.window?.removeEventListener('online', listener)
  },
}
