import { createClient, type Session, type SupabaseClient, type User } from '@supabase/supabase-js'
import { AuthErrorHandler, type AuthNavigation } from '@/core/authErrorHandler'
import type { Database } from '@/core/database'
import { NoLocalSessionError } from '@/core/responseValidation'
import { SUPABASE_ANON_KEY, SUPABASE_URL } from '@/core/runtimeConfig'
import { readStoredSession, SupabaseMmkvStorage } from '@/core/supabaseMmkvStorage'
import { appState } from '@/platform/appState'
import { device } from '@/platform/device'
import { network } from '@/platform/network'
import { guardedFetch } from './guardedFetch'
import { outageWatch } from './outage'
import { refreshingFetch } from './refreshingFetch'

/** The client renews a token this long before its end. */
const RENEWAL_MS = 90_000

/** The client falls back on the public key when it can't renew the learner's token. */
function isUnrenewed(token: string): boolean {
  const endsAt = token === SUPABASE_ANON_KEY ? readStoredSession()?.expires_at : undefined
  return endsAt !== undefined && endsAt * 1000 - Date.now() < RENEWAL_MS
}

/** The one client of the process and the session it holds. */
export class BackendSession {
  private readonly client: SupabaseClient<Database>

  constructor() {
    this.client = createClient<Database>(SUPABASE_URL, SUPABASE_ANON_KEY, {
      auth: {
        storage: SupabaseMmkvStorage,
        autoRefreshToken: true,
        persistSession: true,
        detectSessionInUrl: false,
      },
      global: {
        fetch: refreshingFetch(
          () => this.client,
          outageWatch(
            () => this.client,
            guardedFetch(
              (input, init) => fetch(input, init),
              (token) => {
                if (!isUnrenewed(token)) return false
                this.renewAtOnce()
                return true
              },
            ),
          ),
        ),
      },
    })
    network.onReconnect(() => this.renewAtOnce())
    // A browser's client sees by itself when its page is hidden.
    if (device.os !== 'web') {
      appState.on((state) => {
        if (state === 'active') void this.client.auth.startAutoRefresh()
        else if (state === 'background') void this.client.auth.stopAutoRefresh()
      })
    }
  }

  /** Else the client leaves a token that it could not renew for a minute, and fails whatever needs it. */
  private renewAtOnce(): void {
    Object.assign(this.client.auth, { lastRefreshFailure: null })
  }

  getClient(): SupabaseClient<Database> {
    return this.client
  }

  /** Null when nobody is signed in. An authentication error signs out, and is thrown all the same. */
  async getSession(): Promise<Session | null> {
    return AuthErrorHandler.wrapApiCall(async () => {
      const { data, error } = await this.client.auth.getSession()
      if (error) throw error
      return data.session
    })
  }

  async getCurrentUser(): Promise<User | null> {
    return (await this.getSession())?.user ?? null
  }

  async requireUser(): Promise<User> {
    const user = await this.getCurrentUser()
    if (!user) throw new NoLocalSessionError()
    return user
  }

  safeApiCall<T>(operation: () => Promise<T>, navigation?: AuthNavigation): Promise<T> {
    return AuthErrorHandler.wrapApiCall(operation, navigation)
  }
}
