import type { LessonScreenType } from '@/core/records/lesson'
import {
  buildHangulTypingInputSequence,
  canBuildHangulTypingInputSequence,
} from '@/hangul/hangulTypingEngine'
import type { CardRequirements, WordMedia } from '../types'

export type GeneratedScreenType = Extract<
  LessonScreenType,
  | 'Image_quiz'
  | 'Listen_and_correct'
  | 'Word_quiz'
  | 'Voice_quiz'
  | 'Character_ordering'
  | 'Hangul_typing'
  | 'Word_matching'
  | 'Fill_in_the_blank'
  | 'Sentence_ordering'
  | 'Conversation_Practice'
>

export type CardTemplate = { screenType: GeneratedScreenType; requirements: CardRequirements }

const HANGUL_TYPING: CardTemplate = { screenType: 'Hangul_typing', requirements: { mediaType: 'word' } }

const WORD_SLOTS: readonly CardTemplate[] = [
  { screenType: 'Image_quiz', requirements: { mediaType: 'word', hasImage: true, minOptions: 4 } },
  { screenType: 'Listen_and_correct', requirements: { mediaType: 'word', hasAudio: true, minOptions: 4 } },
  { screenType: 'Word_quiz', requirements: { mediaType: 'word', minOptions: 4 } },
  { screenType: 'Character_ordering', requirements: { mediaType: 'word', maxLength: 7 } },
  { screenType: 'Word_matching', requirements: { mediaType: 'word', minOptions: 2 } },
  {
    screenType: 'Voice_quiz',
    requirements: { mediaType: 'word', hasImage: true, hasAudio: true, minOptions: 4 },
  },
]

export const FILL_IN_THE_BLANK: CardTemplate = {
  screenType: 'Fill_in_the_blank',
  requirements: { mediaType: 'sentence', minOptions: 4 },
}
export const SENTENCE_ORDERING: CardTemplate = {
  screenType: 'Sentence_ordering',
  requirements: { mediaType: 'sentence' },
}
export const CONVERSATION_PRACTICE: CardTemplate = {
  screenType: 'Conversation_Practice',
  requirements: { mediaType: 'sentence', hasAudio: true },
}

/** Every template by its card type. */
export const CARD_TEMPLATES = new Map<string, CardTemplate>(
  [...WORD_SLOTS, HANGUL_TYPING, FILL_IN_THE_BLANK, SENTENCE_ORDERING, CONVERSATION_PRACTICE].map(
    (template) => [template.screenType, template],
  ),
)

const MOST_KEY_STEPS = 24

/** Short words of whole syllables: what a beginner can type without tiring of it. */
export function isEligibleHangulTypingTarget({ mediaType, wordKor }: WordMedia): boolean {
  const length = [...wordKor.replace(/\s/g, '')].length
  return (
    mediaType === 'word' &&
    length >= 2 &&
    length <= 8 &&
    canBuildHangulTypingInputSequence(wordKor) &&
    buildHangulTypingInputSequence(wordKor).length <= MOST_KEY_STEPS
  )
}

/** The word cards of a deck in their order: typing takes the place of ordering as soon as a word allows it. */
export const getWordSlots = (wordTargets: readonly WordMedia[]): readonly CardTemplate[] =>
  wordTargets.some(isEligibleHangulTypingTarget)
    ? WORD_SLOTS.map((slot) => (slot.screenType === 'Character_ordering' ? HANGUL_TYPING : slot))
    : WORD_SLOTS
