import type { NpcReactionType } from '@/core/records/character'

/** One permission to use a locked character. */
export type CharacterUnlockGrant = {
  id: string
  characterId: string
  sourceType: string | null
  grantedAt: string | null
  startsAt: string | null
  expiresAt: string | null
  revokedAt: string | null
  metadata: Record<string, unknown>
}

export type NpcReactionEvent = {
  type: NpcReactionType
  dialogue: string
  /** Milliseconds; tells two events of one type apart. */
  timestamp: number
}

export type NpcReactionConfig = { characterName: string; characterKey: string; language: string }
