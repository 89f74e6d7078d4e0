import { network } from '@/platform/network'
import { NoConnectionError, OfflineError } from './connectionFailure'
import { withTimeLimit } from './withTimeLimit'

/** While the device is offline an answer hardly comes, but a backend on this machine may still give it. */
const OFFLINE_LIMIT_MS = 3000

/** Fails once the device has been without a connection for a moment. */
function watchConnection() {
  let timer: ReturnType<typeof setTimeout> | undefined
  let stopListening = () => {}
  const lost = new Promise<never>((_, fail) => {
    const hear = (isOnline: boolean) => {
      clearTimeout(timer)
      if (!isOnline) timer = setTimeout(() => fail(new OfflineError()), OFFLINE_LIMIT_MS)
    }
    stopListening = network.onChange(hear)
    hear(network.isOnline())
  })
  const stop = () => {
    stopListening()
    clearTimeout(timer)
  }
  return { lost, stop }
}

/**
 * Asks for something and reads the whole answer, within a limit: nothing may come any more, and no error either, when
 * a connection is lost in the middle. Whatever `ask` throws counts as a lost connection, so it is no place to judge
 * an answer.
 */
export async function reach<T>(ms: number, ask: (signal: AbortSignal) => Promise<T>): Promise<T> {
  const request = new AbortController()
  const connection = watchConnection()
  const answer = ask(request.signal).catch((cause: unknown) => {
    throw new NoConnectionError({ cause })
  })
  try {
    return await withTimeLimit(Promise.race([answer, connection.lost]), ms)
  } catch (error) {
    request.abort()
    throw error
  } finally {
    connection.stop()
  }
}

/**
 * The bytes of an answer, read as a stream: when the connection is lost in the middle, Android gives the first half
 * for the whole to whoever asks for all at once.
 */
export const bytesOf = async (response: Response) => new Uint8Array(await response.clone().arrayBuffer())
