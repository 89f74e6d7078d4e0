import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv'
import { buildEnv, getAppEnvironment } from '@/core/buildEnv'
import { updates } from '@/platform/updates'
import type { ClearStores, KeyValueStore, OpenStore } from './types'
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

let isKeyChecked = false

/**
 * With another key every store seems empty, and the first write makes it so. An update that was built with one fails
 * here, before anything is drawn, and the phone goes back to the script that it had.
 */
function checkKey(key: string) {
  if (isKeyChecked) return
  const checkSum = [...key].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 0)
  const marks = createMMKV({ id: 'encryption' })
  const known = marks.getNumber('check_sum')
  if (updates.isUpdate && known !== undefined && known !== checkSum)
    throw new Error('This update was built with another EXPO_PUBLIC_STORE_ENCRYPTION_KEY than the app')
  if (known !== checkSum) marks.set('check_sum', checkSum)
  isKeyChecked = true
}

function openEncrypted(id: string): MMKV {
  const key = encryptionKey()
  checkKey(key)
  return createMMKV({ id, encryptionKey: key, encryptionType: 'AES-256' })
}

/**
 * A plain file is encrypted where it lies. Its texts and switches wait in an encrypted store meanwhile: a start that
 * was cut off leaves a file of which nobody knows whether it is plain, and the next one makes it anew.
 */
function openFormerlyPlain(id: string): MMKV {
  const staging = openEncrypted(`${id}-takeover`)
  if (staging.getBoolean('done')) return openEncrypted(id)

  let store: MMKV
  if (staging.getBoolean('staged')) {
    // Only a file that this run hasn't opened may go: the library calls opened ones again.
    if (existsMMKV(id)) deleteMMKV(id)
    store = openEncrypted(id)
    for (const key of staging.getAllKeys()) {
      if (key.startsWith('text:')) store.set(key.slice(5), staging.getString(key) ?? '')
      if (key.startsWith('on:')) store.set(key.slice(3), true)
    }
  } else if (existsMMKV(id)) {
    store = createMMKV({ id })
    for (const key of store.getAllKeys()) {
      const value = store.getString(key)
      if (value) staging.set(`text:${key}`, value)
      else if (store.getBoolean(key)) staging.set(`on:${key}`, true)
    }
    staging.set('staged', true)
    store.encrypt(encryptionKey(), 'AES-256')
  } else {
    store = openEncrypted(id)
  }
  staging.set('done', true)
  for (const key of staging.getAllKeys()) if (key !== 'done') staging.remove(key)
  return store
}

/** The library can't tell which files there are. Each store is noted here with its first opening. */
const isEncrypted = createMMKV({ id: 'stores' })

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
  if (isEncrypted.getBoolean(id) !== encrypted) isEncrypted.set(id, encrypted)
  return store
}

export const clearStores: ClearStores = (except) => {
  for (const id of isEncrypted.getAllKeys())
    if (id !== except) openStore(id, { encrypted: isEncrypted.getBoolean(id) }).clear()
}
