import { isConnectionFailure } from '@/core/connectionFailure'
import { LoggerService } from '@/core/loggerService'
import { useOneAtATime } from '@/core/useOneAtATime'
import { loadCardsAhead } from '@/lessons/loadCardsAhead'
import { buildDramaEpisodeHref, buildLessonContentHref } from '@/navigation/routerHrefs'
import { useHere } from '@/navigation/useHere'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { buildHomeVocaLessonContent } from '../homeVocaLessonBuilder'
import { openHomeFlashCardLesson, openHomeLearningPathNode } from '../services/openHomeLearningPathNode'
import type { HomeLearningPathContent, HomeLearningPathDisplayNode } from '../types'

/**
 * Opens nodes of the home path, one at a time: a second press while one is opening does nothing, unless the learner has
 * given that one up by going elsewhere. `onNothing` is
 * called when a node turns out to lead nowhere, and told whether the connection is to blame.
 */
export function useOpenNode(
  learningPathContent: HomeLearningPathContent,
  onNothing: (isConnectionLost: boolean) => void,
) {
  const { stay } = useHere()
  const router = useScreenRouter()

  const [openNode, , [opening]] = useOneAtATime(async (node: HomeLearningPathDisplayNode) => {
    const isWanted = stay()
    let isConnectionLost = false
    const hasOpened = await openHomeLearningPathNode({
      learningPathContent,
      node,
      openDramaEpisode: (target) => {
        const entry = { ...target, entryNonce: Date.now(), tab: 'home', backTarget: 'home' } as const
        router.push(buildDramaEpisodeHref(entry))
        return true
      },
      openVocaLesson: (vocaLesson) => {
        const lesson = buildHomeVocaLessonContent(vocaLesson)
        if (!lesson.progress?.total_problems) return false
        loadCardsAhead(lesson)
        router.push(
          buildLessonContentHref({
            lessonId: lesson.id,
            lessonNumber: lesson.lesson_number,
            currentProblemIndex: 0,
            preloadedLessonData: lesson,
            returnTo: 'HomeLearningPath',
          }),
        )
        return true
      },
      openFlashCardLesson: (flashCardTarget) => openHomeFlashCardLesson({ flashCardTarget, node, isWanted }),
    }).catch((error: unknown) => {
      LoggerService.error('HomeLearningPathScreen', 'Failed to open a node', error, { node: node.id })
      isConnectionLost = isConnectionFailure(error)
      return false
    })
    if (!hasOpened && isWanted()) onNothing(isConnectionLost)
  }, stay)
  return { openNode, isPreparing: opening?.kind === 'flash_card' }
}
