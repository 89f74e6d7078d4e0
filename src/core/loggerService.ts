import { crash } from '@/platform/crash'

type Details = Record<string, unknown>

/**
 * The one way to log. Notes travel with the next crash report, errors are reports of their own. The category is
 * the name of the class, hook or screen; values go into the data, never into the message. Nothing personal, no
 * token and no text that a learner spoke or wrote belongs in either.
 */
export const LoggerService = {
  info(category: string, message: string, data?: Details): void {
    crash.breadcrumb({ category, message, data, level: 'info' })
  },
  warn(category: string, message: string, data?: Details): void {
    crash.breadcrumb({ category, message, data, level: 'warning' })
  },
  error(category: string, message: string, error?: unknown, details?: Details): void {
    const captured = error instanceof Error ? error : new Error(`${category}: ${message}`)
    crash.captureError(captured, details ? { service: category, details } : { service: category })
  },
  /** Silent everywhere: for reading the code along. */
  debug(_category: string, _message: string, _data?: Details): void {},
}
