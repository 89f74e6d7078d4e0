import type { LessonWithProgress } from '@/core/records/lesson'

/** How much a letter of the alphabet gained. */
export type LessonAlphabetDelta = { character: string; increment: number }

export type StreakCelebration = { shouldShow: boolean; optimisticCurrentStreak?: number }

/**
 * What other features do at the end of a lesson. `shell` registers them at start-up; a lesson ends well
 * without any of them.
 */
export type LessonCompletionHandlers = {
  /** Counts the letters that were typed; gives the changes to show. */
  addAlphabetProgress: (userId: string, lesson: LessonWithProgress) => Promise<LessonAlphabetDelta[]>
  /** Remembers a finished day of the vocabulary course on this device. */
  markVocabularyLessonCompleted: (userId: string, lessonId: string) => void | Promise<void>
  /** Whether today's celebration is due. */
  decideStreakCelebration: (userId: string) => Promise<StreakCelebration>
  /** The learner has had a first lesson and signs up next. */
  awaitSignup: () => void | Promise<void>
  /** Word media of a scene, for review. */
  getSceneWordMediaKeys: (sceneId: string) => Promise<string[]>
}

const registered: Partial<LessonCompletionHandlers> = {}

export const registerLessonCompletionHandlers = (handlers: Partial<LessonCompletionHandlers>): void => {
  Object.assign(registered, handlers)
}

export const getLessonCompletionHandlers = (): Readonly<Partial<LessonCompletionHandlers>> => registered
