import { AsyncLocalStorage } from 'node:async_hooks'
import type { IncomingMessage } from 'node:http'

/**
 * In test mode a request can live in the future: tokens, edge functions and the database's `now()` all read the
 * process's `Date`. A cookie says how far, so tests that share a backend each keep their own time.
 */
export const clockCookie = 'test-clock-ahead-ms'

const ahead = new AsyncLocalStorage<number>()
let isInstalled = false

function install(): void {
  isInstalled = true
  const realNow = Date.now
  const now = () => realNow() + (ahead.getStore() ?? 0)
  Date.now = now
  globalThis.Date = new Proxy(Date, {
    construct: (real, given, target) => Reflect.construct(real, given.length > 0 ? given : [now()], target),
  })
}

export function atTimeOf<T>(request: IncomingMessage, work: () => T): T {
  const ms = Number(new RegExp(`(?:^|; )${clockCookie}=(\\d+)`).exec(request.headers.cookie ?? '')?.[1] ?? 0)
  if (ms > 0 && !isInstalled) install()
  // Also at 0: a connection that is used again must not keep the time of the request before.
  return isInstalled ? ahead.run(ms, work) : work()
}

/** For what the backend asks of itself while it answers a request. */
export const fetchAtSameTime: typeof fetch = (input, init) => {
  const ms = ahead.getStore()
  if (!ms) return fetch(input, init)
  const headers = new Headers(init?.headers)
  headers.set('cookie', `${clockCookie}=${ms}`)
  return fetch(input, { ...init, headers })
}
