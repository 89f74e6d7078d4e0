import { buildCharacterAccessState } from '@/characters/characterAccess'
import type { CharacterUnlockGrant } from '@/characters/types'
import type { Character } from '@/core/records/character'
import type { StreakData } from '@/learner/streakTypes'
import { getJustUnlockedMilestone } from './characterMilestones'

type Access = { characters: readonly Character[]; grants: readonly CharacterUnlockGrant[] }

const isLockedAt = ({ characters, grants }: Access, id: string, streak: number) =>
  buildCharacterAccessState({ characters, grants, currentStreak: streak }).characterAccess.some(
    (one) => one.id === id && one.isLocked,
  )

/**
 * The character whom today's activity has unlocked. Some rules ask for more than the milestone's days, and a
 * grant or a longer streak may have unlocked the character before: then there is nobody to introduce.
 */
export function findNewTutor(access: Access, streak: StreakData | null): Character | null {
  if (!streak?.todayHasActivity || streak.longestStreak > streak.currentStreak) return null
  const milestone = getJustUnlockedMilestone(access.characters, streak.currentStreak)
  const character = access.characters.find(({ key }) => key === milestone?.characterKey)
  if (!character) return null
  const wasLocked = isLockedAt(access, character.id, streak.currentStreak - 1)
  return wasLocked && !isLockedAt(access, character.id, streak.currentStreak) ? character : null
}
