import { useNavigation } from 'expo-router'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { LessonResumeModalProps } from '@/courses/LessonResumeModal'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { goToLessonContent, openSignupGate } from '@/navigation/routerHrefs'
import { resolveCatalogTexts } from '../localizedText'
import { getDramaFlashCardStartIndex, toUserLessonProgress } from '../model/dramaDetail'
import { loadFlashCardProgress } from '../services/dramaCatalogService'
import { loadDramaRuntimePayload } from '../services/dramaRuntimeService'
import {
  buildEpisodeFlashCards,
  buildFlashCardLessonParams,
  getDramaFlashCardProblemCount,
} from '../services/episodeFlashCards'
import type { DramaCatalogEpisode } from '../types'
import { useFlashCardWait } from './useFlashCardWait'

/** The cards of an episode, at the place where the learner left them. */
async function prepareFlashCards(episodeId: string, title: string, userId: string | undefined) {
  const [payload, rows] = await Promise.all([
    loadDramaRuntimePayload({ episodeId }),
    userId ? loadFlashCardProgress(userId, [episodeId]) : undefined,
  ])
  const { lesson } = await buildEpisodeFlashCards({ payload, episodeId, title })
  const progress = rows?.get(episodeId)
  const resumed = progress ? { ...lesson, progress: toUserLessonProgress(progress) } : lesson
  return {
    ...buildFlashCardLessonParams(resumed, 'StoryDramaDetail', payload.dramaId),
    currentProblemIndex: getDramaFlashCardStartIndex(progress, getDramaFlashCardProblemCount(lesson)),
  }
}

/** What a completed episode offers: to watch it again, or its flash cards. */
export function useCompletedEpisodeSheet(locale: string, onPlayEpisode: (episodeId: string) => void) {
  const { t } = useTranslation('course')
  const navigation = useNavigation()
  const userId = useResolvedAuthUserId()
  const [episode, setEpisode] = useState<DramaCatalogEpisode | null>(null)
  const [isVisible, setVisible] = useState(false)
  const { isBuilding, start } = useFlashCardWait(() => navigation.isFocused())

  const select = (section: string) => {
    setVisible(false)
    if (!episode) return
    if (section !== 'flashcards') return onPlayEpisode(episode.episodeId)
    const { title } = resolveCatalogTexts(episode, locale)
    void start(
      () =>
        prepareFlashCards(episode.episodeId, title, userId).catch((error: unknown) => {
          if (userId) throw error
          return null
        }),
      (lesson) => (lesson ? goToLessonContent(lesson) : openSignupGate()),
      () => setVisible(true),
    )
  }
  const step = (title: string, badge: string, testID: string) => ({
    title,
    activeBadgeLabel: badge,
    completedBadgeLabel: badge,
    testID,
  })

  const sheet: LessonResumeModalProps = {
    isVisible,
    onClose: () => setVisible(false),
    onSelectSection: select,
    onRestart: () => select('conversation'),
    sheetTitle: t('episodeCompleteModal.title'),
    characterEmoji: '🎬',
    hasTeaching: false,
    activeSection: 'conversation',
    activeStarted: false,
    sectionOverrides: {
      conversation: step(
        t('episodeCompleteModal.episode'),
        t('episodeCompleteModal.replayCta'),
        'completed-episode-watch-again',
      ),
      flashcards: step(
        t('episodeCompleteModal.flashCards'),
        t('episodeCompleteModal.reviewCta'),
        'completed-episode-flash-cards',
      ),
    },
    sectionStatusOverrides: {
      conversation: 'completed',
      flashcards: episode?.isFlashCardsCompleted ? 'completed' : 'active',
    },
  }
  const open = (completed: DramaCatalogEpisode) => {
    setEpisode(completed)
    setVisible(true)
  }
  return { sheet, open, isBuilding }
}
