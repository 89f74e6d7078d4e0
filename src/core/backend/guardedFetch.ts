import { NoConnectionError, OfflineError, withSecondTry } from '@/core/connectionFailure'
import { reach } from '@/core/reach'
import { withinTextLimits } from '@/core/textLimits'
import { nextChance } from '@/core/untilFetched'
import { TimeLimitError } from '@/core/withTimeLimit'
import { network } from '@/platform/network'

const LIMIT_MS = 12_000
/** Edge functions think. */
const FUNCTION_LIMIT_MS = 45_000

const RENEWAL = 'grant_type=refresh_token'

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

/** Reads that go by POST, which the client itself never asks for again. */
const POSTED_READS =
  /\/rpc\/(get|list|find)_|\/functions\/v1\/(generate-reply-suggestions|mux-playback-token|translate-dialog|word-translation)$/

export const isTableRead = (url: string, method = 'GET'): boolean =>
  url.includes('/rest/v1/') && (['GET', 'HEAD'].includes(method) || POSTED_READS.test(url))

export const urlOf = (input: RequestInfo | URL): string =>
  typeof input === 'string' ? input : input instanceof URL ? input.href : input.url

/** With this code the client doesn't ask three more times, over seven seconds. */
const withoutRetries = (error: Error) => Object.assign(error, { code: 'ABORT_ERR' })

function read(text: string): Record<string, unknown> {
  try {
    return Object(JSON.parse(text))
  } catch {
    return {}
  }
}

/** A phone may give the first half of an answer for all of it when the connection is lost in the middle. */
const isCutOff = (text: string) =>
  (text.startsWith('[') && !text.endsWith(']')) || (text.startsWith('{') && !text.endsWith('}'))

/** Whether tables or accounts have decided the request, and not a proxy, a portal or a limit on the way. */
function isOwnAnswer(
  url: string,
  method: string | undefined,
  { ok, status }: Response,
  text: string,
): boolean {
  if (url.includes(RENEWAL)) {
    const { access_token, error_code, code, error } = read(text)
    return ok
      ? typeof access_token === 'string'
      : [error_code, code, error].some((name) => SESSION_ENDINGS.includes(name as string))
  }
  // Above 500 it is said by whoever stands before them, or by them when they can't even begin.
  if (status === 408 || status === 429 || status > 500) return false
  if (ok) return !text.startsWith('<') && !isCutOff(text)
  if (![401, 403, 407].includes(status) || method === 'HEAD') return true
  const { code, error_code } = read(text)
  return typeof code === 'string' || typeof error_code === 'string'
}

/**
 * Without the moment at which a session ends the client reckons it from how long the session lasts, by the device's
 * own clock. By the backend's, a clock that is an hour ahead would renew the session with every request.
 */
function withoutOwnClock(text: string): string {
  const { expires_at, ...answer } = read(text)
  return expires_at ? JSON.stringify(answer) : text
}

/**
 * Every request ends within a limit, and whatever the backend has not answered itself counts as a lost connection:
 * only its own refusal can end a session.
 *
 * A request that begins offline is sent all the same, since a backend on this machine needs no connection, but once
 * only. A read that loses its connection on the way is tried again: by the client, or here when it goes by POST.
 *
 * `isUnrenewed` says of a token that it stands in for a learner's which could not be renewed. The backend would
 * answer such a request as a visitor's: with none of the learner's rows, or with a refusal.
 */
export function guardedFetch(send: typeof fetch, isUnrenewed: (token: string) => boolean): typeof fetch {
  const ask: typeof fetch = async (input, init) => {
    const url = urlOf(input)
    const token = new Headers(init?.headers).get('Authorization')?.replace(/^Bearer /, '') ?? ''
    if (!url.includes('/auth/v1/') && isUnrenewed(token)) throw new NoConnectionError()
    const service = /\/(rest|auth)\/v1\//.exec(url)?.[1]
    const body = service === 'rest' ? withinTextLimits(init?.body) : init?.body
    const { response, text } = await reach(service ? LIMIT_MS : FUNCTION_LIMIT_MS, async (signal) => {
      const response = await send(input, { ...init, body, signal })
      return { response, text: await response.text() }
    })
    if (service && !isOwnAnswer(url, init?.method, response, text))
      throw new NoConnectionError({ cause: response })
    return new Response((service === 'auth' ? withoutOwnClock(text) : text) || null, response)
  }
  return async (input, init) => {
    const isRetry = new Headers(init?.headers).has('X-Retry-Count')
    const beginsOffline = !isRetry && !network.isOnline()
    const isAskedAgain = !beginsOffline && POSTED_READS.test(urlOf(input))
    try {
      return await (isAskedAgain ? withSecondTry(() => ask(input, init)) : ask(input, init))
    } catch (error) {
      // The client's next try comes later and later, or after a sleep not for a minute, and all that needs the token
      // would wait for it.
      if (urlOf(input).includes(RENEWAL) && !network.isOnline()) {
        await nextChance()
        return ask(input, init)
      }
      if (beginsOffline) throw withoutRetries(new OfflineError({ cause: error }))
      throw error instanceof TimeLimitError || error instanceof OfflineError ? withoutRetries(error) : error
    }
  }
}
