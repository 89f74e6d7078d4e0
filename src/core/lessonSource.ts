import type { LessonType, UserLessonProgress } from './records/lesson'

/** Lessons of the vocabulary course: in the library, and on the home path. */
export const isVocaProgressLessonId = (lessonId: string): boolean =>
  /^(library-voca-|voca_\d+$)/.test(lessonId.trim())

/** Only scenes are told apart from other course items. */
export const resolveLessonSourceCourseItemDomainType = (value: unknown): 'scene' | null =>
  value === 'scene' ? 'scene' : null

/** The item type under which a lesson keeps its progress. */
export function resolveLessonSourceCourseItemType(source: {
  sourceCourseItemDomainType?: string | null
  lessonType?: string | null
}): LessonType | undefined {
  if (resolveLessonSourceCourseItemDomainType(source.sourceCourseItemDomainType)) return 'simulation_card'
  const { lessonType } = source
  return lessonType === 'card' || lessonType === 'simulation_card' || lessonType === 'drama_flash_card'
    ? lessonType
    : undefined
}

/** The id under which a lesson keeps its progress: scenes under their own, all others under the course item. */
export const resolveLessonSourceProgressItemId = (source: {
  progressBridgeItemType?: string | null
  sourceCourseItemId?: string
  sceneId?: string
}): string | undefined =>
  source.progressBridgeItemType === 'simulation_card' && source.sceneId
    ? source.sceneId
    : source.sourceCourseItemId

/**
 * Whether a stored progress counts as finished; the lesson then opens as a replay. The row of a scene may have
 * been completed by its conversation alone: its cards are still to be played.
 */
export function isLessonProgressCompleted(progress?: UserLessonProgress | null): boolean {
  if (progress?.status !== 'completed' || progress.retryPhase) return false
  if (progress.total_problems > 0) return progress.current_problem_index >= progress.total_problems
  return progress.completedSegments === undefined && progress.totalSegments === undefined
}
