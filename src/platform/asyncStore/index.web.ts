import { openStore } from '@/platform/keyValueStore'
import type { AsyncStore } from './types'

const store = openStore('async')

export const asyncStore: AsyncStore = {
  get: async (key) => store.getString(key) ?? null,
  set: async (key, value) => store.set(key, value),
  remove: async (key) => store.remove(key),
  clear: async () => store.clear(),
}
