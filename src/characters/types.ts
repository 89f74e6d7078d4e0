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
