import type { Character, CharacterUnlockPolicy } from '@/core/records/character'

export interface CharacterStreakMilestone {
  streakDay: number
  characterKey: string
}

function collectStreakUnlockDays(policy: CharacterUnlockPolicy | null | undefined): number[] {
  switch (policy?.type) {
    case 'streak':
      return policy.days > 0 ? [policy.days] : []
    case 'any':
    case 'all':
      return policy.rules.flatMap(collectStreakUnlockDays)
    default:
      return []
  }
}

function resolveCharacterMilestoneDay({ unlockPolicy, unlockStreakDays }: Character): number | null {
  const days = collectStreakUnlockDays(unlockPolicy)
  if (days.length > 0) return Math.min(...days)
  return unlockStreakDays && unlockStreakDays > 0 ? unlockStreakDays : null
}

/** The streak day that stands for each character, the earliest first. */
function getCharacterStreakMilestones(characters: readonly Character[]): CharacterStreakMilestone[] {
  return characters
    .map((character) => ({ character, streakDay: resolveCharacterMilestoneDay(character) }))
    .filter((one): one is { character: Character; streakDay: number } => one.streakDay !== null)
    .sort((a, b) => a.streakDay - b.streakDay || a.character.displayOrder - b.character.displayOrder)
    .map(({ character, streakDay }) => ({ streakDay, characterKey: character.key }))
}

export const getJustUnlockedMilestone = (
  characters: readonly Character[],
  streak: number,
): CharacterStreakMilestone | null =>
  getCharacterStreakMilestones(characters).find(({ streakDay }) => streakDay === streak) ?? null

/** The milestones of the seven days from `start` on. */
export const getMilestonesInWindow = (
  characters: readonly Character[],
  start: number,
): CharacterStreakMilestone[] =>
  getCharacterStreakMilestones(characters).filter(
    ({ streakDay }) => streakDay >= start && streakDay <= start + 6,
  )
