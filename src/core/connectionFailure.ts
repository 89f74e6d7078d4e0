import { isAuthRetryableFetchError } from '@supabase/supabase-js'
import { TimeLimitError } from '@/core/withTimeLimit'

const isLostAnswer = (error: unknown): boolean =>
  isAuthRetryableFetchError(error) ||
  /failed to fetch|load failed|network[ _]?(error|request failed)/i.test(
    String((error as { message?: unknown } | null)?.message),
  )

/** The backend client hands on only the name and the message of what its request threw. */
export const isTooSlow = (error: unknown): boolean =>
  error instanceof TimeLimitError ||
  String((error as { message?: unknown } | null)?.message).startsWith('TimeLimitError')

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
