import { isAuthRetryableFetchError } from '@supabase/supabase-js'

const isLostAnswer = (error: unknown): boolean =>
  isAuthRetryableFetchError(error) ||
  /failed to fetch|load failed|network[ _]?(error|request failed)/i.test(
    String((error as { message?: unknown } | null)?.message),
  )

/** The request began while the browser knew that there is no connection. */
export class OfflineError extends Error {
  name = 'OfflineError'
}

/** Of a failed read: no further try would help soon, so the learner is told at once. */
export const isFinal = (error: unknown): boolean => isTooSlow(error) || isNamed('OfflineError', error)

const isTooSlow = (error: unknown) => isNamed('TimeLimitError', error)

/** The backend client hands on only the name and the message of what its request threw. */
const isNamed = (name: string, error: unknown): boolean => {
  const given = error as { name?: unknown; message?: unknown } | null
  return given?.name === name || String(given?.message).startsWith(name)
}

const isMissingScript = (error: unknown) => (error as { name?: unknown } | null)?.name === 'AsyncRequireError'

/** The connection is to blame, and trying again can help. */
export const isConnectionFailure = (error: unknown): boolean =>
  isTooSlow(error) || isLostAnswer(error) || isMissingScript(error)

/** Asks again at once when the answer was lost on its way. Only for what may happen twice. */
export async function withSecondTry<T>(ask: () => Promise<T>): Promise<T> {
  try {
    return await ask()
  } catch (error) {
    if (!isLostAnswer(error)) throw error
    return ask()
  }
}
