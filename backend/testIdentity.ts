import { createHash } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { HttpError, isRecord, readJson, send } from './http'
import { readToken, signToken } from './tokens'

/** Stands in for the outside identity providers: anybody on this machine may be anybody. */

export type TestIdentity = { sub: string; email: string; name: string | null }

const issuer = 'test-identity'

const subjectOf = (email: string) =>
  createHash('sha256').update(email.toLowerCase()).digest('hex').slice(0, 21)

export function signTestIdentity(email: string, name: string | null, secret: string): string {
  const now = Math.floor(Date.now() / 1000)
  return signToken(
    { iss: issuer, sub: subjectOf(email), email, name, iat: now, exp: now + 600 },
    `${issuer}:${secret}`,
  )
}

export function readTestIdentity(token: unknown, secret: string): TestIdentity | null {
  const claims = typeof token === 'string' ? readToken(token, `${issuer}:${secret}`) : 'invalid'
  if (typeof claims === 'string' || claims.iss !== issuer || typeof claims.email !== 'string' || !claims.sub)
    return null
  return { sub: claims.sub, email: claims.email, name: typeof claims.name === 'string' ? claims.name : null }
}

export async function handleTestIdentity(
  secret: string,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  if (request.method === 'POST' && path === 'token') {
    const body = await readJson(request)
    const email = isRecord(body) && typeof body.email === 'string' ? body.email.trim() : ''
    const name = isRecord(body) && typeof body.name === 'string' ? body.name.trim() : ''
    if (!/^[^\s@]+@[^\s@]+$/.test(email) || email.length > 200 || name.length > 200) {
      throw new HttpError(400, { error: 'An e-mail address is needed' })
    }
    return send(response, 200, {
      id_token: signTestIdentity(email, name || null, secret),
      email,
      name: name || null,
    })
  }
  throw new HttpError(404, { error: 'There is nothing at this address' })
}
