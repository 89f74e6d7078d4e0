import { LoggerService } from '@/core/loggerService'
import type { Character, CharacterAccessItem, CharacterUnlockPolicy } from '@/core/records/character'
import type { CharacterUnlockGrant } from './types'

type CharacterAccessInput = {
  characters: readonly Character[]
  grants: readonly CharacterUnlockGrant[]
  currentStreak?: number | null
  longestStreak?: number | null
}

type CharacterAccessState = {
  visibleCharacters: Character[]
  accessibleCharacters: Character[]
  accessibleCharacterIds: string[]
  characterAccess: CharacterAccessItem[]
}

function isActive({ startsAt, expiresAt, revokedAt }: CharacterUnlockGrant, now: number): boolean {
  if (revokedAt) return false
  return !(startsAt && Date.parse(startsAt) > now) && !(expiresAt && Date.parse(expiresAt) <= now)
}

const policyOf = ({ unlockPolicy, unlockStreakDays }: Character): CharacterUnlockPolicy =>
  unlockPolicy ??
  (unlockStreakDays && unlockStreakDays > 0 ? { type: 'streak', days: unlockStreakDays } : { type: 'none' })

function holds(policy: CharacterUnlockPolicy, hasGrant: boolean, streak: number): boolean {
  switch (policy.type) {
    case 'streak':
      return hasGrant || streak >= policy.days
    case 'grant':
    case 'manual':
      return hasGrant
    case 'any':
      return policy.rules.some((rule) => holds(rule, hasGrant, streak))
    case 'all':
      return policy.rules.every((rule) => holds(rule, hasGrant, streak))
    default:
      return true
  }
}

/** Who may be chosen, by grants and by the best streak a learner has had. */
export function buildCharacterAccessState(input: CharacterAccessInput): CharacterAccessState {
  const { characters, grants, currentStreak, longestStreak } = input
  const now = Date.now()
  const streak = Math.max(currentStreak ?? 0, longestStreak ?? 0)
  const granted = new Set(grants.filter((grant) => isActive(grant, now)).map((grant) => grant.characterId))

  const visibleCharacters = characters
    .filter((character) => character.isOnboardingVisible !== false)
    .sort((a, b) => a.displayOrder - b.displayOrder)
  const characterAccess = visibleCharacters.map((character) => ({
    ...character,
    isLocked: !holds(policyOf(character), granted.has(character.id), streak),
  }))
  const accessibleCharacters = visibleCharacters.filter((_, index) => !characterAccess[index]?.isLocked)
  return {
    visibleCharacters,
    accessibleCharacters,
    accessibleCharacterIds: accessibleCharacters.map(({ id }) => id),
    characterAccess,
  }
}

type NormalizedSelection = {
  source: 'profile_match' | 'profile_repaired_to_default_accessible' | 'unresolved_no_accessible_character'
  selectedCharacter: Character | null
}

export function normalizeCharacterSelectionForBootstrap({
  profileCharacterId,
  accessibleCharacters,
}: {
  profileCharacterId: string | null | undefined
  accessibleCharacters: readonly Character[]
}): NormalizedSelection {
  const match = accessibleCharacters.find(({ id }) => id === profileCharacterId)
  if (match) return { source: 'profile_match', selectedCharacter: match }
  const [first] = accessibleCharacters
  return first
    ? { source: 'profile_repaired_to_default_accessible', selectedCharacter: first }
    : { source: 'unresolved_no_accessible_character', selectedCharacter: null }
}

/** The selected character, or the first one when the selection names none of them. */
export function resolveSelectedCharacterWithFallback({
  characters,
  selectedCharacterKey,
  loggerContext,
}: {
  characters: readonly Character[]
  selectedCharacterKey: string | null | undefined
  loggerContext: string
}): Character | null {
  const selected = characters.find(({ key }) => key === selectedCharacterKey)
  const [first] = characters
  if (selected || !first) return selected ?? null
  LoggerService.warn(
    loggerContext,
    'Falling back to first character because bootstrap normalization did not resolve a selected character',
    { fallbackCharacterKey: first.key, selectedCharacterKey },
  )
  return first
}
