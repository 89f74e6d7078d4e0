import { MMKVStorageService } from '@/core/mmkvStorageService'
import type { LessonProgressSnapshot } from '@/core/records/progress'

/**
 * The position in the lesson that is open now. Only a page that is loaded again, or an app that was killed and
 * returns to its route, finds it: leaving a lesson forgets it, so a lesson that is chosen anew starts where
 * its own progress says.
 */
const KEY = 'open-lesson-position'

export type LessonPosition = Pick<
  LessonProgressSnapshot,
  'problemIndex' | 'retryPhase' | 'retryQueue' | 'retryPosition' | 'retryCounts'
>

const store = () => MMKVStorageService.getMMKVStorage()

export const lessonPositionStore = {
  /** `opening` names one opening of one lesson. */
  read(opening: string): LessonPosition | null {
    try {
      const held = JSON.parse(store().getString(KEY) ?? 'null')
      return held?.opening === opening && Number.isInteger(held.position?.problemIndex) ? held.position : null
    } catch {
      return null
    }
  },
  write(opening: string, position: LessonPosition): void {
    try {
      store().set(KEY, JSON.stringify({ opening, position }))
    } catch {
      // A full device: the lesson's own progress is kept elsewhere.
    }
  },
  forget(opening: string): void {
    if (lessonPositionStore.read(opening)) store().remove(KEY)
  },
}
