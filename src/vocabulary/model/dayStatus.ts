export type DayStatus = 'completed' | 'current' | 'ahead'

/** Where a learner stands with each lesson: the first unfinished one is the current one. */
export function getDayStatuses(lessonIds: readonly string[], completedIds: readonly string[]): DayStatus[] {
  const isCompleted = lessonIds.map((id) => completedIds.includes(id))
  const current = isCompleted.indexOf(false)
  return isCompleted.map((completed, index) => {
    if (completed) return 'completed'
    return index === current ? 'current' : 'ahead'
  })
}
