import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import type { IncomingMessage } from 'node:http'
import path from 'node:path'
import { type Call, HttpError, isRecord, readJson, send } from './http'
import { projectFolder } from './settings'
import { readToken, signToken } from './tokens'

/**
 * Stands in for the outside identity providers: whoever uses this machine may be anybody.
 *
 * - `GET /test-identity?provider=google` is a page for a frame or a popup window. It posts
 *   `{source: 'test-identity', idToken, email, name}` to the page that opened it, or `idToken: null` when the
 *   learner cancels.
 * - `POST /test-identity/token` with `{email, name?}` answers `{id_token, email, name}`.
 */

export type TestIdentity = { sub: string; email: string; name: string | null }

const issuer = 'test-identity'

export const testIdentityOf = (email: string, name: string | null): TestIdentity => ({
  sub: createHash('sha256').update(email.toLowerCase()).digest('hex').slice(0, 21),
  email,
  name,
})

function signTestIdentity(identity: TestIdentity, secret: string): string {
  const now = Math.floor(Date.now() / 1000)
  return signToken({ iss: issuer, ...identity, iat: now, exp: now + 600 }, `${issuer}:${secret}`)
}

export function readTestIdentity(token: unknown, secret: string): TestIdentity | null {
  const claims = typeof token === 'string' ? readToken(token, `${issuer}:${secret}`) : 'invalid'
  if (typeof claims === 'string' || typeof claims.email !== 'string' || !claims.sub) return null
  return { sub: claims.sub, email: claims.email, name: typeof claims.name === 'string' ? claims.name : null }
}

/** Pages of other machines must not ask for identities in the name of whoever has them open. */
function refuseStrangers(request: IncomingMessage): void {
  const { origin, host } = request.headers
  if (!origin) return
  const from = URL.canParse(origin) ? new URL(origin).hostname : ''
  const own = URL.canParse(`http://${host}`) ? new URL(`http://${host}`).hostname : ''
  if (from !== own && from !== 'localhost' && from !== '127.0.0.1') {
    throw new HttpError(403, { error: 'This page may not ask for test identities' })
  }
}

export async function handleTestIdentity(
  secret: string,
  { request, response, address }: Call,
): Promise<void> {
  if (request.method === 'GET' && address === '') {
    const page = await readFile(path.join(projectFolder, 'backend', 'testIdentity.html'), 'utf8')
    return send(response, 200, page, { 'Content-Type': 'text/html; charset=utf-8' })
  }
  if (request.method !== 'POST' || address !== 'token') {
    throw new HttpError(404, { error: 'There is nothing at this address' })
  }
  refuseStrangers(request)
  const body = await readJson(request)
  const email = isRecord(body) && typeof body.email === 'string' ? body.email.trim() : ''
  const name = isRecord(body) && typeof body.name === 'string' ? body.name.trim() : ''
  if (!/^[^\s@]+@[^\s@]+$/.test(email) || email.length > 200 || name.length > 200) {
    throw new HttpError(400, { error: 'An e-mail address is needed' })
  }
  const identity = testIdentityOf(email, name || null)
  send(response, 200, { id_token: signTestIdentity(identity, secret), email, name: identity.name })
}
