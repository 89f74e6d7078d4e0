import { createHmac, timingSafeEqual } from 'node:crypto'

export type Claims = {
  sub?: string
  role?: string
  exp?: number
  session_id?: string
  is_anonymous?: boolean
  [name: string]: unknown
}

export type TokenProblem = 'expired' | 'invalid'

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url')

export const mac = (text: string, secret: string) =>
  createHmac('sha256', secret).update(text).digest('base64url')

export function sameText(a: string, b: string): boolean {
  const [x, y] = [Buffer.from(a), Buffer.from(b)]
  return x.length === y.length && timingSafeEqual(x, y)
}

export function signToken(claims: Claims, secret: string): string {
  const body = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`
  return `${body}.${mac(body, secret)}`
}

export function readToken(token: string, secret: string, now = Date.now()): Claims | TokenProblem {
  const [header, payload, signature, ...rest] = token.split('.')
  if (!header || !payload || !signature || rest.length > 0) return 'invalid'
  if (!sameText(signature, mac(`${header}.${payload}`, secret))) return 'invalid'
  try {
    const claims = JSON.parse(Buffer.from(payload, 'base64url').toString('utf8')) as Claims
    if (typeof claims !== 'object' || claims === null) return 'invalid'
    return typeof claims.exp === 'number' && claims.exp * 1000 <= now ? 'expired' : claims
  } catch {
    return 'invalid'
  }
}
