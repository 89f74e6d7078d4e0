export type RequestedSupport =
  | 'key_vocab_lesson'
  | 'sentence_structure_lesson'
  | 'short_example_practice'
  | 'context_preview'
  | 'answer_examples'
  | 'other_basic_lesson'

/** Why a learner leaves a simulation, a lesson or an episode. An index means the same in every language. */
export type SimulationExitSurveyResult = {
  reaction: null
  /** The text that the learner saw, or "Other: " and their own. */
  reason: string | null
  reasonIndex: number
  requestedSupport: RequestedSupport | null
  requestedSupportLabel: string | null
}

export type ChatExitSurveyRating = 'frown' | 'meh' | 'smile'

/** A smile comes without a reason. */
export type ChatExitSurveyResult = { rating: ChatExitSurveyRating; reasonIndex?: number; reason?: string }

/** What is left out reads as it does for a chat. */
export type ChatExitSurveyCopy = {
  title?: string
  subtitle?: string
  optionsTitle?: string
  optionsSubtitle?: string
  options?: string[]
  submitLabel?: string
  testIDPrefix?: string
}

export type ChatFormatSurveyChoice = 'character_chat' | 'story_chat'
export type ChatFormatSurveyOptionOrder = 'character_first' | 'story_first'
export type ChatFormatSurveyLabels = {
  title: string
  subtitle?: string
  characterTitle: string
  characterDescription: string
  storyTitle: string
  storyDescription: string
  confirm: string
}

export type Disappointment = 'very_disappointed' | 'somewhat_disappointed' | 'not_disappointed'
export type PmfSurveyResult = {
  disappointment: Disappointment
  reasonText?: string
  improvementText?: string
}

/** The item that was finished. The type "simulation_card" marks a scene. */
export type NpsSurveyContext = {
  type: string
  courseId?: string
  courseTitle?: string
  courseItemId?: string
  courseItemTitle?: string
  sceneId?: string | null
  sceneTitle?: string | null
}
export type LessonLength = 'too_short' | 'just_right' | 'too_long'
export type NpsAnswer = { score: number; length: LessonLength; text?: string }

export type ReviewTrigger = { type: string; timestamp: number; metadata?: Record<string, unknown> }
export type ReviewPromptResult = {
  prompted: boolean
  reason: 'prompted' | 'api_unavailable' | 'already_prompted_session' | 'cooldown_active'
  lastPromptedAt?: number
  nextAvailableAt?: number
  analyticsContext: {
    canShow: boolean
    daysSinceLastPrompt: number | null
    totalPromptCount: number
    sessionShown: boolean
  }
}
