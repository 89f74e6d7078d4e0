type StreakCelebration = { shouldShow: boolean; optimisticCurrentStreak?: number }

/**
 * What other features do at the end of a piece of content. `shell` registers them at start-up; everything ends
 * well without any of them.
 */
type CompletionHandlers = {
  /** Whether today's celebration is due. Asked once the day's activity is stored. */
  decideStreakCelebration: (userId: string) => Promise<StreakCelebration>
  /** Remembers a finished day of the vocabulary course on this device. */
  markVocabularyLessonCompleted: (userId: string, lessonId: string) => void | Promise<void>
}

const registered: Partial<CompletionHandlers> = {}

export const registerCompletionHandlers = (handlers: Partial<CompletionHandlers>): void => {
  Object.assign(registered, handlers)
}

export const getCompletionHandlers = (): Readonly<Partial<CompletionHandlers>> => registered
