import { isConnectionFailure } from '@/core/connectionFailure'
import { LoggerService } from '@/core/loggerService'
import type { UserProfile } from '@/core/recordSchemas'
import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { SupabaseService } from '@/core/supabaseService'
import { nextChance, untilFetched } from '@/core/untilFetched'
import { useAppStore } from '@/core/useAppStore'
import { waitingProfileChanges } from '@/learner/profileChanges'
import { buildCharacterAccessState, normalizeCharacterSelectionForBootstrap } from './characterAccess'
import { CharacterService, DEFAULT_CHARACTER_KEY } from './characterService'
import { useCharacterStore } from './useCharacterStore'

const CATEGORY = 'AuthStateManager'

/** A new account has no streak yet, and an old one may hold a plain number. */
function streakOf({ streak }: UserProfile): { currentStreak: number; longestStreak: number } {
  if (typeof streak === 'number') return { currentStreak: streak, longestStreak: streak }
  return { currentStreak: streak?.current ?? 0, longestStreak: streak?.longest ?? 0 }
}

/**
 * Brings the selected character in line with the profile and with what the learner may use. The sign-in waits for it,
 * but not for the network: after a lost connection this goes on in the background.
 */
export async function normalizeCharacterSelection(userId: string, isAnonymous: boolean): Promise<void> {
  if (useAppStore.getState().userProfile?.id !== userId) {
    LoggerService.warn(
      CATEGORY,
      'Skipped character selection normalization because no user profile was loaded',
    )
    onceProfileIsThere(userId, () => void normalizeCharacterSelection(userId, isAnonymous).catch(warn))
    return
  }
  const attempt = () => normalize(userId, isAnonymous)
  await attempt().catch((error: unknown) => {
    if (!isConnectionFailure(error)) throw error
    void nextChance()
      .then(() => untilFetched(attempt))
      .catch(warn)
  })
}

const warn = (reason: unknown) =>
  LoggerService.warn(CATEGORY, 'Character selection was not normalized', { error: reason })

/** Forgotten when somebody else, or nobody, is signed in. */
function onceProfileIsThere(userId: string, task: () => void): void {
  const stop = useAppStore.subscribe(({ userProfile }) => {
    const isGone = readStoredSession()?.user.id !== userId
    if (!isGone && userProfile?.id !== userId) return
    stop()
    if (!isGone) task()
  })
}

async function normalize(userId: string, isAnonymous: boolean): Promise<void> {
  const [characters, grants] = await Promise.all([
    CharacterService.getActiveCharacters(),
    isAnonymous ? [] : CharacterService.getUserCharacterUnlockGrants(userId),
  ])
  // Only now: the learner may have chosen somebody while this was on its way.
  const profile = useAppStore.getState().userProfile
  if (profile?.id !== userId) return
  const profileCharacterId =
    waitingProfileChanges(userId).selected_character_id ?? profile.selected_character_id

  const { accessibleCharacters } = buildCharacterAccessState({ characters, grants, ...streakOf(profile) })
  const { setCharacterSelection } = useCharacterStore.getState()
  const { source, selectedCharacter } = normalizeCharacterSelectionForBootstrap({
    profileCharacterId,
    accessibleCharacters,
  })

  // Until onboarding has asked, the default serves and the profile stays as it is.
  if (!profile.onboarding_completed && source !== 'profile_match') {
    const character =
      accessibleCharacters.find(({ key }) => key === DEFAULT_CHARACTER_KEY) ?? accessibleCharacters[0]
    setCharacterSelection(character?.key ?? DEFAULT_CHARACTER_KEY, character?.id ?? null)
    LoggerService.info(
      CATEGORY,
      'Using default character selection while onboarding has not produced a required selection yet',
    )
    return
  }
  if (!selectedCharacter) {
    setCharacterSelection('', null)
    LoggerService.error(
      CATEGORY,
      'Failed to resolve a real accessible character during bootstrap normalization',
      undefined,
      { profileCharacterId, userId },
    )
    return
  }
  setCharacterSelection(selectedCharacter.key, selectedCharacter.id)
  if (source === 'profile_match') {
    LoggerService.info(CATEGORY, 'Character selection normalized from profile')
    return
  }

  LoggerService.warn(CATEGORY, 'Repairing invalid character selection during bootstrap', {
    previousCharacterId: profileCharacterId,
    nextCharacterId: selectedCharacter.id,
    userId,
  })
  const repaired = await SupabaseService.updateUserProfile({ selected_character_id: selectedCharacter.id })
  useAppStore.getState().setUserProfile(repaired)
}
