import { isAuthRetryableFetchError } from '@supabase/supabase-js'

/**
 * No answer came, or none of the backend's own. Each system has words of its own for that: `reach` and
 * `guardedFetch` put this name in their place, and nobody reads the words.
 */
export class NoConnectionError extends Error {
  name = 'NoConnectionError'
  constructor(options?: ErrorOptions) {
    super('Network request failed', options)
  }
}

/** The device knows that there is no connection. */
export class OfflineError extends NoConnectionError {
  name = 'OfflineError'
}

/** The backend's client hands on what its request threw as a context, or no more than the name and the message. */
const isNamed = (name: string, error: unknown): boolean => {
  const given = error as { name?: unknown; message?: unknown; context?: unknown } | null | undefined
  return (
    given?.name === name ||
    String(given?.message).startsWith(name) ||
    (given?.context instanceof Error && isNamed(name, given.context))
  )
}

const isTooSlow = (error: unknown) => isNamed('TimeLimitError', error)
export const isOffline = (error: unknown) => isNamed('OfflineError', error)
const isLostAnswer = (error: unknown) =>
  isNamed('NoConnectionError', error) || isOffline(error) || isAuthRetryableFetchError(error)
/** The second is how the bundler's loader tells that something else came in a script's place, such as a page. */
const isMissingScript = (error: unknown) =>
  isNamed('AsyncRequireError', error) ||
  (error instanceof Error && error.message.includes('did not finish registering its modules'))

/** Of a failed read: the backend's client has tried again already, so the learner is told at once. */
export const isFinal = (error: unknown): boolean => isTooSlow(error) || isLostAnswer(error)

/** The connection is to blame, and trying again can help. */
export const isConnectionFailure = (error: unknown): boolean =>
  isTooSlow(error) || isLostAnswer(error) || isMissingScript(error)

/** Asks again at once when the answer was lost on its way, unless the device is offline. Only for what may happen twice. */
export async function withSecondTry<T>(ask: () => Promise<T>): Promise<T> {
  try {
    return await ask()
  } catch (error) {
    if (!isLostAnswer(error) || isOffline(error)) throw error
    return ask()
  }
}
