import type { ImageSourcePropType } from 'react-native'
import type { TranslationMap } from '@/core/records/course'
import type { ContentProgressStatus, RetryProgressFields } from '@/core/records/progress'

export const KOREAN_LEVELS = [
  'absolute_beginner',
  'beginner',
  'elementary',
  'intermediate',
  'survival',
  'conversational',
  'proficient',
  'fluent',
  'advanced',
] as const
export type KoreanLevel = (typeof KOREAN_LEVELS)[number]

export const LESSON_SCREEN_TYPES = [
  'letter_pronunciation',
  'Image_pronunciation',
  'Conversation_Practice',
  'Listen_and_correct',
  'Voice_quiz',
  'Word_quiz',
  'Image_quiz',
  'Conversation_quiz',
  'Fill_in_the_blank',
  'Sentence_ordering',
  'Character_ordering',
  'Word_matching',
  'Hangul_typing',
  'Hangul_tracing',
  'Voca_dialogue_chat',
] as const
export type LessonScreenType = (typeof LESSON_SCREEN_TYPES)[number]

export type WordMediaType = 'word' | 'sentence'

/** Where the picture and the recording of a word or sentence lie. */
export type WordMediaFields = {
  /** Storage key of the word media. */
  filePath?: string
  /** Version of the files: epoch milliseconds or a date text. */
  mediaUpdatedAt?: number | string
  mediaType?: WordMediaType
  /** Image key or full address. */
  imgSrc?: string
  /** Voice key, storage path or full address. */
  voice?: string
  lexicalUnitId?: string
}

type LessonItemBase<T extends LessonScreenType> = WordMediaFields & {
  screenType: T
  /** Where the card's text stands in the simulation it was made from. */
  segmentIndex?: number
  optionIndex?: number
}

export type LetterPronunciationItem = LessonItemBase<'letter_pronunciation'> & {
  symbol: string
  korean: string
  english: string
  english_i18n?: TranslationMap
  pronunciation: string
  romanization?: string
  contentSource?: 'library_voca'
  answer?: string
}

type ImagePronunciationItem = LessonItemBase<'Image_pronunciation'> & {
  korean: string
  english: string
  english_i18n?: TranslationMap
  pronunciation: string
  answer?: string
}

export type ConversationPracticeItem = LessonItemBase<'Conversation_Practice'> & {
  korean: string
  english: string
  english_i18n?: TranslationMap
  romanization: string
  answer?: string
}

/** An answer to choose; its `word` is what the learner's choice is compared with. */
export type WordOption = WordMediaFields & {
  word: string
  romanization?: string
  en?: string
  en_i18n?: TranslationMap
}

type ListenAndCorrectItem = LessonItemBase<'Listen_and_correct'> & {
  options: WordOption[]
  answer: string
}

type VoiceQuizItem = LessonItemBase<'Voice_quiz'> & {
  options: WordOption[]
  answer: string
}

type WordQuizItem = LessonItemBase<'Word_quiz'> & {
  questionText: string
  questionText_i18n?: TranslationMap
  options: WordOption[]
  answer: string
}

type ImageQuizItem = LessonItemBase<'Image_quiz'> & {
  en: string
  en_i18n?: TranslationMap
  options: WordOption[]
  answer: string
}

type ConversationQuizItem = LessonItemBase<'Conversation_quiz'> & {
  question: string
  question_i18n?: TranslationMap
  options: { option: string; romanization?: string }[]
  /** The `option` that is right. */
  answer: string
}

type FillInTheBlankItem = LessonItemBase<'Fill_in_the_blank'> & {
  /** Blanks are written as "___". */
  sentence: string
  sentenceRomanization?: string
  options: WordOption[]
  answer: string
  translation: string
  translation_i18n?: TranslationMap
  explanation?: string
}

type SentenceOrderingItem = LessonItemBase<'Sentence_ordering'> & {
  id?: string
  targetSentence: string
  translation: string
  translation_i18n?: TranslationMap
  tokens: string[]
  tokenRomanizations?: string[]
  /** The words in their right order; `tokens` when absent. */
  correctAnswers?: string[]
  distractors?: string[]
  distractorRomanizations?: string[]
  answer?: string
}

export type CharacterOrderingItem = LessonItemBase<'Character_ordering'> & {
  question: string
  question_i18n?: TranslationMap
  /** The word's characters in their right order. */
  correctAnswer: string[]
  characters: { character: string; romanization?: string }[]
  audioUrl?: string
  answer?: string
}

export type WordMatchingPair = {
  id: string
  left: { primary: string; secondary?: string; lexicalUnitId?: string }
  right: string
  right_i18n?: TranslationMap
  rightLexicalUnitId?: string
}

type WordMatchingItem = LessonItemBase<'Word_matching'> & {
  question: string
  question_i18n?: TranslationMap
  /** Two to four pairs. */
  pairs: WordMatchingPair[]
  answer?: string
}

/** One expected key press of a typing target. */
export type HangulTypingStep = {
  /** A letter on the keyboard, "shift" or "space". */
  key: string
  outputJamo?: string
  /** How many letters before it this step's letter replaces (compound vowels and finals). */
  replacePreviousOutput?: number
}

export type HangulTypingItem = LessonItemBase<'Hangul_typing'> & {
  /** Complete syllables and blanks only. */
  targetText: string
  targetText_i18n?: TranslationMap
  inputSequence: HangulTypingStep[]
  meaning?: string
  meaning_i18n?: TranslationMap
  romanization?: string
  /** One for each syllable. */
  romanizationParts?: string[]
  contentSource?: 'library_voca'
  /** "completed" */
  answer: string
}

export type HangulTracingItem = LessonItemBase<'Hangul_tracing'> & {
  tracingKey: string
  character: string
  pronunciation: string
  prompt?: string
  answer?: string
}

export type VocaDialogueChatItem = LessonItemBase<'Voca_dialogue_chat'> & {
  aiMessages: string[]
  targetReply: string
  romanization?: string
  meaning?: string
  answer: string
  followUpTargetReply?: string
  followUpRomanization?: string
  followUpMeaning?: string
  nextHook: string
  finalHook?: string
  /** A picture of the app itself; never stored. */
  sceneImage?: ImageSourcePropType
  sceneImageAfterAiMessageIndex?: number
}

/** One card of a lesson. */
export type LessonItem =
  | LetterPronunciationItem
  | ImagePronunciationItem
  | ConversationPracticeItem
  | ListenAndCorrectItem
  | VoiceQuizItem
  | WordQuizItem
  | ImageQuizItem
  | ConversationQuizItem
  | FillInTheBlankItem
  | SentenceOrderingItem
  | CharacterOrderingItem
  | WordMatchingItem
  | HangulTypingItem
  | HangulTracingItem
  | VocaDialogueChatItem

export type LessonItemOf<T extends LessonScreenType> = Extract<LessonItem, { screenType: T }>

/** Cards built for a scene or an episode, with where they came from. */
export type CardLessonData = {
  cards: LessonItem[]
  lessonType: 'segment' | 'vocabulary_template' | 'drama_flash_card'
  generatedAt?: string
  /** Picture behind the cards of the background group. */
  thumbnailUrl?: string
  /** The scene's video simulation; for drama flash cards the episode id. */
  simulationId?: string
  /** Both ends inclusive. */
  segmentStart?: number
  segmentEnd?: number
  segmentPhase?: 'teaching' | 'conversation'
  /** Word media that are registered for review at the end. */
  reviewWordMediaKeys?: string[]
}

export type LessonType = 'card' | 'simulation_card' | 'drama_flash_card'

export type LessonTag = { id: string; name: string; color: string }

export type LessonVideo = {
  id: string
  video_id: string
  display_order: number
  exposure_start_time: number
  exposure_end_time: number
}

/** Progress of one lesson; whatever the stored metadata holds stands beside the named fields. */
export type UserLessonProgress = RetryProgressFields & {
  id: string
  user_id: string
  lesson_id: string
  current_problem_index: number
  total_problems: number
  status: ContentProgressStatus
  started_at?: string | null
  completed_at?: string | null
  updated_at: string
  problemIndex?: number
  totalProblems?: number
  completedSegments?: number
  totalSegments?: number
  teachingCompletedOnly?: boolean
}

export type LessonWithProgress = {
  id: string
  lesson_number: number
  title: string
  subtitle?: string
  level: number
  korean_level: KoreanLevel
  lesson_type: LessonType
  is_new?: boolean
  emoji?: string
  /** Grouping key of the lesson list. */
  difficulty?: string
  category_id?: string
  tags?: LessonTag[]
  /** ISO text. */
  created_at?: string
  /** A card list for "card" lessons, else the cards with their origin. Lists of lessons carry none. */
  data?: LessonItem[] | CardLessonData
  videos?: LessonVideo[]
  progress?: UserLessonProgress
}
