import { appState } from '@/platform/appState'
import type { Network } from './types'

const on = (name: 'online' | 'offline', listener: () => void) => {
  globalThis.window?.addEventListener(name, listener)
  return () => globalThis.window?.removeEventListener(name, listener)
}

export const network: Network = {
  isOnline: () => globalThis.navigator?.onLine !== false,
  onChange(listener) {
    const stops = [on('online', () => listener(true)), on('offline', () => listener(false))]
    return () => stops.forEach((stop) => void stop())
  },
  /** Coming back to the page is a moment to try again, too. */
  onReconnect(listener) {
    const stops = [on('online', listener), appState.on((state) => state === 'active' && listener())]
    return () => stops.forEach((stop) => void stop())
  },
  tellReconnect: () => void globalThis.window?.dispatchEvent(new Event('online')),
}
