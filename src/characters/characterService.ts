import { readRows } from '@/core/readRows'
import type { Character } from '@/core/records/character'
import { anything } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { toCharacter, toGrant } from './services/characterRows'
import type { CharacterUnlockGrant } from './types'

const ROSTER_MS = 300_000
const GRANTS_MS = 5000

/** The character a learner studies with until they choose another. */
export const DEFAULT_CHARACTER_KEY = 'do_min'

type Load<T> = { startedAt: number; result: Promise<T> }
type Query = Parameters<typeof readRows>[1]

async function rowsOf<T>(query: Query, toRecord: (row: unknown) => T | null): Promise<T[]> {
  const rows = await readRows(anything, query, 'CharacterService')
  return rows.map(toRecord).filter((record) => record !== null)
}

class CharacterServiceClass {
  private readonly loads = new Map<string, Load<unknown>>()

  /** In display order. */
  getActiveCharacters(): Promise<Character[]> {
    return this.share('roster', ROSTER_MS, () =>
      rowsOf(
        SupabaseService.getClient()
          .from('characters')
          .select('*')
          .eq('is_active', true)
          .order('display_order', { ascending: true }),
        toCharacter,
      ),
    )
  }

  /** The newest first, without those taken back. */
  getUserCharacterUnlockGrants(userId: string): Promise<CharacterUnlockGrant[]> {
    return this.share(`grants ${userId}`, GRANTS_MS, () =>
      rowsOf(
        SupabaseService.getClient()
          .from('user_character_unlock_grants')
          .select('*')
          .eq('user_id', userId)
          .is('revoked_at', null)
          .order('granted_at', { ascending: false }),
        toGrant,
      ),
    )
  }

  /** One load serves everybody who asks meanwhile and shortly after. A failure is not kept. */
  private share<T>(key: string, lifetimeMs: number, load: () => Promise<T>): Promise<T> {
    const held = this.loads.get(key)
    if (held && Date.now() - held.startedAt < lifetimeMs) return held.result as Promise<T>
    const fresh: Load<T> = { startedAt: Date.now(), result: load() }
    this.loads.set(key, fresh)
    fresh.result.catch(() => {
      if (this.loads.get(key) === fresh) this.loads.delete(key)
    })
    return fresh.result
  }
}

export const CharacterService = new CharacterServiceClass()
