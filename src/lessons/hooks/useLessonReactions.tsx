import { type ReactNode, useCallback, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { resolveSelectedCharacterWithFallback } from '@/characters/characterAccess'
import { NpcReactionOverlay } from '@/characters/NpcReactionOverlay'
import { REACTION_DURATIONS } from '@/characters/reactionLooks'
import { useCharacter } from '@/characters/useCharacter'
import { useNpcReaction } from '@/characters/useNpcReaction'
import type { LessonFacts } from '../model/lessonFacts'
import { getCurrentCard, type LessonRun } from '../model/lessonRun'

type LessonReactions = {
  recordSpoken: (isCorrect: boolean, options: { index: number; total: number; force: boolean }) => void
  reactToRetry: () => void
  clear: () => void
  /** Milliseconds that the reaction on screen takes; null without one. */
  getDuration: () => number | null
  drawOverlay: (isStrip: boolean) => ReactNode
}

/** Episodes are practised with their tutor, everything else with the learner's own character. */
const EPISODE_TUTOR = { key: 'rovizura', koreanName: '한결' }

/** The character's reactions to what the learner answers and says. */
export function useLessonReactions(run: LessonRun, facts: LessonFacts): LessonReactions {
  const { i18n } = useTranslation()
  const { characters, selectedCharacterKey } = useCharacter()
  const { isDramaLesson } = facts
  const character = useMemo(
    () =>
      isDramaLesson
        ? (characters.find(({ key }) => key === EPISODE_TUTOR.key) ?? EPISODE_TUTOR)
        : resolveSelectedCharacterWithFallback({
            characters,
            selectedCharacterKey,
            loggerContext: 'LessonContentScreen',
          }),
    [isDramaLesson, characters, selectedCharacterKey],
  )
  const reaction = useNpcReaction({
    isCorrect: run.verdict === 'correct',
    showResult: run.verdict !== 'none' && getCurrentCard(run)?.screenType !== 'Voca_dialogue_chat',
    currentIndex: run.index,
    totalItems: run.cards.length,
    characterName: character?.koreanName ?? '',
    characterKey: character?.key,
    language: i18n.language,
    showStartReaction: facts.isSceneLesson,
  })
  const { activeReaction, comboCount, npcConfig, clearReaction } = reaction
  const drawOverlay = useCallback(
    (isStrip: boolean) => (
      <NpcReactionOverlay
        activeReaction={activeReaction}
        comboCount={comboCount}
        config={npcConfig}
        onReactionComplete={clearReaction}
        isStrip={isStrip}
      />
    ),
    [activeReaction, comboCount, npcConfig, clearReaction],
  )
  return {
    recordSpoken: (isCorrect, { index, total, force }) => {
      if (isCorrect) reaction.recordCorrect(index, total, { forceReaction: force })
      else reaction.recordIncorrect()
    },
    reactToRetry: () => reaction.triggerReaction('retry_start'),
    clear: clearReaction,
    getDuration: () => (activeReaction ? REACTION_DURATIONS[activeReaction.type] : null),
    drawOverlay,
  }
}
