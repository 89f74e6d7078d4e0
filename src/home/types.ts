import type { TranslationMap } from '@/core/records/course'
import type { KoreanLevel, WordMediaType } from '@/core/records/lesson'

export const HOME_LEARNING_PATH_NODE_KINDS = ['story', 'voca', 'flash_card'] as const
export type HomeLearningPathNodeKind = (typeof HOME_LEARNING_PATH_NODE_KINDS)[number]

export const HOME_LEARNING_PATH_NODE_TONES = ['coral', 'teal', 'gold', 'pink', 'purple', 'gray'] as const
export type HomeLearningPathNodeTone = (typeof HOME_LEARNING_PATH_NODE_TONES)[number]

export type HomeLearningPathNodeColorSet = {
  background: string
  border: string
  shadow: string
  icon: string
  label: string
  highlight: string
  clear: string
}

export type HomeLearningPathNodeAlign = 'center' | 'left' | 'leftDeep' | 'right' | 'rightDeep'
export type HomeLearningPathNodeStatus = 'available' | 'complete' | 'active' | 'locked'

export type HomeLearningPathEpisodeTarget = { dramaId: string; episodeId: string }

export type HomeVocaWord = {
  storageKey: string
  mediaType: WordMediaType
  wordKor: string
  roman: string
  meaningEn: string
  meaningI18n?: TranslationMap
  mediaVersion: number
}

/** A short word lesson that is built on the device. Its id is also that of the finished lesson. */
export type HomeVocaLesson = {
  /** "voca_" and the set's number, which it keeps when others are put before it. */
  id: string
  lessonNumber: number
  title: string
  subtitle: string
  words: HomeVocaWord[]
}

export type HomeLearningPathUnit = {
  id: string
  title: string
  tone: HomeLearningPathNodeTone
  unitOrder: number
  nodeIds: string[]
}

export type HomeLearningPathNode = {
  /** Kind and rank among the whole path's nodes of that kind: "story_2". A word set has a number of its own. */
  id: string
  kind: HomeLearningPathNodeKind
  label: string
  lessonTitle: string
  subtitle: string
  /** Id of the unit record that lists the node. */
  unitId: string
  unitOrder: number
  unitTitle: string
  status: HomeLearningPathNodeStatus
  tone: HomeLearningPathNodeTone
  align: HomeLearningPathNodeAlign
  groupIndex: number
  lessonOrder: number
  thumbnailUrl: string | null
  storyTarget?: HomeLearningPathEpisodeTarget
  vocaLessonId?: string
}

export type HomeLearningPathDisplayNode = HomeLearningPathNode & { baseId: string; displayId: string }

/** The units that a level works through; no end means up to the last. */
export type HomeLearningPathLevelWindow = { startUnitOrder: number; endUnitOrder: number | null }

export type HomeLearningPathContent = {
  units: HomeLearningPathUnit[]
  nodes: HomeLearningPathNode[]
  storyTargetsByNodeId: Record<string, HomeLearningPathEpisodeTarget>
  flashCardTargetsByNodeId: Record<string, HomeLearningPathEpisodeTarget>
  vocaLessonsByNodeId: Record<string, HomeVocaLesson>
  levelWindows: Partial<Record<KoreanLevel, HomeLearningPathLevelWindow>>
}

export type HomeUnitRow = {
  id: string
  sort_order: number
  title: string | null
  tone: HomeLearningPathNodeTone | null
}

export type HomeNodeRow = {
  id: string
  unit_id: string | null
  kind: HomeLearningPathNodeKind
  sort_order: number
  tone: HomeLearningPathNodeTone | null
  story_drama_id: string | null
  story_episode_id: string | null
  /** Of a word set: learners' progress hangs on it. */
  set_number: number | null
  /** From the episode's own row. */
  episodeTitle?: string | null
  episodeThumbnailUrl?: string | null
}

export type HomeLevelWindowRow = { korean_level: KoreanLevel; start: number; end: number | null }
export type HomeVocaItemLinkRow = { node_id: string; word_media_key: string; sort_order: number }
export type HomeWordMediaRow = {
  storage_key: string
  media_type: WordMediaType
  word_kor: string
  roman: string
  meaning_en: string
  meaning_i18n?: TranslationMap
}
export type HomeVocaItemRow = HomeVocaItemLinkRow & Omit<HomeWordMediaRow, 'storage_key'>
