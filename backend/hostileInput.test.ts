/** @jest-environment node */
import { randomBytes } from 'node:crypto'
import { get } from 'node:http'
import { connect } from 'node:net'
import type { SupabaseClient } from '@supabase/supabase-js'
import { WebSocket } from 'ws'
import { createClient } from './createClient'
import { anonKey, serviceKeyOf } from './settings'
import { startTestServer, type TestServer } from './testServer'

/** Whatever arrives gets a clear refusal, changes nothing, and leaves the process up. */

let server: TestServer
let service: SupabaseClient
let token: string
let userId: string

beforeAll(async () => {
  server = await startTestServer()
  service = createClient(server.url, serviceKeyOf(server.dataDir))
  const { data } = await createClient(server.url).auth.signInAnonymously()
  token = data.session!.access_token
  userId = data.user!.id
  await service
    .from('user_reviews')
    .insert({ user_id: userId, word_media_key: 'keopi', next_review_at: new Date() })
})

const state = async () => {
  const tables = ['user_profiles', 'user_reviews', 'user_content_progress', 'characters', 'word_media']
  return Promise.all(
    tables.map(
      async (table) =>
        (
          await service
            .from(table)
            .select('*')
            .order(table === 'word_media' ? 'storage_key' : 'id')
        ).data,
    ),
  )
}
let before: unknown
beforeAll(async () => {
  before = await state()
})
afterAll(async () => {
  expect(await state()).toEqual(before)
  expect(server.process.exitCode).toBeNull()
  await server.stop()
})

const card = (content_id: string) => ({
  user_id: userId,
  content_type: 'card',
  content_id,
  status: 'in_progress',
})

const ask = (path: string, init: RequestInit = {}) =>
  fetch(server.url + path, {
    ...init,
    headers: { apikey: anonKey, Authorization: `Bearer ${token}`, ...init.headers },
  })

const injection = "x'; drop table user_reviews; --"

test.each<[string, string, number, RequestInit?]>([
  ['a value with SQL in it', `/rest/v1/characters?key=eq.${encodeURIComponent(injection)}`, 200],
  [
    'a column with SQL in it',
    `/rest/v1/characters?${encodeURIComponent('key"; drop table x; --')}=eq.1`,
    400,
  ],
  [
    'a selected column with SQL in it',
    `/rest/v1/characters?select=${encodeURIComponent('id,(select 1)')}`,
    400,
  ],
  ['an own name with SQL in it', `/rest/v1/characters?select=${encodeURIComponent('a""b;--:id')}`, 200],
  [
    'a key of a document with SQL in it',
    `/rest/v1/lessons?${encodeURIComponent(`data->>${injection}`)}=eq.1`,
    200,
  ],
  ['an order with SQL in it', `/rest/v1/characters?order=${encodeURIComponent('id;drop table x')}`, 400],
  ['a limit that is no number', '/rest/v1/characters?limit=1;select', 400],
  ['an unknown operator', '/rest/v1/characters?id=exec.1', 400],
  ['an open bracket', '/rest/v1/characters?or=(id.eq.1', 400],
  ['an open quotation mark', '/rest/v1/characters?id=in.("a)', 400],
  ['brackets without end', `/rest/v1/characters?or=${'('.repeat(2000)}${')'.repeat(2000)}`, 400],
  [
    'groups in groups without end',
    `/rest/v1/characters?or=${'(and'.repeat(1000)}(id.eq.1)${')'.repeat(1000)}`,
    400,
  ],
  ['a table of another schema', '/rest/v1/auth.users', 404],
  ['a table outside the schema by path', '/rest/v1/../auth/users', 404],
  ['a name of the language itself', '/rest/v1/__proto__', 404],
  ['a function of the language itself', '/functions/v1/constructor', 404, { method: 'POST' }],
  ['an address that cannot be decoded', '/rest/v1/%E0%A4%A', 400],
  ['a null byte in a value', '/rest/v1/characters?id=eq.%00', 400],
  ['a null byte in an own name', '/rest/v1/characters?select=%00:id', 400],
  [
    'tables in tables without end',
    `/rest/v1/lessons?select=${'lesson_videos(lessons('.repeat(8)}id${'))'.repeat(8)}`,
    400,
  ],
  ['half a character', '/rest/v1/characters?id=eq.%ED%A0%80', 200],
  ['a file above the folder', '/storage/v1/object/public/word-media/..%2f..%2f..%2fpackage.json', 404],
  [
    'a file above the folder, doubly',
    '/storage/v1/object/public/word-media/%2e%2e/%2e%2e/characters.json',
    404,
  ],
  ['a bucket above the folder', '/backend/media/..%2f/characters.json', 404],
  ['a hidden file', '/backend/media/word-media/.env', 404],
  ['a stream above the folder', '/backend/streams/..%2f..%2fcharacters.json', 404],
  ['a null byte in a path', '/backend/media/word-media/a%00.png', 404],
])('%s', async (_, path, status, ...[init]) => {
  const answer = await ask(path, init)
  const text = await answer.text()
  expect([answer.status, text.slice(0, 300)]).toEqual([status, expect.any(String)])
  if (answer.status >= 400) expect(JSON.parse(text)).toBeTruthy()
})

test('a body of 70 MB costs its own request alone', async () => {
  const post = (body: string) => ask('/rest/v1/user_reviews', { method: 'POST', body })
  await post('x'.repeat(70_000_000)).catch(() => {})
  expect((await post('"x"')).status).toBe(400)
})

test.each<[string, string, string, unknown, number]>([
  ['no JSON', 'POST', '/rest/v1/user_reviews', '{"a":', 400],
  ['a text for a row', 'POST', '/rest/v1/user_reviews', '"x"', 400],
  ['a list with a number', 'POST', '/rest/v1/user_reviews', '[{}, 1]', 400],
  ['a column that does not exist', 'POST', '/rest/v1/user_reviews', { 'id") values (1); --': 1 }, 400],
  ['a wrong type', 'POST', '/rest/v1/user_reviews', { srs_stage: { a: 1 } }, 400],
  ['a number beyond its type', 'POST', '/rest/v1/user_reviews', { srs_stage: 1e30 }, 400],
  ['a null byte', 'POST', '/rest/v1/user_reviews', '{"word_media_key":"\\u0000"}', 400],
  ['an oversized body', 'POST', '/rest/v1/user_reviews', `{"status":"${'x'.repeat(5_000_000)}"}`, 413],
  [
    'a document as deep as a well',
    'POST',
    '/rest/v1/user_content_progress',
    `{"metadata":${'['.repeat(100_000)}${']'.repeat(100_000)}}`,
    400,
  ],
  ['another owner', 'PATCH', `/rest/v1/user_content_progress?id=not.is.null`, { user_id: null }, 204],
  ['an unknown method', 'PUT', '/rest/v1/user_reviews', {}, 405],
  ['arguments as a list', 'POST', '/rest/v1/rpc/get_user_streak_data', [1], 400],
  [
    'an argument of the wrong type',
    'POST',
    '/rest/v1/rpc/get_user_streak_data',
    { p_user_id: injection },
    400,
  ],
  [
    'a date that does not exist',
    'POST',
    '/rest/v1/rpc/get_monthly_activity_calendar',
    { p_user_id: '', p_year: 1, p_month: 99 },
    400,
  ],
  ['a trigger called as a procedure', 'POST', '/rest/v1/rpc/take_push_token', {}, 404],
  ['metadata that is no object', 'POST', '/auth/v1/signup', { data: 'x' }, 400],
  ['metadata with a null byte', 'POST', '/auth/v1/signup', { data: { name: '\0' } }, 400],
  ['metadata with half a character', 'POST', '/auth/v1/signup', { data: { name: '\ud83d' } }, 400],
  ['a sign-up with a password', 'POST', '/auth/v1/signup', { email: 'a@b.c', password: 'x' }, 422],
  [
    'a spoilt refresh token',
    'POST',
    '/auth/v1/token?grant_type=refresh_token',
    { refresh_token: 'a.b' },
    400,
  ],
  [
    'a refresh token that is no text',
    'POST',
    '/auth/v1/token?grant_type=refresh_token',
    { refresh_token: { a: 1 } },
    400,
  ],
  [
    'a forged identity',
    'POST',
    '/auth/v1/token?grant_type=id_token',
    { provider: 'google', id_token: 'e30.e30.x' },
    400,
  ],
  [
    'a learner as administrator',
    'DELETE',
    '/auth/v1/admin/users/11111111-1111-4111-8111-111111111111',
    undefined,
    403,
  ],
  ['a function without fields', 'POST', '/functions/v1/word-translation', '[]', 400],
  ['a stream that does not exist', 'POST', '/functions/v1/mux-playback-token', { playbackId: '../x' }, 404],
  ['a ready-made account outside test mode', 'POST', '/functions/v1/qa-bootstrap-session', {}, 404],
])('%s', async (_, method, path, body, status) => {
  const answer = await ask(path, {
    method,
    body: typeof body === 'string' || body === undefined ? (body as string) : JSON.stringify(body),
    headers: { 'Content-Type': 'application/json' },
  })
  const text = await answer.text()
  expect([answer.status, text.slice(0, 300)]).toEqual([status, expect.any(String)])
  if (status >= 400) {
    const refusal = JSON.parse(text)
    expect(refusal.code ?? refusal.error).toBeTruthy()
  }
})

const post = async (path: string, body: unknown, method = 'POST') => {
  const headers = { 'Content-Type': 'application/json' }
  const answer = await ask(path, { method, headers, body: JSON.stringify(body) })
  return { status: answer.status, refusal: await answer.text() }
}

test.each<[string, string, string, (text: string) => object, string]>([
  [
    'name',
    'PATCH',
    '/rest/v1/user_profiles?id=not.is.null',
    (display_name) => ({ display_name }),
    'text_length',
  ],
  [
    "step's document",
    'POST',
    '/rest/v1/user_content_progress',
    (text) => ({ ...card('large'), metadata: { text } }),
    'document_size',
  ],
  [
    'transcript',
    'POST',
    '/rest/v1/conversation_sessions',
    (text) => ({ user_id: userId, transcript: [text] }),
    'document_size',
  ],
  ['account', 'POST', '/auth/v1/signup', (name) => ({ data: { name } }), 'Database error saving the account'],
])('a %s of 3 MB is refused', async (_, method, path, body, reason) => {
  const { status, refusal } = await post(path, body('x'.repeat(3_000_000)), method)
  expect(status).toBeGreaterThanOrEqual(400)
  expect(refusal).toContain(reason)
})

test('what is more than one learner can store is refused, and what makes room is not', async () => {
  const document = () => randomBytes(14_000).toString('base64')
  const path = '/rest/v1/conversation_sessions'
  const add = async (count: number) => {
    const rows = Array.from({ length: count }, () => ({ user_id: userId, transcript: document() }))
    const { status, refusal } = await post(path, rows)
    return status === 201 ? 'stored' : JSON.parse(refusal).code
  }
  expect([await add(6), await add(5), await add(1)]).toEqual(['54000', 'stored', '54000'])
  expect((await post(`${path}?id=not.is.null`, { transcript: null }, 'PATCH')).status).toBe(204)
  expect(await add(1)).toBe('stored')
})

test('a list of more than 1,000 keys is refused', async () => {
  const call = (keys: number) =>
    post('/rest/v1/rpc/get_drama_review_word_media_keys', { p_learning_item_ids: Array(keys).fill('x') })
  expect([(await call(1000)).status, (await call(1001)).status]).toEqual([200, 400])
})

test('a message without sense on a web socket only loses its answer', async () => {
  const address = `${server.url.replace('http', 'ws')}/realtime/v1/websocket?vsn=2.0.0&apikey=${anonKey}`
  const evil = { toString: 1, valueOf: 1 }
  const join = { config: { postgres_changes: [{ event: evil, schema: evil, table: evil }, null] } }
  for (const message of [null, 5, [], ['1', '1', 'a', 'phx_join', join], ['1', '1', evil, evil, evil]]) {
    const socket = new WebSocket(address)
    await new Promise((resolve) => socket.once('open', resolve))
    socket.send(JSON.stringify(message))
    const pong = new Promise((resolve) => socket.once('pong', resolve))
    socket.ping()
    await pong
    socket.terminate()
  }
  expect((await fetch(`${server.url}/backend/health`)).status).toBe(200)
})

test('another page may not ask for test identities', async () => {
  const answer = await fetch(`${server.url}/test-identity/token`, {
    method: 'POST',
    headers: { Origin: 'https://elsewhere.example' },
    body: JSON.stringify({ email: 'mina@test.example' }),
  })
  expect(answer.status).toBe(403)
})

test.each([
  'GET / HTTP/1.1\r\nHost: x\r\nContent-Length: -1\r\n\r\n',
  'nonsense\r\n\r\n',
  'GET /realtime/v1/websocket HTTP/1.1\r\nHost: x\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n\r\n',
])('a broken request only loses its connection: %j', async (text) => {
  const { hostname, port } = new URL(server.url)
  await new Promise<void>((resolve) => {
    const socket = connect(Number(port), hostname, () => socket.write(text))
    socket.on('data', () => socket.destroy())
    socket.on('error', () => {})
    socket.on('close', () => resolve())
  })
  expect((await fetch(`${server.url}/backend/health`)).status).toBe(200)
})

test('a client that breaks off in the middle is no failure of the backend', async () => {
  let printed = ''
  server.process.stderr!.on('data', (part) => {
    printed += part
  })
  const { hostname, port } = new URL(server.url)
  const head = (length: number) =>
    `POST /rest/v1/user_reviews HTTP/1.1\r\nHost: ${hostname}\r\nAuthorization: Bearer ${token}\r\nContent-Length: ${length}\r\n\r\n`
  for (const text of [`${head(99)}{"a"`, `${head(2)}{}`]) {
    await new Promise<void>((resolve) => {
      const socket = connect(Number(port), hostname, () => socket.write(text, () => socket.resetAndDestroy()))
      socket.on('close', () => resolve())
    })
  }
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect((await fetch(`${server.url}/backend/health`)).status).toBe(200)
  expect(printed).toBe('')
})

test.each([
  [{ host: 'rebound.example' }, 403],
  [{ host: 'localhost.rebound.example:8090' }, 403],
  [{ origin: 'https://foreign.example' }, 403],
  [{ origin: 'http://203.0.113.7' }, 403],
  [{ origin: 'null' }, 403],
  [{ origin: 'http://localhost:3000' }, 200],
  [{ host: '192.168.1.20:8090', origin: 'http://192.168.1.20:8090' }, 200],
])('a request with %j gets %i', async (headers, status) => {
  const answered = await new Promise((resolve) =>
    get(`${server.url}/backend/health`, { headers }, (answer) => resolve(answer.resume().statusCode)),
  )
  expect(answered).toBe(status)
})

test.each([
  'id,scenes(courses(scenes(id)))',
  `id,${Array.from({ length: 9 }, (_, place) => `s${place}:scenes(id)`)}`,
])('embeds that multiply the rows are refused: %s', async (select) => {
  expect((await service.from('courses').select('id,scenes(id)')).status).toBe(200)
  expect((await service.from('courses').select(select)).status).toBe(400)
})
