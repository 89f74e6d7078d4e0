import { withTimeLimit } from '@/core/withTimeLimit'
import { buildEpisodeFlashCards, buildFlashCardLessonParams } from '@/drama/episodeFlashCards'
import { goToLessonContent } from '@/navigation/routerHrefs'
import type {
  HomeLearningPathContent,
  HomeLearningPathDisplayNode,
  HomeLearningPathEpisodeTarget,
  HomeVocaLesson,
} from '../types'

/** Each opens a screen, or answers false when there is nothing to open. */
type Opener<Args extends unknown[]> = (...args: Args) => boolean | Promise<boolean>

/** Opens what a node stands for. False when its content is missing. */
export async function openHomeLearningPathNode({
  learningPathContent,
  node,
  openDramaEpisode,
  openVocaLesson,
  openFlashCardLesson,
}: {
  learningPathContent: HomeLearningPathContent
  node: HomeLearningPathDisplayNode
  openDramaEpisode: Opener<[target: HomeLearningPathEpisodeTarget]>
  openVocaLesson: Opener<[lesson: HomeVocaLesson]>
  openFlashCardLesson: Opener<[target: HomeLearningPathEpisodeTarget, node: HomeLearningPathDisplayNode]>
}): Promise<boolean> {
  const { storyTargetsByNodeId, flashCardTargetsByNodeId, vocaLessonsByNodeId } = learningPathContent
  switch (node.kind) {
    case 'story': {
      const target = node.storyTarget ?? storyTargetsByNodeId[node.baseId]
      return target ? openDramaEpisode(target) : false
    }
    case 'flash_card': {
      const target = flashCardTargetsByNodeId[node.baseId]
      return target ? openFlashCardLesson(target, node) : false
    }
    case 'voca': {
      const lesson = vocaLessonsByNodeId[node.baseId]
      return lesson ? openVocaLesson(lesson) : false
    }
  }
}

const BUILD_MS = 15_000

/** `isWanted` says whether the learner still waits for the lesson when it is ready. */
export async function openHomeFlashCardLesson({
  flashCardTarget: { dramaId, episodeId },
  node: { lessonTitle },
  isWanted = () => true,
}: {
  flashCardTarget: HomeLearningPathEpisodeTarget
  node: HomeLearningPathDisplayNode
  isWanted?: () => boolean
}): Promise<boolean> {
  const deck = await withTimeLimit(buildEpisodeFlashCards({ episodeId, title: lessonTitle }), BUILD_MS)
  if (isWanted()) goToLessonContent(buildFlashCardLessonParams(deck, 'HomeLearningPath', dramaId))
  return true
}
