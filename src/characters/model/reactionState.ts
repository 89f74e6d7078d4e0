import type { NpcReactionType } from '@/core/records/character'

/** What the character has seen of the learner's answers. */
type ReactionState = {
  /** Right answers in a row. */
  comboCount: number
  lastCorrectIndex: number | null
  isAfterIncorrect: boolean
  isHalfwayShown: boolean
  hasMistakes: boolean
}

export type ReactionInput =
  | { kind: 'correct'; index: number; total: number; forceReaction?: boolean; chance: number }
  | { kind: 'incorrect' }

export const initialReactionState: ReactionState = {
  comboCount: 0,
  lastCorrectIndex: null,
  isAfterIncorrect: false,
  isHalfwayShown: false,
  hasMistakes: false,
}

const SHARE_OF_PLAIN_ANSWERS = 0.4

function reactionTo(state: ReactionState, comboCount: number, input: ReactionInput & { kind: 'correct' }) {
  const { index, total, forceReaction, chance } = input
  if (state.isAfterIncorrect) return 'recovery'
  // A lesson that was resumed late may reach its last card first.
  const isPastHalf = index + 1 >= total / 2 && index + 1 < total
  if (!state.isHalfwayShown && isPastHalf) return 'milestone_50'
  if (comboCount === 3) return 'combo_3'
  if (comboCount === 5) return 'combo_5'
  if (comboCount >= 10 && comboCount % 5 === 0) return 'combo_10'
  return forceReaction || chance < SHARE_OF_PLAIN_ANSWERS ? 'correct' : null
}

/** Takes one answer in: the new state, and the reaction it earns, if any. */
export function reactTo(
  state: ReactionState,
  input: ReactionInput,
): { state: ReactionState; reaction: NpcReactionType | null } {
  if (input.kind === 'incorrect') {
    return {
      state: { ...state, comboCount: 0, isAfterIncorrect: true, hasMistakes: true },
      reaction: 'incorrect',
    }
  }
  // The same card may report its right answer more than once.
  if (input.index === state.lastCorrectIndex) return { state, reaction: null }
  const comboCount = state.comboCount + 1
  const reaction = reactionTo(state, comboCount, input)
  return {
    state: {
      ...state,
      comboCount,
      lastCorrectIndex: input.index,
      isAfterIncorrect: false,
      isHalfwayShown: state.isHalfwayShown || reaction === 'milestone_50',
    },
    reaction,
  }
}
