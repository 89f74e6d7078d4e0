import type { KeyValueStore, StoredValue } from './types'
import { withOverflow } from './withOverflow'

test('what a full device refuses is stored once there is room, whoever has made it', async () => {
  jest.useFakeTimers()
  const stored = new Map<string, StoredValue>()
  let isFull = true
  const device = {
    getString: (key: string) => stored.get(key),
    set(key: string, value: StoredValue) {
      if (isFull) throw new Error('full')
      stored.set(key, value)
    },
  } as unknown as KeyValueStore
  const store = withOverflow(device)
  store.set('session', 'new')
  expect([store.getString('session'), stored.size]).toEqual(['new', 0])
  await jest.advanceTimersByTimeAsync(60_000)
  isFull = false
  await jest.advanceTimersByTimeAsync(60_000)
  expect([...stored]).toEqual([['session', 'new']])
  expect(jest.getTimerCount()).toBe(0)
  jest.useRealTimers()
})
