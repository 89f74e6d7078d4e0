import { openStore } from '@/platform/keyValueStore'
import {
  clearRoutePayloadMemoryForTests,
  clearRoutePayloadsForTests,
  consumeRoutePayload,
  peekRoutePayload,
  registerRoutePayload,
  releaseRoutePayload,
  sweepRoutePayloads,
} from './routePayloadRegistry'

const DAY = 86_400_000
const store = openStore('dede-vu-storage', { encrypted: true })
const keys = () => store.keys().filter((key) => key.startsWith('dede-vu-route-payload:payload-'))
const index = () => JSON.parse(store.getString('dede-vu-route-payload:index') ?? '[]')

beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 * DAY })
  clearRoutePayloadsForTests()
})
afterEach(() => jest.useRealTimers())

test('a payload is the same object until it is released', () => {
  const payload = { call: () => 'back' }
  const id = registerRoutePayload(payload)
  expect(peekRoutePayload(id)).toBe(payload)
  expect(peekRoutePayload(id)).toBe(payload)
  releaseRoutePayload(id)
  expect(peekRoutePayload(id)).toBeNull()
  expect(keys()).toEqual([])
  expect(index()).toEqual([])
})

test('after a restart the stored copy is read for exactly one day', () => {
  const id = registerRoutePayload({ lesson: 'a' })
  clearRoutePayloadMemoryForTests()
  jest.setSystemTime(Date.now() + DAY)
  const read = peekRoutePayload(id)
  expect(read).toEqual({ lesson: 'a' })
  expect(peekRoutePayload(id)).toBe(read)

  clearRoutePayloadMemoryForTests()
  jest.setSystemTime(Date.now() + 1)
  expect(peekRoutePayload(id)).toBeNull()
  expect(index()).toEqual([])
})

test.each(['not json', '"text"', '{"createdAt":1}', '{"createdAt":"1","payload":{}}'])(
  'a record that reads %s is dropped',
  (text) => {
    const id = registerRoutePayload({})
    clearRoutePayloadMemoryForTests()
    store.set(`dede-vu-route-payload:${id}`, text)
    expect(peekRoutePayload(id)).toBeNull()
    expect(keys()).toEqual([])
  },
)

test('what cannot be stored still reaches its route', () => {
  const circular: Record<string, unknown> = {}
  circular.self = circular
  const id = registerRoutePayload(circular)
  expect(consumeRoutePayload(id)).toBe(circular)
  expect(consumeRoutePayload(id)).toBeNull()
})

test('a start removes what is too old and keeps the rest', () => {
  registerRoutePayload('left behind')
  jest.setSystemTime(Date.now() + DAY + 1)
  const id = registerRoutePayload('still wanted')
  clearRoutePayloadMemoryForTests()
  sweepRoutePayloads()
  expect(index()).toEqual([id])
  expect(peekRoutePayload(id)).toBe('still wanted')
})
