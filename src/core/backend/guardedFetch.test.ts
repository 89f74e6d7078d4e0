/** @jest-environment node */
import { createClient, type SupabaseClient } from '@supabase/supabase-js'
import { isConnectionFailure, isFinal } from '@/core/connectionFailure'
import { network } from '@/platform/network'
import { guardedFetch } from './guardedFetch'

const PAGE = '<html>Access denied</html>'

/** A client whose stored token has ended, behind a backend that gives one answer to everything. */
function clientBehind(answer: () => Promise<Response>, isUnrenewed = false) {
  const session = { access_token: 'old', refresh_token: 'r', expires_at: 1, user: { id: 'a' } }
  const stored = new Map([['session', JSON.stringify(session)]])
  const send = jest.fn(answer)
  const client = createClient('http://backend', 'key', {
    auth: {
      storageKey: 'session',
      autoRefreshToken: false,
      storage: {
        getItem: (key) => stored.get(key) ?? null,
        setItem: (key, value) => void stored.set(key, value),
        removeItem: (key) => void stored.delete(key),
      },
    },
    realtime: { transport: class {} as never },
    global: { fetch: guardedFetch(send, () => isUnrenewed) },
  })
  return { client, send, stored }
}

const answering = (status: number, body: unknown) => async () =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status })

async function settled<T>(work: PromiseLike<T>): Promise<T> {
  const result = Promise.resolve(work)
  await jest.advanceTimersByTimeAsync(120_000)
  return result
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

test.each([
  [429, { error_code: 'over_request_rate_limit' }, true],
  [408, '', true],
  [403, PAGE, true],
  [403, { message: 'Forbidden' }, true],
  [200, { portal: 'Please log in' }, true],
  [400, { error_code: 'refresh_token_not_found' }, false],
])('a renewal that is answered with %s %j keeps the session: %s', async (status, body, isKept) => {
  const { client, stored } = clientBehind(answering(status, body))
  await settled(client.auth.getSession())
  expect(stored.has('session')).toBe(isKept)
})

test.each([
  [403, PAGE, true],
  [200, PAGE, true],
  [200, '[{"id": 1}, {"i', true],
  [200, '[{"id": 1}]', false],
  [429, { message: 'Slow down' }, true],
  [503, { message: 'Overloaded' }, true],
  [500, { code: 'XX000', message: 'internal error' }, false],
  [403, { code: '42501', message: 'permission denied' }, false],
])('a procedure that is answered with %s %j has lost its connection: %s', async (status, body, isLost) => {
  const { client, stored } = clientBehind(answering(status, body))
  stored.clear()
  expect(isConnectionFailure((await settled(client.rpc('anything'))).error)).toBe(isLost)
})

test('a read that hangs ends, and is not sent again', async () => {
  const { client, stored, send } = clientBehind(() => new Promise(() => {}))
  stored.clear()
  expect(isConnectionFailure((await settled(client.from('tags').select())).error)).toBe(true)
  expect(send).toHaveBeenCalledTimes(1)
})

test.each<[string, (client: SupabaseClient) => PromiseLike<{ error: unknown }>]>([
  ['an edge function', (client) => client.functions.invoke('anything')],
  ['a read', (client) => client.from('tags').select()],
])('%s that hangs when the device goes offline ends soon, and for good', async (_, ask) => {
  const listen = jest.spyOn(network, 'onChange')
  const { client, stored } = clientBehind(() => new Promise(() => {}))
  stored.clear()
  const answered = jest.fn()
  void ask(client).then(answered)
  await jest.advanceTimersByTimeAsync(1000)
  for (const [hear] of listen.mock.calls) hear(false)
  await jest.advanceTimersByTimeAsync(5000)
  expect(isFinal(answered.mock.calls[0]?.[0].error)).toBe(true)
})

const lost = () => Promise.reject(new TypeError('Failed to fetch'))

test.each([
  ['begins offline is not sent again', [false], 1],
  ['loses its connection is, also while there is none', [true, false], 4],
])('a read that %s', async (_, online, times) => {
  const isOnline = jest.spyOn(network, 'isOnline').mockReturnValue(online.at(-1)!)
  isOnline.mockReturnValueOnce(online[0]!)
  const { client, stored, send } = clientBehind(lost)
  stored.clear()
  const { error } = await settled(client.from('tags').select())
  isOnline.mockRestore()
  expect(send).toHaveBeenCalledTimes(times)
  expect(isFinal(error)).toBe(true)
})

test('an ended token is renewed when the connection is back, however long it was gone', async () => {
  const isOnline = jest.spyOn(network, 'isOnline').mockReturnValue(false)
  const reconnects = jest.spyOn(network, 'onReconnect')
  const { client, send } = clientBehind(lost)
  const answered = jest.fn()
  void client.auth.getSession().then(answered)
  await jest.advanceTimersByTimeAsync(14_000)
  // The device sleeps, and no timer runs.
  jest.setSystemTime(Date.now() + 3_600_000)
  send.mockImplementation(
    answering(200, { access_token: 'new', refresh_token: 's', expires_in: 3600, user: {} }),
  )
  isOnline.mockRestore()
  for (const [hear] of reconnects.mock.calls) hear()
  await jest.advanceTimersByTimeAsync(1000)
  expect(answered.mock.calls[0]?.[0].data.session.access_token).toBe('new')
})

test.each([
  ['rpc/get_due_reviews', 2],
  ['functions/word-translation', 2],
  ['rpc/record_ending', 1],
])('%s goes out %s times when its answers are lost: only what reads may', async (address, times) => {
  const { client, stored, send } = clientBehind(lost)
  stored.clear()
  const [service, name] = address.split('/') as [string, string]
  const { error } = await settled<{ error: unknown }>(
    service === 'rpc' ? client.rpc(name) : client.functions.invoke(name),
  )
  expect(send).toHaveBeenCalledTimes(times)
  expect(isConnectionFailure(error)).toBe(true)
})

test('a learner whose token could not be renewed gets no empty list as a visitor', async () => {
  const { client } = clientBehind(answering(200, []), true)
  const { data, error } = await settled(client.from('user_reviews').select())
  expect([data, isConnectionFailure(error)]).toEqual([null, true])
})

test("a device whose clock is hours ahead of the backend's renews no session that has just begun", async () => {
  const session = {
    access_token: 'a.b.c',
    refresh_token: 'r',
    token_type: 'bearer',
    expires_in: 3600,
    expires_at: Math.floor(Date.now() / 1000) - 7200,
    user: { id: 'a' },
  }
  const { client, stored, send } = clientBehind(answering(200, session))
  stored.clear()
  await settled(client.auth.signInAnonymously())
  send.mockClear()
  await settled(client.from('tags').select())
  await settled(client.from('tags').select())
  expect(send.mock.calls.map(([input]: [unknown?]) => String(input))).toEqual(
    Array(2).fill('http://backend/rest/v1/tags?select=*'),
  )
})
