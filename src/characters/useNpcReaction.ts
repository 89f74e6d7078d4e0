import { useEffect, useMemo, useRef } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { REACTION_DURATIONS } from './reactionLooks'
import type { NpcReactionConfig } from './types'
import { useNpcReactionState } from './useNpcReactionState'

const START_DELAY_MS = 300
const SHORTEST_RESULT_MS = 1500

type NpcReactionInput = {
  isCorrect: boolean
  showResult: boolean
  currentIndex: number
  totalItems: number
  characterName: string
  characterKey?: string | null
  language?: string
  showStartReaction?: boolean
}

/** The character's reactions to the answers of a lesson, each result taken in once. */
export function useNpcReaction({
  isCorrect,
  showResult,
  currentIndex,
  totalItems,
  characterName,
  characterKey,
  language = 'ko',
  showStartReaction = false,
}: NpcReactionInput) {
  const reactions = useNpcReactionState(language)
  const { activeReaction, triggerReaction, recordCorrect, recordIncorrect } = reactions

  const isStarted = useRef(false)
  const isReady = showStartReaction && totalItems > 0
  useEffect(() => {
    if (!isReady || isStarted.current) return
    const timer = setTimeout(() => {
      isStarted.current = true
      triggerReaction('lesson_start')
    }, START_DELAY_MS)
    return () => clearTimeout(timer)
  }, [isReady, triggerReaction])

  const latest = useLatestRef({ isCorrect, currentIndex, totalItems, recordCorrect, recordIncorrect })
  useEffect(() => {
    if (!showResult) return
    const answer = latest.current
    if (answer.isCorrect) answer.recordCorrect(answer.currentIndex, answer.totalItems)
    else answer.recordIncorrect()
  }, [showResult, latest])

  const npcConfig = useMemo<NpcReactionConfig>(
    () => ({ characterName, characterKey: characterKey || 'do_min', language }),
    [characterName, characterKey, language],
  )
  const autoAdvanceDelay = Math.max(
    SHORTEST_RESULT_MS,
    activeReaction ? REACTION_DURATIONS[activeReaction.type] : 0,
  )
  return { ...reactions, npcConfig, autoAdvanceDelay }
}
