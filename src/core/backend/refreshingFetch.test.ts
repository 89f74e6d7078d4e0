/** @jest-environment node */
import { AuthRetryableFetchError, type SupabaseClient } from '@supabase/supabase-js'
import { refreshingFetch } from './refreshingFetch'

const tokenOf = (sub: string, mark: string) => `h.${btoa(JSON.stringify({ sub }))}.${mark}`
const sessionOf = (id: string, mark: string) => ({ access_token: tokenOf(id, mark), user: { id } })

/** Only the token marked "new" is accepted. */
async function request(held: object | null, renewed: { session: object | null; error?: unknown }) {
  const sent: string[] = []
  const send = async (_url: unknown, init?: { headers?: HeadersInit }) => {
    const token = new Headers(init?.headers).get('Authorization') ?? ''
    sent.push(token.split('.')[2] ?? '')
    return new Response(null, { status: token.endsWith('new') ? 200 : 401 })
  }
  const auth = {
    getSession: async () => ({ data: { session: held } }),
    refreshSession: async () => ({ data: { session: renewed.session }, error: renewed.error ?? null }),
    signOut: async () => void sent.push('signed out'),
  }
  const fetchLikeApp = refreshingFetch(
    () => ({ auth }) as unknown as SupabaseClient,
    send as unknown as typeof fetch,
  )
  const response = await fetchLikeApp('http://backend/rest/v1/lessons', {
    headers: { Authorization: `Bearer ${tokenOf('a', 'old')}` },
  })
  return [response.status, ...sent]
}

test('a refused request is sent again with a new token', async () => {
  expect(await request(sessionOf('a', 'old'), { session: sessionOf('a', 'new') })).toEqual([
    200,
    'old',
    'new',
  ])
})

test('a token that was renewed meanwhile is used without renewing it again', async () => {
  expect(await request(sessionOf('a', 'new'), { session: null })).toEqual([200, 'old', 'new'])
})

test('after a change of accounts the request is not repeated, and signs nobody out', async () => {
  expect(await request(sessionOf('b', 'new'), { session: null })).toEqual([409, 'old'])
})

test('the refusal stands and ends a session that can not be renewed; a lost connection is told as such', async () => {
  expect(await request(sessionOf('a', 'old'), { session: null })).toEqual([401, 'old', 'signed out'])
  expect(await request(null, { session: null })).toEqual([401, 'old'])
  const error = new AuthRetryableFetchError('Failed to fetch', 0)
  await expect(request(sessionOf('a', 'old'), { session: null, error })).rejects.toThrow(
    'Network request failed',
  )
})
