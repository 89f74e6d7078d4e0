import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network'
import { appState } from '@/platform/appState'
import type { Network } from './types'

let isOnline = true
const listeners = new Set<(isOnline: boolean) => void>()

function tell() {
  for (const listener of [...listeners]) listener(isOnline)
}

function hear({ type }: NetworkState) {
  // A connection of an unknown kind is one, and so is one that the system hasn't tried yet.
  const isThere = type !== NetworkStateType.NONE
  if (isThere === isOnline) return
  isOnline = isThere
  tell()
}
const look = () => void getNetworkStateAsync().then(hear, () => {})

// Not every system tells how things stand at the start, or what has changed while the app was away.
addNetworkStateListener(hear)
look()
appState.on((state) => state === 'active' && look())

const onChange: Network['onChange'] = (listener) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const network: Network = {
  isOnline: () => isOnline,
  onChange,
  /** Coming back to the app is a moment to try again, too. */
  onReconnect(listener) {
    const stops = [
      onChange((isThere) => isThere && listener()),
      appState.on((state) => state === 'active' && listener()),
    ]
    return () => stops.forEach((stop) => void stop())
  },
  tellReconnect: tell,
}
