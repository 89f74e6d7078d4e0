import { useCallback, useRef, useState } from 'react'
import { i18n } from '@/core/i18n'
import type { NpcReactionType } from '@/core/records/character'
import { initialReactionState, type ReactionInput, reactTo } from './model/reactionState'
import type { NpcReactionEvent } from './types'

const lineOf = (type: NpcReactionType, language: string): string =>
  i18n.t(`lessons:npcReactions.labels.${type}.${language.startsWith('en') ? 'native' : 'ko'}`, { lng: 'en' })

/** The character's reactions to a row of answers. */
export function useNpcReactionState(language: string) {
  const [activeReaction, setActiveReaction] = useState<NpcReactionEvent | null>(null)
  const [comboCount, setComboCount] = useState(0)
  const seen = useRef(initialReactionState)
  const lastTime = useRef(0)

  const triggerReaction = useCallback(
    (type: NpcReactionType) => {
      // Two presses within one millisecond are still two events.
      lastTime.current = Math.max(Date.now(), lastTime.current + 1)
      setActiveReaction({ type, dialogue: lineOf(type, language), timestamp: lastTime.current })
    },
    [language],
  )
  const clearReaction = useCallback(() => setActiveReaction(null), [])

  const record = useCallback(
    (input: ReactionInput) => {
      const { state, reaction } = reactTo(seen.current, input)
      seen.current = state
      setComboCount(state.comboCount)
      if (reaction) triggerReaction(reaction)
    },
    [triggerReaction],
  )
  const recordCorrect = useCallback(
    (index: number, total: number, { forceReaction = false }: { forceReaction?: boolean } = {}) =>
      record({ kind: 'correct', index, total, forceReaction, chance: Math.random() }),
    [record],
  )
  const recordIncorrect = useCallback(() => record({ kind: 'incorrect' }), [record])
  /** Only a lesson without mistakes was perfect. */
  const completeLesson = useCallback(
    () => triggerReaction(seen.current.hasMistakes ? 'correct' : 'completion'),
    [triggerReaction],
  )

  return {
    activeReaction,
    comboCount,
    triggerReaction,
    clearReaction,
    recordCorrect,
    recordIncorrect,
    completeLesson,
  }
}
