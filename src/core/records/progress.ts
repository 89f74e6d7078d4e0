export const CONTENT_TYPES = [
  'card',
  'simulation_card',
  'video',
  'conversation',
  'simulation',
  'drama_flash_card',
] as const
export type ContentType = (typeof CONTENT_TYPES)[number]

export const CONTENT_PROGRESS_STATUSES = ['not_started', 'in_progress', 'completed'] as const
export type ContentProgressStatus = (typeof CONTENT_PROGRESS_STATUSES)[number]

/** Layout group of a card that comes back in the retry phase. */
export type RetryLayoutGroup = 'background' | 'standard'

export type RetryQueueEntry = {
  /** Place of the card in the lesson's card list. */
  itemIndex: number
  /** 1 for the first return of the card, 2 for the second. */
  retryAppearance: number
  group: RetryLayoutGroup
}

/** Present only while missed cards are being repeated. */
export type RetryProgressFields = {
  retryPhase?: 'retry'
  retryQueue?: RetryQueueEntry[]
  retryPosition?: number
  /** Card index as decimal text → returns scheduled so far. */
  retryCounts?: Record<string, number>
  /** Cards answered wrongly in the pass that is under way. */
  missedCards?: number[]
}

/** The position a lesson can be resumed at. */
export type LessonProgressSnapshot = RetryProgressFields & {
  problemIndex: number
  totalProblems: number
}

/** A deck that was made for one learner, so that its cards can be made again. */
export type DeckRecord = {
  /** Keys of word media. */
  words: string[]
  /** How each card asks, and for which of the words. */
  cards: { screenType: string; segmentIndex: number; optionIndex: number }[]
}

/** Cards done (also the index to resume at) of card, scene flash-card and drama flash-card rows. */
type CardProgressMetadata = RetryProgressFields & {
  problemIndex?: number
  totalProblems?: number
  /** The cards of an episode that the index counts. They belong together: neither is replaced alone. */
  deck?: DeckRecord
}

export type SimulationProgressMetadata = {
  completedSegments?: number
  totalSegments?: number
  /** Only the scene's teaching part is done, its conversation is not. */
  teachingCompletedOnly?: boolean
  /** The counts are a place in the scene's teaching, not in its conversation. */
  teachingInProgress?: boolean
  /** The teaching has been finished once. Nobody writes this: the row gains it and keeps it for good. */
  teachingCompleted?: boolean
}

type ConversationProgressMetadata = { sessionId?: string; messageCount?: number }
type VideoProgressMetadata = { completionPercentage?: number }

/**
 * The keys present decide the shape. A scene's row carries its teaching part, its conversation and its
 * flash cards in turn, so any of the keys may be there.
 */
export type ContentProgressMetadata = CardProgressMetadata &
  SimulationProgressMetadata &
  ConversationProgressMetadata &
  VideoProgressMetadata

export type ContentProgress = {
  id: string
  userId: string
  contentType: ContentType
  contentId: string
  courseItemId: string | null
  sceneId: string | null
  episodeConversationId: string | null
  status: ContentProgressStatus
  /** `{}` when nothing is stored. */
  metadata: ContentProgressMetadata
  /** When the learner was at the place that the metadata names. */
  placedAt?: string | null
  startedAt: string | null
  completedAt: string | null
  createdAt: string
  updatedAt: string
}
