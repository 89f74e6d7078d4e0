import { OfflineError } from '@/core/connectionFailure'
import { i18n } from '@/core/i18n'
import { TimeLimitError } from '@/core/withTimeLimit'
import { network } from '@/platform/network'

const LIMIT_MS = 12_000
/** Edge functions make speech and answers, and files are large. */
const LONG_LIMIT_MS = 45_000

/** How the backend's accounts say that a session is over. */
const SESSION_ENDINGS = [
  'refresh_token_not_found',
  'refresh_token_already_used',
  'session_not_found',
  'session_expired',
  'user_not_found',
  'user_banned',
  'invalid_grant',
]

export const urlOf = (input: RequestInfo | URL): string =>
  typeof input === 'string' ? input : input instanceof URL ? input.href : input.url

const NO_CONNECTION = 'Network request failed'
const noConnection = () => new TypeError(NO_CONNECTION)

/** With this code the client doesn't ask three more times, over seven seconds. */
const withoutRetries = (error: Error) => Object.assign(error, { code: 'ABORT_ERR' })

async function bodyOf(response: Response): Promise<Record<string, unknown>> {
  try {
    return Object(await response.clone().json())
  } catch {
    return {}
  }
}

/** Whether tables or accounts have decided the request, and not a proxy, a portal or a limit on the way. */
async function isOwnAnswer(url: string, method: string | undefined, response: Response): Promise<boolean> {
  const { ok, status } = response
  if (url.includes('grant_type=refresh_token')) {
    const { access_token, error_code, code, error } = await bodyOf(response)
    return ok
      ? typeof access_token === 'string'
      : [error_code, code, error].some((name) => SESSION_ENDINGS.includes(name as string))
  }
  if (status === 408 || status === 429) return false
  if (![401, 403, 407].includes(status) || method === 'HEAD') return true
  const { code, error_code } = await bodyOf(response)
  return typeof code === 'string' || typeof error_code === 'string'
}

function sendWithin(ms: number, send: typeof fetch, input: RequestInfo | URL, init?: RequestInit) {
  return new Promise<Response>((resolve, reject) => {
    const request = new AbortController()
    if (init?.signal?.aborted) request.abort()
    init?.signal?.addEventListener('abort', () => request.abort())
    const timer = setTimeout(() => {
      reject(withoutRetries(new TimeLimitError(i18n.t('common.tooSlow'))))
      request.abort()
    }, ms)
    send(input, { ...init, signal: request.signal })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer))
  })
}

/**
 * Every request ends within a limit, and whatever the backend has not answered itself counts as a lost connection:
 * only its own refusal can end a session.
 *
 * A request that begins offline is sent all the same, since a backend on this machine needs no connection, but once
 * only. One that loses its connection on the way is tried again.
 *
 * `isUnrenewed` says of a token that it stands in for a learner's which could not be renewed. The backend would
 * answer such a request as a visitor's: with none of the learner's rows, or with a refusal.
 */
export function guardedFetch(send: typeof fetch, isUnrenewed: (token: string) => boolean): typeof fetch {
  const ask: typeof fetch = async (input, init) => {
    const url = urlOf(input)
    const token = new Headers(init?.headers).get('Authorization')?.replace(/^Bearer /, '') ?? ''
    if (!url.includes('/auth/v1/') && isUnrenewed(token)) throw noConnection()
    if (!/\/(rest|auth)\/v1\//.test(url)) return sendWithin(LONG_LIMIT_MS, send, input, init)
    const response = await sendWithin(LIMIT_MS, send, input, init)
    if (await isOwnAnswer(url, init?.method, response)) return response
    throw noConnection()
  }
  return async (input, init) => {
    const isRetry = new Headers(init?.headers).has('X-Retry-Count')
    const beginsOffline = !isRetry && !network.isOnline()
    try {
      return await ask(input, init)
    } catch (error) {
      throw beginsOffline ? withoutRetries(new OfflineError(NO_CONNECTION)) : error
    }
  }
}
