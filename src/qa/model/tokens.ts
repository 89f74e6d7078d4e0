import { isRecord } from '@/core/isRecord'

/** FNV-1a over the code units: enough to know a token again without keeping it. */
export function fingerprintQASessionRefreshToken(token: string): string {
  let hash = 0x811c9dc5
  for (let place = 0; place < token.length; place += 1)
    hash = Math.imul(hash ^ token.charCodeAt(place), 0x01000193)
  return `refresh:${(hash >>> 0).toString(36)}`
}

const decodeBase64Url = (text: string) => atob(text.replace(/=.*/, '').replace(/-/g, '+').replace(/_/g, '/'))

/** The signature is not checked: the subject only serves to recognise a session that is active already. */
export function getAccessTokenSubject(accessToken: string): string | null {
  try {
    const claims: unknown = JSON.parse(decodeBase64Url(accessToken.split('.')[1] ?? ''))
    return isRecord(claims) && typeof claims.sub === 'string' ? claims.sub : null
  } catch {
    return null
  }
}
