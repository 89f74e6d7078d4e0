import { isConnectionFailure } from '@/core/connectionFailure'
import { network } from '@/platform/network'

const AGAIN_MS = 10_000

/** Settles when there is reason to try again: the network is back, or some time has passed. */
export function nextChance(): Promise<void> {
  return new Promise((resolve) => {
    const go = () => {
      clearTimeout(timer)
      stopListening()
      resolve()
    }
    const timer = setTimeout(go, AGAIN_MS)
    const stopListening = network.onReconnect(go)
  })
}

/**
 * Tries again for as long as the connection is to blame. For `lazy(() => untilFetched(() => import(…)))`, which would
 * else keep a failure for good, and for work in the background that may happen twice.
 */
export async function untilFetched<T>(fetch: () => Promise<T>): Promise<T> {
  while (true) {
    try {
      return await fetch()
    } catch (error) {
      if (!isConnectionFailure(error)) throw error
      await nextChance()
    }
  }
}
