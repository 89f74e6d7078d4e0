import { LoggerService } from '@/core/loggerService'

const EXPECTED_STATUSES = [0, 408, 429, 520]
const EXPECTED_MESSAGE = /jwt|auth|network request failed|failed to fetch|offline|timed out|timeout/

const reported = new WeakSet<object>()

const fieldsOf = (error: unknown) =>
  (typeof error === 'object' && error !== null ? error : {}) as Record<string, unknown>

function statusOf(error: unknown, status?: number): number | undefined {
  const fields = fieldsOf(error)
  return [fields.status, fields.statusCode, status].find((value) => typeof value === 'number') as
    | number
    | undefined
}

/** Being offline, rate limits and ended sessions are no faults of the app. */
function isExpectedStreakFetchFailure(error: unknown, status?: number): boolean {
  const { message } = fieldsOf(error)
  return (
    EXPECTED_STATUSES.includes(statusOf(error, status) ?? -1) ||
    (typeof message === 'string' && EXPECTED_MESSAGE.test(message.toLowerCase()))
  )
}

export function reportStreakFetchFailure(error: unknown, status?: number): void {
  if (isExpectedStreakFetchFailure(error, status)) {
    const { code } = fieldsOf(error)
    LoggerService.warn('StreakService', 'Expected streak fetch failure', {
      code: typeof code === 'string' ? code : undefined,
      status: statusOf(error, status),
    })
  } else {
    LoggerService.error('StreakService', 'Error fetching streak data', error)
  }
  if (typeof error === 'object' && error !== null) reported.add(error)
}

export const wasStreakFetchFailureReported = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && reported.has(error)
