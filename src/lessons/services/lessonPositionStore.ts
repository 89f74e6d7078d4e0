import type { LessonProgressSnapshot } from '@/core/records/progress'
import { absent, boolean, list, mapOf, number, oneOf, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'

/**
 * The position in the lesson that is open now. Only a page that is loaded again, or an app that was killed and
 * returns to its route, finds it: leaving a lesson forgets it, so a lesson that is chosen anew starts where
 * its own progress says.
 */
const KEY = 'open-lesson-position'

type LessonPosition = Pick<
  LessonProgressSnapshot,
  | 'problemIndex'
  | 'totalProblems'
  | 'retryPhase'
  | 'retryQueue'
  | 'retryPosition'
  | 'retryCounts'
  | 'missedCards'
> & { hasMistakes?: boolean }

const stored = storedRecord(
  row({
    opening: text,
    position: row({
      problemIndex: number,
      totalProblems: number,
      retryPhase: absent(oneOf(['retry'])),
      retryQueue: absent(
        list(row({ itemIndex: number, retryAppearance: number, group: oneOf(['background', 'standard']) })),
      ),
      retryPosition: absent(number),
      retryCounts: absent(mapOf(number)),
      missedCards: absent(list(number)),
      hasMistakes: absent(boolean),
    }),
  }),
  KEY,
)

export const lessonPositionStore = {
  /** `opening` names one opening of one lesson. */
  read(opening: string): LessonPosition | null {
    const held = stored.read()
    return held?.opening === opening ? held.position : null
  },
  write: (opening: string, position: LessonPosition): void => stored.write({ opening, position }),
  forget(opening: string): void {
    if (lessonPositionStore.read(opening)) stored.remove()
  },
}
