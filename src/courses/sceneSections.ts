import type { CourseItem } from '@/core/records/course'
import type { ContentType } from '@/core/records/progress'
import { allCardsDone, hasFinishedTeaching, isCardMetadata } from './model/progressRules'
import type { CourseItemProgress, CourseProgress, EpisodeScenePlaybackTriple } from './types'

/** The parts of a scene, which all write into the scene's one row of progress. */
export type SceneSection = 'teaching' | 'conversation' | 'flashcards'

export type SceneResumeModalState = {
  /** The first section that is not completed; the last when all are. */
  activeSection: SceneSection
  activeStarted: boolean
  completedSections: number
  totalSections: number
  allSectionsComplete: boolean
  hasTeaching: boolean
}

/** Why a press goes straight to its item, without the resume sheet. */
export type SceneResumeSkipReason =
  | 'episode_conversation_review_item'
  | 'item_not_in_triple'
  | 'teaching_not_completed'
  | 'no_teaching_bundle_not_started'
  | 'segment_conversation_not_completed'

export type SceneExecutionProgressReference = {
  executionMode: SceneSection
  itemType: ContentType
  itemId: string
}

type Progress = CourseProgress | null | undefined
type Entry = Pick<CourseItemProgress, 'status' | 'metadata'> | undefined
type Triple = EpisodeScenePlaybackTriple

export const getSceneExecutionOrder = (hasTeaching: boolean): SceneSection[] =>
  hasTeaching ? ['teaching', 'conversation', 'flashcards'] : ['conversation', 'flashcards']

/** A scene's conversation counts in the scene's row; the row of the episode's conversation is "Full Scene"'s. */
export function getSceneExecutionProgressReference(
  triple: Triple,
  section: SceneSection,
): SceneExecutionProgressReference | undefined {
  const item = section === 'teaching' ? triple.teaching : triple.flash
  return item ? { executionMode: section, itemType: 'simulation_card', itemId: item.id } : undefined
}

export function getSceneExecutionProgress(
  progress: Progress,
  triple: Triple,
  section: SceneSection,
): CourseItemProgress | undefined {
  const reference = getSceneExecutionProgressReference(triple, section)
  return progress?.itemProgress.find(
    ({ itemType, itemId }) => itemType === reference?.itemType && itemId === reference.itemId,
  )
}

/** What a scene's row says about one of its sections. */
export function readSceneSection(
  entry: Entry,
  section: SceneSection,
): { started: boolean; completed: boolean } {
  if (!entry || entry.status === 'not_started') return { started: false, completed: false }
  const { metadata = {} } = entry
  const isCompleted = entry.status === 'completed'
  switch (section) {
    case 'teaching':
      return { started: true, completed: isCompleted || hasFinishedTeaching(metadata) }
    case 'conversation': {
      const started = metadata.teachingCompletedOnly !== true && metadata.teachingInProgress !== true
      return { started, completed: started && isCompleted }
    }
    case 'flashcards': {
      const started = isCardMetadata(metadata)
      return { started, completed: started && isCompleted && allCardsDone(metadata) }
    }
  }
}

export const isSceneExecutionCompleted = (progress: Progress, triple: Triple, section: SceneSection) =>
  readSceneSection(getSceneExecutionProgress(progress, triple, section), section).completed

export const isSceneExecutionStarted = (progress: Progress, triple: Triple, section: SceneSection) =>
  readSceneSection(getSceneExecutionProgress(progress, triple, section), section).started

export function computeSceneResumeModalState(
  progress: Progress,
  triple: Triple,
): SceneResumeModalState | undefined {
  if (!progress) return undefined
  const hasTeaching = triple.teaching !== null
  const order = getSceneExecutionOrder(hasTeaching)
  const open = order.filter((section) => !isSceneExecutionCompleted(progress, triple, section))
  const [activeSection = 'flashcards'] = open
  return {
    activeSection,
    activeStarted: isSceneExecutionStarted(progress, triple, activeSection),
    completedSections: order.length - open.length,
    totalSections: order.length,
    allSectionsComplete: open.length === 0,
    hasTeaching,
  }
}

export const isTripleMember = ({ id }: CourseItem, triple: Triple | null | undefined): boolean =>
  [triple?.teaching, triple?.conversation, triple?.flash].some((member) => member?.id === id)

/** The sheet is for scenes whose first section lies behind the learner. */
export function getSceneResumeModalSkipReason(
  item: CourseItem,
  triple: Triple | null,
  progress: Progress,
): SceneResumeSkipReason | undefined {
  if (item.itemType === 'simulation') return 'episode_conversation_review_item'
  if (!triple || !isTripleMember(item, triple)) return 'item_not_in_triple'
  if (triple.teaching)
    return isSceneExecutionCompleted(progress, triple, 'teaching') ? undefined : 'teaching_not_completed'
  if (isSceneExecutionCompleted(progress, triple, 'conversation')) return undefined
  return isSceneExecutionStarted(progress, triple, 'conversation')
    ? 'segment_conversation_not_completed'
    : 'no_teaching_bundle_not_started'
}
