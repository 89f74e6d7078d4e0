import { useFocusEffect } from 'expo-router'
import { useCallback, useMemo, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useAppStore } from '@/core/useAppStore'
import { useKoreanLevel } from '@/core/useKoreanLevel'
import { useLatestRef } from '@/core/useLatestRef'
import { withTimeLimit } from '@/core/withTimeLimit'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { network } from '@/platform/network'
import { LibraryVocaProgressService } from '@/vocabulary/libraryVocaProgressService'
import {
  buildHomeLearningPathDisplayNodes,
  DEFAULT_HOME_LEARNING_PATH_CONTENT,
  selectHomeLearningPathContentForLevel,
} from '../homeLearningPath'
import {
  getWaitingCompletedEpisodes,
  loadCompletedDramaEpisodeIds,
  loadCompletedDramaFlashCardEpisodeIds,
  loadHomeLearningPathContent,
} from '../homePathService'
import { buildHomeLearningPathUnitTitleLayout, MIN_PATH_NODE_COUNT } from '../model/pathLayout'
import { getLiveCompletedLessonCount, isDone } from '../model/pathProgress'
import { homePathMemory } from '../services/homePathMemory'
import type { HomeLearningPathContent, HomeLearningPathEpisodeTarget } from '../types'

const CATEGORY = 'HomeLearningPathScreen'
const LOAD_MS = 20_000

/** The path of the learner's level and how far they are on it, read anew whenever the screen is entered. */
export function useHomeLearningPath() {
  const userId = useResolvedAuthUserId()
  const level = useKoreanLevel()
  const { content, hasFailed, reload } = usePathContent()
  const { completed, isTold } = useCompletedContent(userId, content)
  // Until it is known how far the learner is, "Start" would lead them back to the beginning.
  const learningPathContent = useMemo(
    () =>
      isTold ? selectHomeLearningPathContentForLevel(content, level) : DEFAULT_HOME_LEARNING_PATH_CONTENT,
    [isTold, content, level],
  )
  const path = useMemo(() => {
    const { nodes, units } = learningPathContent
    const completedCount = getLiveCompletedLessonCount({ nodes, learningPathContent, ...completed })
    const displayNodes = buildHomeLearningPathDisplayNodes({
      nodes,
      completedCount,
      minNodeCount: MIN_PATH_NODE_COUNT,
      isDone: (node) => isDone(node, learningPathContent, completed),
    })
    return {
      learningPathContent,
      completedCount,
      displayNodes,
      activeNode: displayNodes.find((node) => node.status === 'active'),
      layout: buildHomeLearningPathUnitTitleLayout({ units, nodes: displayNodes }),
    }
  }, [learningPathContent, completed])
  return { ...path, hasFailed: hasFailed && content.nodes.length === 0, reload }
}

export type HomeLearningPath = ReturnType<typeof useHomeLearningPath>

/** What was shown before stays until something newer has arrived. */
function usePathContent() {
  const [content, setContent] = useState(homePathMemory.recallPath)
  const [hasFailed, setFailed] = useState(false)
  const latestRun = useRef(0)
  const hasPath = useLatestRef(content.nodes.length > 0)

  const reload = useCallback(async () => {
    latestRun.current += 1
    const run = latestRun.current
    setFailed(!network.isOnline())
    let loaded = DEFAULT_HOME_LEARNING_PATH_CONTENT
    try {
      loaded = await withTimeLimit(loadHomeLearningPathContent({ isWhole: hasPath.current }), LOAD_MS)
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to load home learning path content', error)
    }
    if (run !== latestRun.current) return
    setFailed(loaded.nodes.length === 0)
    if (loaded.nodes.length === 0) return
    homePathMemory.rememberPath(loaded)
    // The same path as before is no reason to draw it again.
    setContent((held) => (JSON.stringify(held) === JSON.stringify(loaded) ? held : loaded))
  }, [hasPath])

  useFocusEffect(
    useCallback(() => {
      void reload()
      const stopListening = network.onReconnect(reload)
      return () => {
        latestRun.current += 1
        stopListening()
      }
    }, [reload]),
  )
  return { content, hasFailed, reload }
}

const episodeIdsOf = (targets: Record<string, HomeLearningPathEpisodeTarget>): string[] =>
  Object.values(targets).map(({ episodeId }) => episodeId)

function recallCompletedContent(userId: string | undefined) {
  const { story, flashCard, isTold } = userId
    ? homePathMemory.rememberCompleted(userId, getWaitingCompletedEpisodes(userId))
    : { story: [], flashCard: [], isTold: true }
  return {
    userId,
    isTold: isTold === true,
    completedVocaLessonIds: new Set(LibraryVocaProgressService.getCompletedLessonIds(userId)),
    completedStoryEpisodeIds: new Set(story),
    completedFlashCardEpisodeIds: new Set(flashCard),
  }
}

/** Brings the device up to what the backend knows. Each answer counts, whatever becomes of the others. */
async function loadCompletedContent(userId: string, content: HomeLearningPathContent): Promise<void> {
  const episodeIds = episodeIdsOf(content.storyTargetsByNodeId)
  const deckIds = episodeIdsOf(content.flashCardTargetsByNodeId)
  const reads = await Promise.allSettled([
    loadCompletedDramaEpisodeIds({ userId, episodeIds }).then((story) =>
      homePathMemory.rememberCompleted(userId, { story: [...story] }),
    ),
    loadCompletedDramaFlashCardEpisodeIds({ userId, episodeIds: deckIds }).then((flashCard) =>
      homePathMemory.rememberCompleted(userId, { flashCard: [...flashCard] }),
    ),
    LibraryVocaProgressService.restore(userId),
    // The level says where the path begins.
    useAppStore.getState().loadUserProfile({ reuseMs: Number.POSITIVE_INFINITY }),
  ])
  const failed = reads.find((read) => read.status === 'rejected')
  if (failed) throw failed.reason
  homePathMemory.rememberCompleted(userId, { isTold: true })
}

function useCompletedContent(userId: string | undefined, content: HomeLearningPathContent) {
  const [completed, setCompleted] = useState(() => recallCompletedContent(userId))
  const [askedFor, setAskedFor] = useState<string>()
  useFocusEffect(
    useCallback(() => {
      setCompleted(recallCompletedContent(userId))
      if (!userId || content.nodes.length === 0) return
      let isCurrent = true
      const load = async () => {
        await loadCompletedContent(userId, content).catch((error) =>
          LoggerService.error(CATEGORY, 'Failed to load home learning path progress', error, { userId }),
        )
        if (!isCurrent) return
        setCompleted(recallCompletedContent(userId))
        setAskedFor(userId)
      }
      void load()
      const stopListening = network.onReconnect(load)
      return () => {
        isCurrent = false
        stopListening()
      }
    }, [userId, content]),
  )
  // Without an answer the learner goes on from what this device knows.
  const isTold = completed.userId === userId && (completed.isTold || askedFor === userId)
  return { completed, isTold }
}
