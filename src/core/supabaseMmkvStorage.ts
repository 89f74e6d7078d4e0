import type { Session } from '@supabase/supabase-js'
import { LoggerService } from '@/core/loggerService'
import { CONFIGURED_SUPABASE_URL, SUPABASE_URL } from '@/core/runtimeConfig'
import { asyncStore } from '@/platform/asyncStore'
import { openStore } from '@/platform/keyValueStore'

const CATEGORY = 'SupabaseMmkvStorage'
const MIGRATED = '__supabase_auth_migrated_to_mmkv'
/** A start never waits longer than this for an older release's session. */
const MIGRATION_LIMIT_MS = 5000

/** Holds the session and nothing else. */
const store = openStore('supabase-auth', { encrypted: true, wasPlain: true })

/** The client names its keys after the address that it uses, which is another one on an emulator. */
const projectKeys = [CONFIGURED_SUPABASE_URL, SUPABASE_URL].flatMap((url) => {
  const label = /:\/\/([^.]*)\./.exec(url)?.[1]
  return label ? [`sb-${label}-auth-token`, `sb-${label}-auth-token-code-verifier`] : []
})

/** Where the client keeps its session, in this and in older releases. */
export const SESSION_KEYS: readonly string[] = [
  ...new Set([...projectKeys, 'sb-127-auth-token', 'sb-localhost-auth-token']),
]

export const hasStoredSession = (): boolean => SESSION_KEYS.some((key) => Boolean(store.getString(key)))

/** The session as it was stored last. Its token may have ended; who it belongs to has not changed. */
export function readStoredSession(): Session | null {
  for (const key of SESSION_KEYS) {
    try {
      const session = JSON.parse(store.getString(key) ?? 'null')
      if (typeof session?.user?.id === 'string') return session
    } catch {
      // Not a session: the next key may hold one.
    }
  }
  return null
}

export function forgetStoredSession(): void {
  for (const key of SESSION_KEYS) store.remove(key)
}

let migration: Promise<void> | undefined

/** Takes a session over from the store of an older release, once per install. */
export function migrateAuthFromAsyncStorage(): Promise<void> {
  migration ??= migrate().catch((error) => {
    migration = undefined
    throw error
  })
  return migration
}

async function migrate(): Promise<void> {
  if (store.getBoolean(MIGRATED)) return
  for (const key of SESSION_KEYS) {
    try {
      const value = await asyncStore.get(key)
      if (!value) continue
      // A session made in the meantime is the newer one.
      if (!store.getString(key)) store.set(key, value)
      await asyncStore.remove(key)
    } catch {
      LoggerService.warn(CATEGORY, 'Failed to migrate key', { value: key })
    }
  }
  store.set(MIGRATED, true)
  LoggerService.info(CATEGORY, 'Session keys moved to the session store')
}

function migrationOrLimit(): Promise<void> {
  return new Promise((resolve) => {
    const limit = setTimeout(resolve, MIGRATION_LIMIT_MS)
    migrateAuthFromAsyncStorage()
      .catch((error) => LoggerService.warn(CATEGORY, 'Migration startup failed', { error }))
      .finally(() => {
        clearTimeout(limit)
        resolve()
      })
  })
}

/** What the backend client keeps its session in. The first read waits until an older session is taken over. */
export const SupabaseMmkvStorage = {
  getItem(key: string): string | null | Promise<string | null> {
    const read = () => store.getString(key) ?? null
    return store.getBoolean(MIGRATED) ? read() : migrationOrLimit().then(read)
  },
  setItem(key: string, value: string): void {
    store.set(key, value)
  },
  removeItem(key: string): void {
    store.remove(key)
  },
}
