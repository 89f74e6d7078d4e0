import { LESSON_SCREEN_TYPES, type LessonScreenType } from '@/core/records/lesson'
import { scripts } from '@/platform/scripts'
import type { LessonCardComponent } from './cardContract'

type CardLoader<T extends LessonScreenType> = () => Promise<LessonCardComponent<T>>

/**
 * Every card type with the file that draws it. The files are loaded when a lesson that needs them opens.
 * Cards of a type without a file are left out of lessons.
 */
const loaders: { [T in LessonScreenType]: CardLoader<T> | null } = {
  // Speaking
  letter_pronunciation: () =>
    import('./LetterPronunciationRenderer').then((m) => m.LetterPronunciationRenderer),
  Image_pronunciation: () => import('./ImagePronunciationRenderer').then((m) => m.ImagePronunciationRenderer),
  Conversation_Practice: () =>
    import('./ConversationPracticeRenderer').then((m) => m.ConversationPracticeRenderer),

  // Choosing
  Listen_and_correct: () => import('./ListenAndCorrectRenderer').then((m) => m.ListenAndCorrectRenderer),
  Voice_quiz: () => import('./VoiceQuizRenderer').then((m) => m.VoiceQuizRenderer),
  Word_quiz: () => import('./WordQuizRenderer').then((m) => m.WordQuizRenderer),
  Image_quiz: () => import('./ImageQuizRenderer').then((m) => m.ImageQuizRenderer),
  Conversation_quiz: () => import('./ConversationQuizRenderer').then((m) => m.ConversationQuizRenderer),
  Fill_in_the_blank: () => import('./FillInTheBlankRenderer').then((m) => m.FillInTheBlankRenderer),

  // Building
  Sentence_ordering: () => import('./SentenceOrderingRenderer').then((m) => m.SentenceOrderingRenderer),
  Character_ordering: () => import('./CharacterOrderingRenderer').then((m) => m.CharacterOrderingRenderer),

  // Pairing
  Word_matching: () => import('./WordMatchingRenderer').then((m) => m.WordMatchingRenderer),

  // Typing
  Hangul_typing: () => import('@/hangul/HangulTypingExercise').then((m) => m.HangulTypingRenderer),

  // Tracing
  Hangul_tracing: () => import('@/hangul/HangulTracingExercise').then((m) => m.HangulTracingRenderer),

  // Dialogue
  Voca_dialogue_chat: () => import('./VocaDialogueChatRenderer').then((m) => m.VocaDialogueChatRenderer),
}

const loaded = new Map<string, LessonCardComponent>()

/** Whether the app can draw cards of this type. */
export const isKnownCardType = (screenType: string): screenType is LessonScreenType =>
  Object.hasOwn(loaders, screenType) && loaders[screenType as LessonScreenType] !== null

/** Loads what is needed to draw cards of these types. Rejects when one of them can't be fetched. */
export async function loadCardRenderers(screenTypes: Iterable<LessonScreenType>): Promise<void> {
  await Promise.all(
    [...new Set(screenTypes)].map(async (screenType) => {
      const load = loaders[screenType] as unknown as CardLoader<LessonScreenType> | null
      if (load && !loaded.has(screenType)) loaded.set(screenType, await load())
    }),
  )
}

scripts.fetchAhead(() => loadCardRenderers(LESSON_SCREEN_TYPES))

/** The component of a card type that has been loaded; null for any other. */
export const getCardRenderer = (screenType: string): LessonCardComponent | null =>
  loaded.get(screenType) ?? null
