import { isVocaProgressLessonId } from '@/core/lessonSource'
import { readAllRows } from '@/core/readRows'
import { anything, list, row, text } from '@/core/schema'
import { shareRunning } from '@/core/shareRunning'
import { storedRecord } from '@/core/storedRecord'
import { SupabaseService } from '@/core/supabaseService'

const recordOf = (userId: string) =>
  storedRecord(list(anything), `library-voca-completed-lessons-v1:${userId}`)

/** Which vocabulary lessons of the library and the home path each learner has finished on this device. */
class LibraryVocaProgressServiceClass {
  private readonly listeners = new Set<() => void>()
  private readonly restoring = new Map<string, Promise<void>>()

  getCompletedLessonIds(userId: string | undefined): string[] {
    if (!userId) return []
    // One entry that doesn't fit must not cost the other lessons.
    const ids = recordOf(userId)
      .read()
      ?.flatMap((id) => (typeof id === 'string' && id.trim()) || [])
    return [...new Set(ids)]
  }

  markLessonCompleted(userId: string | undefined, lessonId: string): void {
    this.markLessonsCompleted(userId, [lessonId])
  }

  markLessonsCompleted(userId: string | undefined, lessonIds: string[]): void {
    if (!userId) return
    const before = this.getCompletedLessonIds(userId)
    const all = new Set([...before, ...lessonIds.map((id) => id.trim()).filter(isVocaProgressLessonId)])
    if (all.size === before.length) return
    recordOf(userId).write([...all])
    for (const listener of [...this.listeners]) listener()
  }

  /** Takes over what the backend knows, or a learner would stand at the beginning on every new device. */
  restore(userId: string): Promise<void> {
    return shareRunning(this.restoring, userId, () => this.readCompleted(userId))
  }

  private async readCompleted(userId: string): Promise<void> {
    const query = () =>
      SupabaseService.getClient()
        .from('user_content_progress')
        .select('content_id')
        .eq('user_id', userId)
        .eq('content_type', 'card')
        .eq('status', 'completed')
        .like('content_id', '%voca%')
        .order('id')
    const rows = await readAllRows(row({ content_id: text }), query, 'LibraryVocaProgressService.restore')
    this.markLessonsCompleted(
      userId,
      rows.map(({ content_id }) => content_id),
    )
  }

  onChange(listener: () => void): () => void {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }
}

export const LibraryVocaProgressService = new LibraryVocaProgressServiceClass()
