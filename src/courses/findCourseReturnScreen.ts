export type StackRoute = { name?: string; state?: { routes?: StackRoute[] } }

/** The course screen that a stack leads back to, the lowest one first. */
export function findCourseReturnScreen(
  routes: readonly StackRoute[] = [],
): 'CourseOverview' | 'CourseRoadmap' | null {
  for (const { name, state } of routes) {
    const nested = findCourseReturnScreen(state?.routes)
    if (nested) return nested
    if (name === 'CourseOverview' || name === 'CourseRoadmap') return name
  }
  return null
}
