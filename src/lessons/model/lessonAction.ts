import { isBackgroundCardType, isQuizLessonItem } from '@/core/lessonItems'
import type { LessonItem } from '@/core/records/lesson'
import type { LessonFacts } from './lessonFacts'
import { canSubmit, getCurrentCard, getSpokenResult, isLastCard, type LessonRun } from './lessonRun'

/** What the learner can do next; the lesson draws it below the card. */
export type LessonAction = { onPress: () => void } & (
  | { kind: 'submit'; isReady: boolean }
  | { kind: 'result'; isCorrect: boolean }
  | { kind: 'confirmSpoken'; isCorrect: boolean }
  | { kind: 'next'; isLast: boolean }
  /** The card is still being heard; the place of the button stays free. */
  | { kind: 'wait' }
)

type LessonActionKind = LessonAction extends infer A
  ? A extends LessonAction
    ? Omit<A, 'onPress'>
    : never
  : never

/** These say by themselves when they are done. */
const submitsItself = ({ screenType }: LessonItem) =>
  screenType === 'Word_matching' || screenType === 'Hangul_typing'

/** Letters that belong to a word of a vocabulary lesson move on with their own controls. */
const isVocabularyLetter = (card: LessonItem) =>
  card.screenType === 'letter_pronunciation' &&
  typeof card.lexicalUnitId === 'string' &&
  typeof card.segmentIndex === 'number'

export function getLessonAction(
  run: LessonRun,
  { isSceneLesson, thumbnailUrl }: Pick<LessonFacts, 'isSceneLesson' | 'thumbnailUrl'>,
): LessonActionKind | null {
  const card = getCurrentCard(run)
  if (!card) return null
  if (isQuizLessonItem(card)) {
    if (card.screenType === 'Voca_dialogue_chat') return null
    if (run.verdict !== 'none') return { kind: 'result', isCorrect: run.verdict === 'correct' }
    return submitsItself(card) ? null : { kind: 'submit', isReady: canSubmit(run) }
  }
  const spoken = getSpokenResult(run)
  if (spoken && !run.practice.isOpen) return { kind: 'confirmSpoken', isCorrect: spoken.isCorrect }
  // Half a screen has no room for a second way on.
  const isOverPicture = thumbnailUrl !== null && isBackgroundCardType(card.screenType)
  if (isSceneLesson || isOverPicture || isVocabularyLetter(card)) return null
  return run.isHeard ? { kind: 'next', isLast: isLastCard(run) } : { kind: 'wait' }
}
