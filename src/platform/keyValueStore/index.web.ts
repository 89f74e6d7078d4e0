import type { ClearStores, KeyValueStore, OpenStore, StoredValue } from './types'
import { withOverflow } from './withOverflow'

/**
 * A browser offers no better place than its local storage, and no encryption that the page itself could not
 * undo. An entry's name is "<store>/<key>", its value begins with the type: "s:", "n:" or "b:".
 */
const stores = new Map<string, KeyValueStore>()

function browserStorage(): Storage | undefined {
  try {
    const storage = globalThis.localStorage
    storage?.getItem('')
    return storage
  } catch {
    return undefined
  }
}

/** Stands in where storage is blocked: the app works, and forgets when it is closed. */
function memoryStorage(): Storage {
  const entries = new Map<string, string>()
  return {
    get length() {
      return entries.size
    },
    key: (index) => [...entries.keys()][index] ?? null,
    getItem: (key) => entries.get(key) ?? null,
    setItem: (key, value) => void entries.set(key, value),
    removeItem: (key) => void entries.delete(key),
    clear: () => entries.clear(),
  }
}

const storage = browserStorage() ?? memoryStorage()

const TYPE_MARKS = { string: 's:', number: 'n:', boolean: 'b:' } as const

const entryNames = () => Array.from({ length: storage.length }, (_, index) => storage.key(index) ?? '')

export const openStore: OpenStore = (id) => {
  const known = stores.get(id)
  if (known) return known
  const prefix = `${id}/`
  const read = (key: string, type: keyof typeof TYPE_MARKS) => {
    const entry = storage.getItem(prefix + key)
    return entry?.startsWith(TYPE_MARKS[type]) ? entry.slice(2) : undefined
  }
  const keys = () =>
    entryNames()
      .filter((name) => name.startsWith(prefix))
      .map((name) => name.slice(prefix.length))
  const store = withOverflow({
    getString: (key) => read(key, 'string'),
    getNumber: (key) => {
      const value = read(key, 'number')
      return value === undefined ? undefined : Number(value)
    },
    getBoolean: (key) => {
      const value = read(key, 'boolean')
      return value === undefined ? undefined : value === 'true'
    },
    set: (key, value) =>
      storage.setItem(
        prefix + key,
        TYPE_MARKS[typeof value as keyof typeof TYPE_MARKS] + String(value satisfies StoredValue),
      ),
    remove: (key) => storage.removeItem(prefix + key),
    keys,
    clear: () => {
      for (const key of keys()) storage.removeItem(prefix + key)
    },
  })
  stores.set(id, store)
  return store
}

export const clearStores: ClearStores = (except) => {
  const stored = entryNames().flatMap((name) => /^([^/]+)\//.exec(name)?.[1] ?? [])
  for (const id of new Set([...stored, ...stores.keys()])) if (id !== except) openStore(id).clear()
}
