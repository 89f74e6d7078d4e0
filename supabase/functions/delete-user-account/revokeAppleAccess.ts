import { signToken } from '../_shared/signToken.ts'

const APPLE = 'https://appleid.apple.com'
/** The app's name at Apple, as in `app.config.js`. */
const APP = 'com.dedevu.mobile'
const ANSWER_MS = 4000

async function ask(path: string, fields: Record<string, string>): Promise<Response> {
  const answer = await fetch(APPLE + path, {
    method: 'POST',
    body: new URLSearchParams(fields),
    signal: AbortSignal.timeout(ANSWER_MS),
  })
  if (!answer.ok) throw new Error(`Apple answered ${answer.status} to ${path}`)
  return answer
}

/** The answer came from Apple itself, so its signature needs no check. */
const subjectOf = (idToken: string): unknown =>
  JSON.parse(atob(idToken.split('.')[1]!.replaceAll('-', '+').replaceAll('_', '/'))).sub

/**
 * Takes the app off the list in the learner's Apple account. Apple gives the token for that only for the code of a
 * fresh sign-in. False where the operator has set no key.
 */
export async function revokeAppleAccess(
  code: string,
  appleId: string,
  setting: (name: string) => string | undefined,
): Promise<boolean> {
  const [iss, kid, pem] = ['APPLE_TEAM_ID', 'APPLE_KEY_ID', 'APPLE_PRIVATE_KEY'].map(setting)
  if (!iss || !kid || !pem) return false
  const now = Math.floor(Date.now() / 1000)
  const claims = { iss, iat: now, exp: now + 300, aud: APPLE, sub: APP }
  const app = { client_id: APP, client_secret: await signToken({ alg: 'ES256', kid, pem }, claims) }
  const exchanged = await ask('/auth/token', { ...app, code, grant_type: 'authorization_code' })
  const { id_token, refresh_token } = await exchanged.json()
  // Somebody else may be signed in on the phone.
  if (subjectOf(id_token) !== appleId) throw new Error('The code belongs to another Apple account')
  await ask('/auth/revoke', { ...app, token: refresh_token, token_type_hint: 'refresh_token' })
  return true
}
