/** @jest-environment node */
import { createClient } from './createClient'
import { serviceKeyOf, tokenSecretOf } from './settings'
import { startTestServer, type TestServer } from './testServer'
import { readToken, signToken } from './tokens'

let server: TestServer

beforeAll(async () => {
  server = await startTestServer({ testMode: true })
})
afterAll(() => server?.stop())

async function idToken(email: string, name?: string): Promise<string> {
  const answer = await fetch(`${server.url}/test-identity/token`, {
    method: 'POST',
    body: JSON.stringify({ email, name }),
  })
  return ((await answer.json()) as { id_token: string }).id_token
}

const link = async (client: ReturnType<typeof createClient>, provider: 'google' | 'apple', token: string) => {
  const { data, error } = await client.auth.linkIdentity({ provider, token })
  return { user: (data as { user?: { id: string } }).user, error }
}

test('an anonymous learner keeps everything when an identity is linked', async () => {
  const client = createClient(server.url)
  const data = { native_language: 'pt-BR', onboarding_flow_variant: 'control' }
  const { data: first } = await client.auth.signInAnonymously({ options: { data } })
  const id = first.user!.id
  const profile = async () => (await client.from('user_profiles').select().eq('id', id).single()).data
  expect(await profile()).toMatchObject({
    native_language: 'pt',
    timezone: 'UTC',
    onboarding_flow_variant: 'control',
    auth_is_anonymous: true,
    started_anonymous: true,
    signup_completed_at: null,
  })

  const { user, error } = await link(client, 'google', await idToken('mina@test.example', 'Mina'))
  expect([error, user?.id]).toEqual([null, id])
  const renewed = await client.auth.refreshSession()
  expect(renewed.data.user).toMatchObject({ id, is_anonymous: false, email: 'mina@test.example' })
  expect(await profile()).toMatchObject({
    display_name: 'Mina',
    auth_is_anonymous: false,
    started_anonymous: true,
  })

  const other = createClient(server.url)
  await other.auth.signInAnonymously()
  const token = await idToken('mina@test.example')
  const refused = await link(other, 'google', token)
  expect(refused.error).toMatchObject({ status: 422, code: 'identity_already_exists' })
  // The same token then opens the account it belongs to.
  expect((await other.auth.signInWithIdToken({ provider: 'google', token })).data.user?.id).toBe(id)
  // Another provider with the same address is the same person.
  const apple = await createClient(server.url).auth.signInWithIdToken({ provider: 'apple', token })
  expect(apple.data.user?.id).toBe(id)
})

test('a refresh token serves once, and again only for an answer that was lost', async () => {
  const client = createClient(server.url)
  const { data } = await client.auth.signInAnonymously()
  const refresh = (refresh_token: string) => createClient(server.url).auth.refreshSession({ refresh_token })
  const first = data.session!.refresh_token
  const second = (await refresh(first)).data.session!.refresh_token
  expect((await refresh(first)).data.session!.refresh_token).toBe(second)
  const third = (await refresh(second)).data.session!.refresh_token
  expect(third).not.toBe(second)
  expect((await refresh(first)).error).toMatchObject({ status: 400, code: 'refresh_token_already_used' })
  await client.auth.signOut()
  expect((await refresh(third)).error).toMatchObject({ status: 400, code: 'refresh_token_not_found' })
})

test('clean-up after the end of a session changes nothing and does not fail', async () => {
  const client = createClient(server.url)
  const { data } = await client.auth.signInAnonymously()
  const id = data.user!.id
  await client.from('user_profiles').update({ expo_push_token: 'device' }).eq('id', id)
  await client.auth.signOut()
  expect((await client.from('user_profiles').update({ expo_push_token: null }).eq('id', id)).error).toBeNull()
  expect((await client.rpc('clear_episode_chat_voip_push_token', { p_token: null })).error).toBeNull()
})

test('tokens that are old, foreign or spoilt are a lost session', async () => {
  const secret = tokenSecretOf(server.dataDir)
  const { data } = await createClient(server.url).auth.signInAnonymously()
  const claims = readToken(data.session!.access_token, secret) as Record<string, unknown>
  const tokens = [
    signToken({ ...claims, exp: 1 }, secret),
    signToken(claims, 'another secret'),
    signToken({ ...claims, role: 'postgres' }, secret),
    `${data.session!.access_token}x`,
    data.session!.access_token.replace(/^[^.]+/, Buffer.from('{"alg":"none"}').toString('base64url')),
    'nonsense',
  ]
  for (const token of tokens) {
    expect(await createClient(server.url, token).from('characters').select()).toMatchObject({
      status: 401,
      error: { code: 'PGRST301', message: 'JWT expired' },
    })
    const account = await fetch(`${server.url}/auth/v1/user`, {
      headers: { Authorization: `Bearer ${token}` },
    })
    expect([account.status, await account.json()]).toMatchObject([403, { code: 403, error_code: 'bad_jwt' }])
  }
})

test('a device token moves with the device', async () => {
  const [first, second] = [createClient(server.url), createClient(server.url)]
  for (const client of [first, second]) {
    const { data } = await client.auth.signInAnonymously()
    await client.from('user_profiles').update({ expo_push_token: 'phone-1' }).eq('id', data.user!.id)
  }
  const tokenOf = async (client: typeof first) =>
    (await client.from('user_profiles').select('expo_push_token').single()).data?.expo_push_token
  expect([await tokenOf(first), await tokenOf(second)]).toEqual([null, 'phone-1'])
})

test('an account goes with everything that belongs to it', async () => {
  const client = createClient(server.url)
  const { data } = await client.auth.signInAnonymously()
  const user_id = data.user!.id
  await client.from('user_reviews').insert({ user_id, word_media_key: 'keopi', next_review_at: new Date() })
  expect(
    (await client.functions.invoke('delete-user-account', { body: { confirmation: 'DELETE' } })).error,
  ).toBeNull()
  const service = createClient(server.url, serviceKeyOf(server.dataDir))
  expect((await service.from('user_reviews').select().eq('user_id', user_id)).data).toEqual([])
  // The token still lives for a while, but its owner does not: refused before anything is written.
  const late = await client.from('user_daily_activities').insert({ user_id, activity_date: '2026-01-01' })
  expect(late).toMatchObject({ status: 409, error: { code: '23503' } })
  expect(late.error?.message).toContain('not present in table "users"')
  const onboarding = await client.rpc('complete_user_onboarding', { user_id_param: user_id })
  expect(onboarding.error?.code).toBe('23503')
})

test('ready-made accounts need the secret and come in the state that was asked for', async () => {
  const ask = (secret: string, body: object) =>
    fetch(`${server.url}/functions/v1/qa-bootstrap-session`, {
      method: 'POST',
      headers: { 'x-qa-bootstrap-secret': secret },
      body: JSON.stringify(body),
    })
  expect((await ask('wrong', { persona: 'learner' })).status).toBe(401)
  const answer = await ask('local-qa-bootstrap', { persona: 'review-ready', userEmail: 'qa@test.example' })
  const { session } = (await answer.json()) as { session: { access_token: string; refresh_token: string } }
  const client = createClient(server.url)
  await client.auth.setSession(session)
  const now = new Date().toISOString()
  expect((await client.from('user_reviews').select().lte('next_review_at', now)).data).toHaveLength(1)
  expect(
    (await client.from('user_profiles').select('onboarding_completed,auth_is_anonymous').single()).data,
  ).toEqual({
    onboarding_completed: true,
    auth_is_anonymous: false,
  })
})
