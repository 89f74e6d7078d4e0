import type { ComponentType } from 'react'
import type { LessonItemOf, LessonScreenType } from '@/core/records/lesson'
import type { PronunciationResult } from '@/speech/types'

/**
 * What a lesson card gets from the lesson that plays it, and how it answers back.
 *
 * A card type is one file in `cards/`, named after its component, and one line in `cards/registry.ts`:
 *
 *   // cards/WordQuizRenderer.tsx
 *   export function WordQuizRenderer({ item, selectedAnswer, … }: LessonCardProps<'Word_quiz'>) { … }
 *   // cards/registry.ts
 *   Word_quiz: () => import('./WordQuizRenderer').then((m) => m.WordQuizRenderer),
 *
 * A card draws itself and reports what the learner did. It never judges, never moves on and knows nothing
 * of the lesson around it: the lesson judges the answer, plays the right or wrong sound, lets the character
 * react, keeps progress and shows the next card.
 *
 * **One showing, one component.** Every time a card is shown, also a missed card that comes back, it is
 * mounted afresh: state can live in the component and needs no resetting. All functions below belong to that
 * one showing and keep their identity for as long as it lasts. A call that arrives after the card has been
 * left does nothing, so a late timer can't skip or answer the next card.
 *
 * **Cards with an answer** (choosing, building, pairing, typing, tracing) call `onAnswerSelect` with the
 * answer as text whenever it changes, and with null when there is none any more. `model/judgeAnswer.ts` says
 * what counts as right for each type. The learner then presses Submit, which the lesson draws. A card that
 * knows when it is finished (matching, typing) calls `onAnswerSelect('completed')` and `onSubmit()` right
 * after it; both may happen in one turn. While `showResult` is true the card marks what was right and wrong
 * and takes no input.
 *
 * **Speaking cards** report every scored attempt with `speaking.onPronunciationResult`, and with
 * `speaking.onPronunciationSuccess` that they are done, unless `speaking.manualPronunciationDecision` is
 * set: then the lesson shows the button that moves on. An attempt without a score (silence, no recogniser,
 * no permission) is not reported and doesn't use up the attempt. Every speaking card offers a way on without
 * speaking ("I can't speak now"): `speaking.onPronunciationSkip`.
 *
 * **The dialogue card** plays on its own and ends with `onDialogueComplete`.
 *
 * **Sound and pictures.** The lesson plays the card's own recording when the card appears; `onAudioPlay`
 * plays it again, `isAudioPlaying` follows it. Addresses of anything else come from `cardMedia.ts`, which
 * knows every form a voice or image key can have and what was loaded ahead.
 *
 * **Space.** The card fills the area between header and footer. With `compact` it stands in the lower half
 * of the screen, over a scene's picture.
 */
export type LessonCardProps<T extends LessonScreenType = LessonScreenType> = {
  item: LessonItemOf<T>

  /** The answer as last reported for this showing; null when there is none. */
  selectedAnswer: string | null
  /** The learner's present answer; null takes it back. Ignored once it has been judged. */
  onAnswerSelect: (answer: string | null) => void
  /** Asks for the verdict on the present answer, for cards that know when they are finished. */
  onSubmit: () => void
  /** There is an answer that can be submitted. */
  canSubmit: boolean
  /** The answer has been judged and the card shows how it went. */
  showResult: boolean
  isCorrect: boolean

  /** Plays the card's recording again. */
  onAudioPlay: () => void
  isAudioPlaying: boolean

  /** Address of a picture that was loaded ahead, by its image key; null when it wasn't. */
  getPreloadedImageUrl: (imageKey: string) => string | null
  /** Address (mostly a local file) of a recording that was loaded ahead, by its voice key. */
  getPreloadedAudioUrl: (voiceKey: string) => string | null

  /** The smaller form, over a scene's picture. */
  compact: boolean
  /** The learner wants to see romanization. */
  showRoman: boolean

  /** For the three speaking types; present on every card so that all get the same set. */
  speaking: SpeakingCardProps
  /** Ends a dialogue card. */
  onDialogueComplete: () => void
}

export type SpeakingCardProps = {
  /** An attempt was scored. Call it once for every scored attempt, at the moment of the score. */
  onPronunciationResult: (result: PronunciationResult) => void
  /** The card is finished; the lesson moves on once the character's reaction has been seen. */
  onPronunciationSuccess: (isCorrect: boolean) => void
  /** "I can't speak now": leaves the card at once, without a verdict. */
  onPronunciationSkip: () => void
  /** Opens the lesson's practice sheet; null when the card records by itself. Letter cards only. */
  handlePronunciationPractice: (() => void) | null
  /** The card records and scores in place instead of through the practice sheet. Letter cards only. */
  useInlinePronunciationAssessment: boolean
  /** The lesson shows a button to confirm the result and move on; the card then stays until it is pressed. */
  manualPronunciationDecision: boolean
  /** A fixed result that stands in for speech in scripted runs. */
  qaPronunciationMockResult: PronunciationResult | null
}

export type LessonCardComponent<T extends LessonScreenType = LessonScreenType> = ComponentType<
  LessonCardProps<T>
>
