import type { Caller, Database, Row, Session } from './database'
import { type Call, HttpError, isRecord, readJson, send } from './http'
import { accessTokenSeconds } from './settings'
import { readTestIdentity, type TestIdentity } from './testIdentity'
import { mac, sameText, signToken } from './tokens'

/** Accounts: anonymous users, identity tokens, linking, sessions that renew themselves. */

export const accountError = (status: number, errorCode: string, message: string) =>
  new HttpError(status, { code: status, error_code: errorCode, msg: message })

async function describeUser(session: Session, id: string): Promise<Row> {
  const [row] = await session.query<{ body: string }>(
    `select json_build_object(
       'id', u.id, 'aud', 'authenticated', 'role', 'authenticated', 'email', coalesce(u.email, ''), 'phone', '',
       'is_anonymous', u.is_anonymous, 'app_metadata', u.raw_app_meta_data, 'user_metadata', u.raw_user_meta_data,
       'created_at', u.created_at, 'updated_at', u.updated_at, 'last_sign_in_at', u.last_sign_in_at,
       'identities', coalesce((select json_agg(json_build_object(
         'identity_id', i.id, 'id', i.provider_id, 'user_id', i.user_id, 'provider', i.provider,
         'identity_data', i.identity_data, 'email', i.email, 'created_at', i.created_at,
         'updated_at', i.updated_at, 'last_sign_in_at', i.last_sign_in_at) order by i.created_at)
         from auth.identities i where i.user_id = u.id), '[]'))::text as body
     from auth.users u where u.id = $1`,
    [id],
  )
  return JSON.parse(row!.body)
}

const refreshToken = (sessionId: string, count: number, secret: string) => {
  const name = `${sessionId}.${count}`
  return `${Buffer.from(name).toString('base64url')}.${mac(`refresh:${name}`, secret)}`
}

function readRefreshToken(token: string, secret: string): { sessionId: string; count: number } | null {
  const [name = '', signature = ''] = token.split('.')
  const text = Buffer.from(name, 'base64url').toString('utf8')
  if (!sameText(signature, mac(`refresh:${text}`, secret))) return null
  const [sessionId = '', count = ''] = text.split('.')
  return { sessionId, count: Number(count) }
}

async function sessionAnswer(
  session: Session,
  secret: string,
  userId: string,
  sessionId: string,
  count: number,
) {
  const user = await describeUser(session, userId)
  const now = Math.floor(Date.now() / 1000)
  const claims = {
    iss: 'embedded-backend',
    aud: 'authenticated',
    sub: userId,
    role: 'authenticated',
    email: user.email,
    is_anonymous: user.is_anonymous === true,
    session_id: sessionId,
    user_metadata: user.user_metadata,
    app_metadata: user.app_metadata,
    iat: now,
    exp: now + accessTokenSeconds,
  }
  return {
    access_token: signToken(claims, secret),
    refresh_token: refreshToken(sessionId, count, secret),
    token_type: 'bearer',
    expires_in: accessTokenSeconds,
    expires_at: now + accessTokenSeconds,
    user,
  }
}

export async function openSession(session: Session, secret: string, userId: string) {
  await session.query('update auth.users set last_sign_in_at = now() where id = $1', [userId])
  const [row] = await session.query<{ id: string }>(
    'insert into auth.sessions (user_id) values ($1) returning id',
    [userId],
  )
  return sessionAnswer(session, secret, userId, row!.id, 0)
}

async function createUser(
  session: Session,
  { email = null, metadata = {}, app }: { email?: string | null; metadata?: Row; app: Row },
): Promise<string> {
  const [row] = await session.query<{ id: string }>(
    `insert into auth.users (email, is_anonymous, raw_user_meta_data, raw_app_meta_data)
     values ($1, $2, $3::text::jsonb, $4::text::jsonb) returning id`,
    [email, email === null, JSON.stringify(metadata), JSON.stringify(app)],
  )
  return row!.id
}

const findIdentity = async (session: Session, provider: string, subject: string) =>
  (
    await session.query<{ user_id: string }>(
      'select user_id from auth.identities where provider = $1 and provider_id = $2',
      [provider, subject],
    )
  )[0]?.user_id

const findEmail = async (session: Session, email: string) =>
  (
    await session.query<{ id: string }>('select id from auth.users where lower(email) = lower($1)', [email])
  )[0]?.id

const identityData = (identity: TestIdentity): Row => ({
  sub: identity.sub,
  email: identity.email,
  email_verified: true,
  ...(identity.name ? { name: identity.name, full_name: identity.name } : {}),
})

async function addIdentity(session: Session, userId: string, provider: string, identity: TestIdentity) {
  await session.query(
    `insert into auth.identities (user_id, provider, provider_id, email, identity_data)
     values ($1, $2, $3, $4, $5::text::jsonb)`,
    [userId, provider, identity.sub, identity.email, JSON.stringify(identityData(identity))],
  )
  await session.query(
    `update auth.users u set
       email = coalesce(u.email, $2), is_anonymous = false, updated_at = now(),
       raw_app_meta_data = jsonb_build_object(
         'provider', coalesce(u.raw_app_meta_data ->> 'provider', $3::text),
         'providers', (select jsonb_agg(distinct i.provider) from auth.identities i where i.user_id = u.id))
     where u.id = $1`,
    [userId, identity.email, provider],
  )
}

/** An identity nobody has used yet belongs to the account with its e-mail address, else to a new one. */
export async function userOfIdentity(
  session: Session,
  provider: string,
  identity: TestIdentity,
): Promise<string> {
  const known = await findIdentity(session, provider, identity.sub)
  if (known) return known
  const userId =
    (await findEmail(session, identity.email)) ??
    (await createUser(session, {
      email: identity.email,
      metadata: identityData(identity),
      app: { provider, providers: [provider] },
    }))
  await addIdentity(session, userId, provider, identity)
  return userId
}

async function linkIdentity(session: Session, userId: string, provider: string, identity: TestIdentity) {
  const owner =
    (await findIdentity(session, provider, identity.sub)) ?? (await findEmail(session, identity.email))
  if (owner === userId && (await findIdentity(session, provider, identity.sub))) return
  if (owner && owner !== userId) {
    throw accountError(422, 'identity_already_exists', 'Identity is already linked to another user')
  }
  await addIdentity(session, userId, provider, identity)
}

async function renew(session: Session, secret: string, token: unknown) {
  const known = typeof token === 'string' ? readRefreshToken(token, secret) : null
  if (!known)
    throw accountError(400, 'refresh_token_not_found', 'Invalid Refresh Token: Refresh Token Not Found')
  const [row] = await session.query<{ user_id: string; refresh_count: number }>(
    'select user_id, refresh_count from auth.sessions where id = $1 for update',
    [known.sessionId],
  )
  if (!row)
    throw accountError(400, 'refresh_token_not_found', 'Invalid Refresh Token: Refresh Token Not Found')
  // A device that never got the last answer asks again with the token before, however late, and gets the same
  // answer. An anonymous learner who could not would lose the account.
  if (known.count === row.refresh_count - 1) {
    return sessionAnswer(session, secret, row.user_id, known.sessionId, row.refresh_count)
  }
  if (known.count !== row.refresh_count) {
    throw accountError(400, 'refresh_token_already_used', 'Invalid Refresh Token: Already Used')
  }
  await session.query(
    'update auth.sessions set refresh_count = refresh_count + 1, refreshed_at = now() where id = $1',
    [known.sessionId],
  )
  return sessionAnswer(session, secret, row.user_id, known.sessionId, known.count + 1)
}

async function requireAccount(
  session: Session,
  caller: Caller,
): Promise<{ userId: string; sessionId: string }> {
  const { sub, session_id: sessionId } = caller.claims
  if (caller.role !== 'authenticated' || !sub) {
    throw accountError(401, 'no_authorization', 'This endpoint requires a valid Bearer token')
  }
  const [user] = await session.query<{ has_session: boolean }>(
    `select exists (select 1 from auth.sessions s where s.id = $2 and s.user_id = u.id) as has_session
     from auth.users u where u.id = $1`,
    [sub, sessionId],
  )
  if (!user) throw accountError(403, 'user_not_found', 'User from sub claim does not exist')
  if (!user.has_session)
    throw accountError(403, 'session_not_found', 'Session from session_id claim does not exist')
  return { userId: sub, sessionId: String(sessionId) }
}

const metadataOf = (value: unknown): Row => {
  if (value === undefined || value === null) return {}
  if (!isRecord(value)) throw accountError(400, 'validation_failed', 'The user data must be an object')
  // The engine stores neither null bytes nor halves of characters.
  if (/(?<!\\)(\\\\)*\\u(0000|d[89a-f])/.test(JSON.stringify(value))) {
    throw accountError(400, 'validation_failed', 'The user data cannot be stored')
  }
  return value
}

async function answerToken(
  database: Database,
  caller: Caller,
  secret: string,
  grant: string | null,
  body: Row,
) {
  if (grant === 'refresh_token')
    return database.asOwner((session) => renew(session, secret, body.refresh_token))
  if (grant !== 'id_token') {
    throw accountError(400, 'invalid_credentials', 'This way of signing in is not offered')
  }
  const provider = body.provider
  if (provider !== 'google' && provider !== 'apple') {
    throw accountError(400, 'provider_disabled', 'Provider (issuer) is not enabled')
  }
  const identity = readTestIdentity(body.id_token, secret)
  if (!identity) throw accountError(400, 'bad_id_token', 'Bad ID token')
  return database.asOwner(async (session) => {
    if (body.link_identity !== true) {
      return openSession(session, secret, await userOfIdentity(session, provider, identity))
    }
    const { userId } = await requireAccount(session, caller)
    await linkIdentity(session, userId, provider, identity)
    return openSession(session, secret, userId)
  })
}

/** A check of the schema has refused what was to be stored. */
function storageError(error: unknown): unknown {
  const isCheck = (error as { code?: unknown } | null)?.code === '23514'
  return isCheck ? accountError(500, 'unexpected_failure', 'Database error saving the account') : error
}

export const handleAccounts = (...request: Parameters<typeof answerAccounts>): Promise<void> =>
  answerAccounts(...request).catch((error) => {
    throw storageError(error)
  })

async function answerAccounts(
  database: Database,
  caller: Caller,
  secret: string,
  { request, response, address, query }: Call,
): Promise<void> {
  const route = `${request.method} ${address}`
  const readFields = async (): Promise<Row> => {
    const body = (await readJson(request)) ?? {}
    if (!isRecord(body)) throw accountError(400, 'bad_json', 'The request body must be an object')
    return body
  }

  if (route === 'GET health') return send(response, 200, { name: 'embedded-backend' })
  if (route === 'GET .well-known/jwks.json') return send(response, 200, { keys: [] })

  if (route === 'POST signup') {
    const body = await readFields()
    if (body.email || body.phone || body.password) {
      throw accountError(
        422,
        'email_provider_disabled',
        'Sign-up with an address and a password is not offered',
      )
    }
    const metadata = metadataOf(body.data)
    const answer = await database.asOwner(async (session) =>
      openSession(session, secret, await createUser(session, { metadata, app: {} })),
    )
    return send(response, 200, answer)
  }

  if (route === 'POST token') {
    return send(
      response,
      200,
      await answerToken(database, caller, secret, query.get('grant_type'), await readFields()),
    )
  }

  if (route === 'GET user') {
    const user = await database.asOwner(async (session) =>
      describeUser(session, (await requireAccount(session, caller)).userId),
    )
    return send(response, 200, user)
  }

  if (route === 'PUT user') {
    const body = await readFields()
    const metadata = metadataOf(body.data)
    if (body.email || body.phone || body.password) {
      throw accountError(422, 'validation_failed', 'Only the user data can be changed')
    }
    const user = await database.asOwner(async (session) => {
      const { userId } = await requireAccount(session, caller)
      await session.query(
        `update auth.users set updated_at = now(),
           raw_user_meta_data = jsonb_strip_nulls(raw_user_meta_data || $2::text::jsonb) where id = $1`,
        [userId, JSON.stringify(metadata)],
      )
      return describeUser(session, userId)
    })
    return send(response, 200, user)
  }

  if (route === 'POST logout') {
    const scope = query.get('scope') ?? 'global'
    await database.asOwner(async (session) => {
      const { userId, sessionId } = await requireAccount(session, caller)
      await session.query(
        `delete from auth.sessions where user_id = $1
           and ($2 = 'global' or ($2 = 'local' and id = $3) or ($2 = 'others' and id <> $3))`,
        [userId, scope, sessionId],
      )
    })
    return send(response, 204)
  }

  const removed = /^DELETE admin\/users\/([0-9a-f-]{36})$/.exec(route)
  if (removed) {
    if (caller.role !== 'service_role') throw accountError(403, 'not_admin', 'User not allowed')
    await database.asOwner((session) => session.query('delete from auth.users where id = $1', [removed[1]]))
    return send(response, 200, {})
  }

  throw accountError(404, 'not_found', 'There is nothing at this address')
}
