import { i18n } from '@/core/i18n'
import type { KoreanLevel } from '@/core/records/lesson'
import { semanticColors } from '@/ui/semanticColors'
import { getWordMediaImageUrl } from '@/vocabulary/mediaUtils'
import type {
  HomeLearningPathContent,
  HomeLearningPathDisplayNode,
  HomeLearningPathNode,
  HomeLearningPathNodeAlign,
  HomeLearningPathNodeColorSet,
  HomeLearningPathNodeKind,
  HomeLearningPathNodeStatus,
  HomeLearningPathNodeTone,
  HomeLearningPathUnit,
  HomeLevelWindowRow,
  HomeNodeRow,
  HomeUnitRow,
  HomeVocaItemRow,
  HomeVocaWord,
} from './types'

export const DEFAULT_HOME_LEARNING_PATH_CONTENT: HomeLearningPathContent = {
  units: [],
  nodes: [],
  storyTargetsByNodeId: {},
  flashCardTargetsByNodeId: {},
  vocaLessonsByNodeId: {},
  levelWindows: {},
}

const marks = { highlight: semanticColors.point, clear: semanticColors.point }
const onColor = { icon: '#FFFFFF', label: '#34323A', ...marks }

export const NODE_COLORS: Record<HomeLearningPathNodeTone, HomeLearningPathNodeColorSet> = {
  coral: { background: '#FFAEB5', border: '#F0828D', shadow: '#FFE0E3', ...onColor },
  teal: { background: '#AEEBDE', border: '#74D6C2', shadow: '#E3FAF4', ...onColor },
  gold: { background: '#FFE09A', border: '#EFC268', shadow: '#FFF3CF', ...onColor },
  pink: { background: '#FFC8D4', border: '#EF9CAF', shadow: '#FFE7EC', ...onColor },
  purple: { background: '#DCD2FF', border: '#BFA9F4', shadow: '#F1ECFF', ...onColor },
  gray: {
    background: '#F0F1F5',
    border: '#DEE0E8',
    shadow: '#E8E9EF',
    icon: '#A3A6AF',
    label: '#858895',
    ...marks,
  },
}

export const getHomeLearningPathNodeColors = ({
  tone,
  colors,
}: {
  tone: HomeLearningPathNodeTone
  colors?: Partial<HomeLearningPathNodeColorSet>
}): HomeLearningPathNodeColorSet => ({ ...NODE_COLORS[tone], ...colors })

const ALIGNMENTS: HomeLearningPathNodeAlign[] = [
  'center',
  'left',
  'leftDeep',
  'left',
  'center',
  'right',
  'rightDeep',
  'right',
]

export const getHomeLearningPathAutoAlignment = ({ nodeIndex }: { nodeIndex: number }) =>
  ALIGNMENTS[nodeIndex % ALIGNMENTS.length]!

const TONES: Record<HomeLearningPathNodeKind, HomeLearningPathNodeTone> = {
  story: 'coral',
  voca: 'purple',
  flash_card: 'gold',
}

export const toHomeVocaWord = (row: HomeVocaItemRow): HomeVocaWord => ({
  storageKey: row.word_media_key,
  mediaType: row.media_type,
  wordKor: row.word_kor,
  roman: row.roman,
  meaningEn: row.meaning_en,
  meaningI18n: row.meaning_i18n,
  mediaVersion: 1,
})

const groupWordsByNode = (rows: HomeVocaItemRow[]): Map<string, HomeVocaWord[]> => {
  const groups = new Map<string, HomeVocaWord[]>()
  for (const row of [...rows].sort((a, b) => a.sort_order - b.sort_order)) {
    groups.set(row.node_id, [...(groups.get(row.node_id) ?? []), toHomeVocaWord(row)])
  }
  return groups
}

/** The id of a node that is the `rank`th of its kind. What is finished under it must stay finished. */
export const nodeIdOf = ({ kind, set_number }: HomeNodeRow, rank: number): string =>
  `${kind}_${set_number ?? rank}`

export const buildHomeLearningPathContentFromRows = ({
  units: unitRows = [],
  nodes: nodeRows,
  vocaItems,
  levelWindows = [],
}: {
  units?: HomeUnitRow[]
  nodes: HomeNodeRow[]
  vocaItems: HomeVocaItemRow[]
  levelWindows?: HomeLevelWindowRow[]
}): HomeLearningPathContent => {
  const unitRowsById = new Map(unitRows.map((row) => [row.id, row]))
  const wordsByNode = groupWordsByNode(vocaItems)
  const ranks: Record<HomeLearningPathNodeKind, number> = { story: 0, voca: 0, flash_card: 0 }
  const unitsByOrder = new Map<number, HomeLearningPathUnit>()
  const content: HomeLearningPathContent = {
    ...DEFAULT_HOME_LEARNING_PATH_CONTENT,
    storyTargetsByNodeId: {},
    flashCardTargetsByNodeId: {},
    vocaLessonsByNodeId: {},
    levelWindows: Object.fromEntries(
      levelWindows.map(({ korean_level, start, end }) => [
        korean_level,
        { startUnitOrder: start, endUnitOrder: end },
      ]),
    ),
  }

  const placeInUnit = (row: HomeNodeRow, nodeId: string): HomeLearningPathUnit => {
    const unitRow = unitRowsById.get(row.unit_id ?? '')
    const unitOrder = unitRow?.sort_order ?? row.sort_order
    const unit = unitsByOrder.get(unitOrder) ?? {
      // Without its row a unit is known by its place only: its own id would name several of them.
      id: unitRow?.id ?? `unit-${unitOrder}`,
      title: '',
      tone: unitRow?.tone ?? row.tone ?? TONES[row.kind],
      unitOrder,
      nodeIds: [],
    }
    unit.title ||= unitRow?.title ?? ''
    unit.nodeIds.push(nodeId)
    unitsByOrder.set(unitOrder, unit)
    return unit
  }

  const sortedRows = [...nodeRows].sort((a, b) => a.sort_order - b.sort_order)
  const nodes = sortedRows.map((row, index): HomeLearningPathNode => {
    ranks[row.kind] += 1
    const rank = ranks[row.kind]
    const id = nodeIdOf(row, rank)
    const title = i18n.t(`home.lesson.${row.kind}`, { rank })
    const set = i18n.t('home.set', { rank })
    const unit = placeInUnit(row, id)
    const lessonTitle = (row.kind === 'story' && row.episodeTitle) || title
    const node: HomeLearningPathNode = {
      id,
      kind: row.kind,
      label: i18n.t(`home.kind.${row.kind}`),
      lessonTitle,
      subtitle: row.kind === 'story' ? lessonTitle : set,
      unitId: unit.id,
      unitOrder: unit.unitOrder,
      unitTitle: unitRowsById.get(row.unit_id ?? '')?.title ?? '',
      status: 'available',
      tone: unit.tone,
      align: getHomeLearningPathAutoAlignment({ nodeIndex: index }),
      groupIndex: rank,
      lessonOrder: row.sort_order,
      thumbnailUrl: row.episodeThumbnailUrl ?? null,
    }
    if (row.kind === 'voca') {
      const words = wordsByNode.get(row.id) ?? []
      content.vocaLessonsByNodeId[id] = {
        id,
        lessonNumber: rank,
        title,
        subtitle: set,
        words,
      }
      node.vocaLessonId = id
      node.thumbnailUrl = words[0] ? getWordMediaImageUrl(words[0].storageKey, 1, 'word') : null
    } else if (row.story_drama_id && row.story_episode_id) {
      const target = { dramaId: row.story_drama_id, episodeId: row.story_episode_id }
      if (row.kind === 'story') {
        node.storyTarget = target
        content.storyTargetsByNodeId[id] = target
      } else content.flashCardTargetsByNodeId[id] = target
    }
    return node
  })

  content.nodes = nodes.sort((a, b) => a.unitOrder - b.unitOrder || a.lessonOrder - b.lessonOrder)
  content.units = [...unitsByOrder.values()].sort((a, b) => a.unitOrder - b.unitOrder)
  return content
}

const pickNodes = <T>(record: Record<string, T>, nodeIds: Set<string>): Record<string, T> =>
  Object.fromEntries(Object.entries(record).filter(([nodeId]) => nodeIds.has(nodeId)))

/** The part of the path that a learner of this level works through. Ids keep counting over the whole path. */
export const selectHomeLearningPathContentForLevel = (
  content: HomeLearningPathContent,
  level: KoreanLevel | null | undefined,
): HomeLearningPathContent => {
  const window = level && content.levelWindows[level]
  if (!window) return content
  const isInside = ({ unitOrder }: { unitOrder: number }) =>
    unitOrder >= window.startUnitOrder && unitOrder <= (window.endUnitOrder ?? Number.POSITIVE_INFINITY)
  const nodes = content.nodes.filter(isInside)
  const nodeIds = new Set(nodes.map((node) => node.id))
  return {
    units: content.units.filter(isInside),
    nodes,
    storyTargetsByNodeId: pickNodes(content.storyTargetsByNodeId, nodeIds),
    flashCardTargetsByNodeId: pickNodes(content.flashCardTargetsByNodeId, nodeIds),
    vocaLessonsByNodeId: pickNodes(content.vocaLessonsByNodeId, nodeIds),
    levelWindows: content.levelWindows,
  }
}

const statusOf = (slot: number, completed: number, nodeCount: number): HomeLearningPathNodeStatus => {
  if (slot < completed) return 'complete'
  return slot === completed && completed < nodeCount ? 'active' : 'locked'
}

/**
 * The nodes as drawn. A short path is repeated, locked, until there are enough to scroll. What the learner has finished
 * stays open, also behind a lesson that is new on the path.
 */
export const buildHomeLearningPathDisplayNodes = ({
  nodes,
  completedCount,
  minNodeCount,
  isDone = () => false,
}: {
  nodes: HomeLearningPathNode[]
  completedCount: number
  minNodeCount: number
  isDone?: (node: HomeLearningPathNode) => boolean
}): HomeLearningPathDisplayNode[] => {
  if (nodes.length === 0) return []
  const completed = Math.min(Math.max(completedCount, 0), nodes.length)
  let unitId: string | null = null
  let nodeIndex = 0
  return Array.from({ length: Math.max(minNodeCount, nodes.length) }, (_, slot) => {
    const node = nodes[slot % nodes.length]!
    nodeIndex = node.unitId === unitId ? nodeIndex + 1 : 0
    unitId = node.unitId
    return {
      ...node,
      baseId: node.id,
      displayId: `${node.id}-${Math.floor(slot / nodes.length)}`,
      align: getHomeLearningPathAutoAlignment({ nodeIndex }),
      status: slot < nodes.length && isDone(node) ? 'complete' : statusOf(slot, completed, nodes.length),
    }
  })
}
