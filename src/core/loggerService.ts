import { crash } from '@/platform/crash'
import { isOffline } from './connectionFailure'
import { messageOf } from './messageOf'

type Details = Record<string, unknown>

/** What was caught, in words: with its name, since the message may be in the learner's language. */
function inWords(data?: Details): Details | undefined {
  if (!data?.error) return data
  const { error } = data
  return { ...data, error: error instanceof Error ? String(error) : messageOf(error) }
}

/**
 * The one way to log. Notes travel with the next crash report, errors are reports of their own. The category is
 * the name of the class, hook or screen; values go into the data, never into the message. What was caught goes
 * there as it is, as `error`. Nothing personal, no token and no text that a learner spoke or wrote belongs in either.
 */
export const LoggerService = {
  info(category: string, message: string, data?: Details): void {
    crash.breadcrumb({ category, message, data: inWords(data), level: 'info' })
  },
  warn(category: string, message: string, data?: Details): void {
    crash.breadcrumb({ category, message, data: inWords(data), level: 'warning' })
  },
  error(category: string, message: string, error?: unknown, details?: Details): void {
    // Nothing is wrong with the app where there is no connection.
    if (isOffline(error)) {
      LoggerService.warn(category, message, { ...details, error })
      return
    }
    const isReport = error instanceof Error
    const captured = isReport ? error : new Error(`${category}: ${message}`)
    // The backend's failures are plain records.
    const told = isReport || !error ? details : { ...details, error: messageOf(error) }
    crash.captureError(captured, told ? { service: category, details: told } : { service: category })
  },
  /** Silent everywhere: for reading the code along. */
  debug(_category: string, _message: string, _data?: Details): void {},
}
