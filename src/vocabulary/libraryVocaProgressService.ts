import { isVocaProgressLessonId } from '@/core/lessonSource'
import { anything, list } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'

const recordOf = (userId: string) =>
  storedRecord(list(anything), `library-voca-completed-lessons-v1:${userId}`)

/** Which vocabulary lessons of the library and the home path each learner has finished on this device. */
class LibraryVocaProgressServiceClass {
  getCompletedLessonIds(userId: string | undefined): string[] {
    if (!userId) return []
    // One entry that doesn't fit must not cost the other lessons.
    const ids = recordOf(userId)
      .read()
      ?.flatMap((id) => (typeof id === 'string' && id.trim()) || [])
    return [...new Set(ids)]
  }

  markLessonCompleted(userId: string | undefined, lessonId: string): void {
    const id = lessonId.trim()
    if (!userId || !isVocaProgressLessonId(id)) return
    const completed = this.getCompletedLessonIds(userId)
    if (!completed.includes(id)) recordOf(userId).write([...completed, id])
  }
}

export const LibraryVocaProgressService = new LibraryVocaProgressServiceClass()
