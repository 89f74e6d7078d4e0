import { appState } from '@/platform/appState'
import type { Network } from './types'

/** Phones report no connection changes here; coming back to the app is the moment to try again. */
export const network: Network = {
  isOnline: () => true,
  onReconnect: (listener) => appState.on((state) => state === 'active' && listener()),
}
