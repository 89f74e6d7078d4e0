import type { TranslationMap } from '@/core/records/course'
import type { LessonItem, WordMediaType } from '@/core/records/lesson'

/** A stored word or sentence with its meanings, its recording and its picture. */
export type WordMedia = {
  /** Its identity, and the name of the folder that holds its files. */
  storageKey: string
  wordKor: string
  /** For sentences one romanized word for each Korean word, in their order. */
  roman: string
  meaningEn: string
  meaningI18n?: TranslationMap
  mediaType: WordMediaType
  hasOverlay: boolean
  hasImage: boolean
  hasAudio: boolean
  /** ISO text; the version of its files. */
  updatedAt?: string
}

/** A word or sentence of a lesson: to be learned (target), or a wrong answer. */
export type VocabularyWithRole = WordMedia & {
  role: 'target' | 'option' | 'distractor'
  displayOrder: number
  /** Where the scene says it. */
  sourceSegmentIndex?: number
  /** Above 0: the learner says it. */
  sourceOptionIndex?: number
}

/** What a card asks of its target and of its wrong answers. */
export type CardRequirements = {
  mediaType: WordMediaType | 'any'
  hasImage?: boolean
  hasAudio?: boolean
  /** Characters, blanks included. */
  maxLength?: number
  /** Answers to choose from, the right one included. */
  minOptions?: number
}

export type FlashCard = LessonItem

/** What a review shows and says. */
export type ReviewLexicalUnit = {
  /** The storage key of its word media. */
  id: string
  surface: string
  item_type: 'WORD' | 'SENTENCE'
  /** The meaning in the learner's language. */
  definition: string
  audio_url: string
}

export type ReviewQueueItem = { lexicalUnit: ReviewLexicalUnit; srsStage: number }

/** The earliest due reviews, a batch at most, and how many are due in all. */
export type ReviewQueue = { dueCount: number; batch: ReviewQueueItem[] }
