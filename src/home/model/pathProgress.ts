import type {
  HomeLearningPathContent,
  HomeLearningPathDisplayNode,
  HomeLearningPathNode,
  HomeLearningPathUnit,
} from '../types'

interface CompletedContent {
  completedStoryEpisodeIds: ReadonlySet<string>
  completedVocaLessonIds: ReadonlySet<string>
  completedFlashCardEpisodeIds: ReadonlySet<string>
}

export function isDone(
  node: HomeLearningPathNode,
  content: HomeLearningPathContent,
  done: CompletedContent,
): boolean {
  switch (node.kind) {
    case 'story':
      return done.completedStoryEpisodeIds.has(content.storyTargetsByNodeId[node.id]?.episodeId ?? '')
    case 'flash_card':
      return done.completedFlashCardEpisodeIds.has(content.flashCardTargetsByNodeId[node.id]?.episodeId ?? '')
    case 'voca':
      return done.completedVocaLessonIds.has(content.vocaLessonsByNodeId[node.id]?.id ?? '')
  }
}

/** How far the learner has come. What was finished out of turn counts once everything before it is done. */
export function getLiveCompletedLessonCount({
  nodes,
  learningPathContent,
  ...done
}: CompletedContent & {
  nodes: HomeLearningPathNode[]
  learningPathContent: HomeLearningPathContent
}): number {
  const next = nodes.findIndex((node) => !isDone(node, learningPathContent, done))
  return next === -1 ? nodes.length : next
}

/** The unit that is asked for, else the one in which the learner stands. */
export function buildHomeLearningPathCurrentUnitSummary({
  activeNode,
  completedLessonCount,
  nodes,
  units,
  unitOrder,
}: {
  activeNode: HomeLearningPathDisplayNode | undefined
  completedLessonCount: number
  nodes: HomeLearningPathNode[]
  units: HomeLearningPathUnit[]
  unitOrder?: number | null
}): { unitOrder: number | null } {
  if (units.some((unit) => unit.unitOrder === unitOrder)) return { unitOrder: unitOrder ?? null }
  const node = activeNode ?? nodes[Math.min(Math.max(completedLessonCount, 1), nodes.length) - 1]
  return { unitOrder: node?.unitOrder ?? units[0]?.unitOrder ?? null }
}
