import { isVocaProgressLessonId } from '@/core/lessonSource'
import { LoggerService } from '@/core/loggerService'
import { MMKVStorageService } from '@/core/mmkvStorageService'

const CATEGORY = 'LibraryVocaProgressService'

const keyOf = (userId: string) => `library-voca-completed-lessons-v1:${userId}`

function readIds(userId: string): string[] {
  const stored = MMKVStorageService.getMMKVStorage().getString(keyOf(userId))
  const value: unknown = stored ? JSON.parse(stored) : []
  if (!Array.isArray(value)) return []
  const ids = value.filter((id) => typeof id === 'string').map((id) => id.trim())
  return [...new Set(ids)].filter(Boolean)
}

/** Which vocabulary lessons of the library and the home path each learner has finished on this device. */
class LibraryVocaProgressServiceClass {
  getCompletedLessonIds(userId: string | undefined): string[] {
    if (!userId) return []
    try {
      return readIds(userId)
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Failed to read voca progress', { error })
      return []
    }
  }

  markLessonCompleted(userId: string | undefined, lessonId: string): void {
    const id = lessonId.trim()
    if (!userId || !isVocaProgressLessonId(id)) return
    const completed = this.getCompletedLessonIds(userId)
    if (completed.includes(id)) return
    try {
      MMKVStorageService.getMMKVStorage().set(keyOf(userId), JSON.stringify([...completed, id]))
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Failed to persist voca progress', { lessonId: id, error })
    }
  }
}

export const LibraryVocaProgressService = new LibraryVocaProgressServiceClass()
