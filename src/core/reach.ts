import { NoConnectionError } from './connectionFailure'
import { withTimeLimit } from './withTimeLimit'

/**
 * Asks for something and reads the whole answer, within a limit: a phone may say nothing when a connection is lost
 * in the middle. Whatever `ask` throws counts as a lost connection, so it is no place to judge an answer.
 */
export async function reach<T>(ms: number, ask: (signal: AbortSignal) => Promise<T>): Promise<T> {
  const request = new AbortController()
  const answer = ask(request.signal).catch((cause: unknown) => {
    throw new NoConnectionError({ cause })
  })
  try {
    return await withTimeLimit(answer, ms)
  } catch (error) {
    request.abort()
    throw error
  }
}

/**
 * The bytes of an answer, read as a stream: when the connection is lost in the middle, Android gives the first half
 * for the whole to whoever asks for all at once.
 */
export const bytesOf = async (response: Response) => new Uint8Array(await response.clone().arrayBuffer())
