import { isAuthRetryableFetchError, type Session, type SupabaseClient } from '@supabase/supabase-js'
import { NoConnectionError } from '@/core/connectionFailure'
import { urlOf } from './guardedFetch'

/** Whose token it is, without checking it. */
function subjectOf(token: string): string | undefined {
  try {
    const payload = token.split('.')[1] ?? ''
    return JSON.parse(atob(payload.replace(/-/g, '+').replace(/_/g, '/'))).sub
  } catch {
    return undefined
  }
}

/** The session with a token other than the refused one; null when the learner has to sign in again. */
async function renewed({ auth }: SupabaseClient, refused: string): Promise<Session | null> {
  const held = (await auth.getSession()).data.session
  if (!held || held.access_token !== refused) return held
  const { data, error } = await auth.refreshSession()
  // Nobody is signed out for a lost connection.
  if (isAuthRetryableFetchError(error)) throw new NoConnectionError({ cause: error })
  // Neither token is taken any more. The client would hold on to them until they end by themselves.
  if (!data.session) await auth.signOut({ scope: 'local' })
  return data.session
}

/**
 * A token can end while a request is under way, or earlier than the device's clock says. The request is then
 * sent again with a new one, and nobody notices. After a change of accounts it is not repeated: its content
 * belongs to the other learner, and its refusal says nothing about the new session.
 */
export function refreshingFetch(getClient: () => SupabaseClient, send: typeof fetch): typeof fetch {
  return async (input, init) => {
    const response = await send(input, init)
    if (response.status !== 401 || urlOf(input).includes('/auth/v1/')) return response

    const headers = new Headers(init?.headers)
    const token = headers.get('Authorization')?.replace(/^Bearer /, '') ?? ''
    const subject = subjectOf(token)
    if (!subject) return response

    const session = await renewed(getClient(), token)
    if (!session) return response
    if (session.user.id !== subject) {
      const refusal = { code: 'SESSION_CHANGED', message: 'Another account is signed in now' }
      return new Response(JSON.stringify(refusal), {
        status: 409,
        headers: { 'Content-Type': 'application/json' },
      })
    }
    headers.set('Authorization', `Bearer ${session.access_token}`)
    return send(input, { ...init, headers })
  }
}
