type Value = string | boolean
type File = { key?: string; entries: Map<string, Value> }

const mockFiles = new Map<string, File>()
let mockBreakAt: string | undefined

jest.mock('react-native-mmkv', () => ({
  existsMMKV: (id: string) => mockFiles.has(id),
  deleteMMKV: (id: string) => mockFiles.delete(id),
  createMMKV: ({ id, encryptionKey }: { id: string; encryptionKey?: string }) => {
    if (mockBreakAt === id && encryptionKey) throw new Error('the phone is switched off')
    const file = mockFiles.get(id) ?? { key: encryptionKey, entries: new Map<string, Value>() }
    // A file that is opened with another key than it was written with is lost.
    if (file.key !== encryptionKey) file.entries.clear()
    file.key = encryptionKey
    mockFiles.set(id, file)
    const read = (type: string) => (key: string) => {
      const value = file.entries.get(key)
      return typeof value === type ? value : undefined
    }
    return {
      getString: read('string'),
      getBoolean: read('boolean'),
      set: (key: string, value: Value) => file.entries.set(key, value),
      remove: (key: string) => file.entries.delete(key),
      getAllKeys: () => [...file.entries.keys()],
    }
  },
}))

function openAsAfterAStart() {
  jest.resetModules()
  const { openStore } = require('./index.ts') as typeof import('./index')
  return openStore('session', { encrypted: true, wasPlain: true })
}

beforeEach(() => {
  mockFiles.clear()
  mockBreakAt = undefined
  mockFiles.set('session', {
    entries: new Map<string, Value>([
      ['token', 'secret'],
      ['moved', true],
    ]),
  })
})

test('a store that was plain is encrypted with all it holds', () => {
  for (const _start of [1, 2]) {
    const store = openAsAfterAStart()
    expect([store.getString('token'), store.getBoolean('moved')]).toEqual(['secret', true])
  }
  expect([...mockFiles.values()].every(({ key }) => key)).toBe(true)
  openAsAfterAStart().remove('token')
  expect(openAsAfterAStart().getString('token')).toBeUndefined()
})

test('nothing is lost when the phone is switched off in between', () => {
  mockBreakAt = 'session'
  expect(openAsAfterAStart).toThrow('switched off')
  mockBreakAt = undefined
  expect(openAsAfterAStart().getString('token')).toBe('secret')
})
