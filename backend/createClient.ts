import { createClient as createSupabaseClient, type SupabaseClient } from '@supabase/supabase-js'
import WebSocket from 'ws'
import { fetchAtSameTime } from './clock'
import { anonKey } from './settings'

/** The app's own client, for tests and scripts that run in Node. Each has a session of its own. */
export function createClient(url: string, key = anonKey): SupabaseClient {
  return createSupabaseClient(url, key, {
    auth: { persistSession: false, autoRefreshToken: false, detectSessionInUrl: false },
    global: { fetch: fetchAtSameTime },
    realtime: { transport: WebSocket as never },
  })
}
