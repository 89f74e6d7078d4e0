import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv'
import { buildEnv, getAppEnvironment } from '@/core/buildEnv'
import type { KeyValueStore, OpenStore } from './types'
import { withOverflow } from './withOverflow'

const DEVELOPMENT_KEY = 'not-secret-development-key'
const stores = new Map<string, KeyValueStore>()

function encryptionKey(): string {
  const key = buildEnv.storeEncryptionKey
  if (key.length > 16 && key.length <= 32) return key
  const environment = getAppEnvironment()
  if (!key && (environment === 'development' || environment === 'e2e')) return DEVELOPMENT_KEY
  throw new Error(
    'EXPO_PUBLIC_STORE_ENCRYPTION_KEY must hold 17 to 32 characters in a release build: it encrypts what the app keeps on the phone.',
  )
}

const openEncrypted = (id: string) =>
  createMMKV({ id, encryptionKey: encryptionKey(), encryptionType: 'AES-256' })

/**
 * A plain file can't be opened with a key, so its texts and switches wait in an encrypted store while the
 * file is made anew. A start that was cut off in between continues from there.
 */
function openFormerlyPlain(id: string): MMKV {
  const staging = openEncrypted(`${id}-takeover`)
  if (staging.getBoolean('done')) return openEncrypted(id)

  if (!staging.getBoolean('staged')) {
    if (existsMMKV(id)) {
      const plain = createMMKV({ id })
      for (const key of plain.getAllKeys()) {
        const value = plain.getString(key)
        if (value) staging.set(`text:${key}`, value)
        else if (plain.getBoolean(key)) staging.set(`on:${key}`, true)
      }
    }
    staging.set('staged', true)
  }
  if (existsMMKV(id)) deleteMMKV(id)
  const store = openEncrypted(id)
  for (const key of staging.getAllKeys()) {
    if (key.startsWith('text:')) store.set(key.slice(5), staging.getString(key) ?? '')
    if (key.startsWith('on:')) store.set(key.slice(3), true)
  }
  staging.set('done', true)
  for (const key of staging.getAllKeys()) if (key !== 'done') staging.remove(key)
  return store
}

export const openStore: OpenStore = (id, { encrypted = false, wasPlain = false } = {}) => {
  const known = stores.get(id)
  if (known) return known
  const mmkv = !encrypted ? createMMKV({ id }) : wasPlain ? openFormerlyPlain(id) : openEncrypted(id)
  const store = withOverflow({
    getString: (key) => mmkv.getString(key),
    getNumber: (key) => mmkv.getNumber(key),
    getBoolean: (key) => mmkv.getBoolean(key),
    set: (key, value) => mmkv.set(key, value),
    remove: (key) => {
      mmkv.remove(key)
    },
    keys: () => mmkv.getAllKeys(),
    clear: () => mmkv.clearAll(),
  })
  stores.set(id, store)
  return store
}
