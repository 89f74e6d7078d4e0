export type CharacterUnlockPolicy =
  | { type: 'none' }
  | { type: 'grant' }
  | { type: 'manual' }
  | { type: 'streak'; days: number }
  | { type: 'any' | 'all'; rules: CharacterUnlockPolicy[] }

/** One character of the roster. */
export type Character = {
  id: string
  key: string
  koreanName?: string
  romanName?: string
  age?: number
  description?: string
  onboardingDescription?: string
  onboardingDescriptionI18n?: Record<string, string>
  tags: string[]
  thumbnailBackgroundColor?: string
  imageUrl?: string
  unlockPolicy?: CharacterUnlockPolicy | null
  unlockStreakDays?: number | null
  displayOrder: number
  isActive: boolean
  isOnboardingVisible: boolean
}

export type CharacterAccessItem = Character & { isLocked: boolean }

export const NPC_REACTION_TYPES = [
  'lesson_start',
  'teaching_start',
  'retry_start',
  'correct',
  'incorrect',
  'recovery',
  'milestone_50',
  'combo_3',
  'combo_5',
  'combo_10',
  'completion',
] as const

export type NpcReactionType = (typeof NPC_REACTION_TYPES)[number]
