/** @jest-environment node */
import { createClient, type SupabaseClient } from '@supabase/supabase-js'
import { network } from '@/platform/network'
import { guardedFetch } from './guardedFetch'
import { outageWatch, useOutage } from './outage'

/** What fails at first, the client tries four times in seven seconds. */
const GIVEN_UP_MS = 8000

type Backend = ReturnType<typeof setUp>

function setUp() {
  let answer = async () => new Response('[]')
  const send = jest.fn(() => answer())
  const client: SupabaseClient = createClient('http://backend', 'key', {
    auth: { persistSession: false, autoRefreshToken: false },
    realtime: { transport: class {} as never },
    global: {
      fetch: outageWatch(
        () => client,
        guardedFetch(send, () => false),
      ),
    },
  })
  const tellReconnect = jest.spyOn(network, 'tellReconnect').mockReset()
  return {
    client,
    tellReconnect,
    answerWith: (status: number | (() => number), body = '[]') => {
      answer = async () => new Response(body, { status: typeof status === 'number' ? status : status() })
    },
    asked: () => send.mock.calls.length,
    hang: () => {
      answer = () => new Promise(() => {})
    },
    lose: () => {
      answer = () => Promise.reject(new TypeError('Failed to fetch'))
    },
    /** How many requests go out in this time. */
    async count(ms: number) {
      send.mockClear()
      await jest.advanceTimersByTimeAsync(ms)
      return send.mock.calls.length
    },
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each([
  ['is busy', (backend: Backend) => backend.answerWith(429), true],
  ['is down behind its proxy', (backend: Backend) => backend.answerWith(503), true],
  ['answers with a page', (backend: Backend) => backend.answerWith(200, '<html>'), false],
  ["can't be reached", (backend: Backend) => backend.lose(), false],
])(
  'a backend that %s is asked little, and all who wait hear soon that it is back',
  async (_, fail, isRefused) => {
    const backend = setUp()
    fail(backend)
    for (const table of ['tags', 'lessons', 'courses']) void backend.client.from(table).select().then()
    await backend.count(GIVEN_UP_MS)
    expect(useOutage.getState().isRefused).toBe(isRefused)

    expect(await backend.count(60_000)).toBeLessThan(10)
    expect(backend.tellReconnect).not.toHaveBeenCalled()

    backend.answerWith(200)
    await backend.count(60_000)
    expect(backend.tellReconnect).toHaveBeenCalledTimes(1)
    expect(useOutage.getState().isRefused).toBe(false)
    expect(await backend.count(60_000)).toBe(0)
  },
)

test('a backend that is too busy for all who come back at once is left alone for longer and longer', async () => {
  const backend = setUp()
  const read = () => void backend.client.from('tags').select().then()
  backend.tellReconnect.mockImplementation(read)
  // Each read is refused as often as the client tries; the look after it is answered.
  backend.answerWith(() => (backend.asked() % 5 === 0 ? 200 : 503))
  read()
  await backend.count(600_000)
  expect(backend.tellReconnect.mock.calls.length).toBeLessThan(20)
})

test('a connection that is gone for a moment now and then is found again soon each time', async () => {
  const backend = setUp()
  for (let time = 1; time <= 4; time += 1) {
    backend.lose()
    void backend.client.from('tags').select().then()
    await backend.count(10_000)
    backend.answerWith(200)
    await backend.count(10_000)
    expect(backend.tellReconnect).toHaveBeenCalledTimes(time)
    await backend.count(80_000)
  }
})

test('a function that has failed once is not to blame when later the connection is', async () => {
  const listen = jest.spyOn(network, 'onChange')
  const backend = setUp()
  const refuse = async () => {
    backend.answerWith(500)
    await backend.client.functions.invoke('anything')
    expect(useOutage.getState().isRefused).toBe(true)
  }
  await refuse()
  backend.hang()
  void backend.client.from('tags').select().then()
  await backend.count(GIVEN_UP_MS * 2)
  expect(useOutage.getState().isRefused).toBe(false)

  await refuse()
  for (const [hear] of listen.mock.calls) hear(false)
  expect(useOutage.getState().isRefused).toBe(false)
})

test.each([
  ['a write', 503, (client: Backend['client']) => client.from('tags').insert({ id: 1 })],
  [
    'a read that the database itself refuses',
    400,
    (client: Backend['client']) => client.from('tags').select(),
  ],
])('%s is not sent again by itself', async (_, status, ask) => {
  const backend = setUp()
  backend.answerWith(status, '{"code": "X"}')
  void ask(backend.client).then()
  await backend.count(GIVEN_UP_MS)
  expect(await backend.count(60_000)).toBe(0)
})
