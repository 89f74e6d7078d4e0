import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { LessonResumeModalProps } from '@/courses/LessonResumeModal'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { goToLessonContent, openSignupGate } from '@/navigation/routerHrefs'
import { buildEpisodeFlashCards, buildFlashCardLessonParams } from '../episodeFlashCards'
import { resolveCatalogTexts } from '../localizedText'
import type { DramaCatalogEpisode } from '../types'
import { useFlashCardWait } from './useFlashCardWait'

/** What a completed episode offers: to watch it again, or its flash cards. */
export function useCompletedEpisodeSheet(
  dramaId: string,
  locale: string,
  onPlayEpisode: (episodeId: string) => void,
) {
  const { t } = useTranslation('course')
  const userId = useResolvedAuthUserId()
  const [episode, setEpisode] = useState<DramaCatalogEpisode | null>(null)
  const [isVisible, setVisible] = useState(false)
  const { isBuilding, start } = useFlashCardWait()

  const select = (section: string) => {
    setVisible(false)
    if (!episode) return
    if (section !== 'flashcards') return onPlayEpisode(episode.episodeId)
    const { title } = resolveCatalogTexts(episode, locale)
    void start(
      async () => {
        try {
          const deck = await buildEpisodeFlashCards({ episodeId: episode.episodeId, title })
          return () => goToLessonContent(buildFlashCardLessonParams(deck, 'StoryDramaDetail', dramaId))
        } catch (error) {
          if (userId) throw error
          return () => openSignupGate()
        }
      },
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
