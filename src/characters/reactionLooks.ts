import type { NpcReactionType } from '@/core/records/character'

/** How long a reaction stays, in milliseconds. */
export const REACTION_DURATIONS: Record<NpcReactionType, number> = {
  lesson_start: 1800,
  teaching_start: 1800,
  retry_start: 1800,
  correct: 1500,
  incorrect: 2000,
  recovery: 2000,
  milestone_50: 2500,
  combo_3: 2300,
  combo_5: 2800,
  combo_10: 3500,
  completion: 3000,
}

type ReactionAccent = 'green' | 'red' | 'blue' | 'pink' | 'gold'

export const ACCENT_COLORS: Record<NpcReactionType, ReactionAccent> = {
  lesson_start: 'green',
  teaching_start: 'green',
  retry_start: 'green',
  correct: 'green',
  incorrect: 'red',
  recovery: 'green',
  milestone_50: 'blue',
  combo_3: 'pink',
  combo_5: 'pink',
  combo_10: 'gold',
  completion: 'gold',
}

export const ACCENT_HEX: Record<ReactionAccent, string> = {
  green: '#10B981',
  red: '#FF6B6B',
  blue: '#646DE2',
  pink: '#E980B4',
  gold: '#FFD700',
}
