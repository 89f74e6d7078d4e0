import { useEffect, useRef } from 'react'
import type { CourseWithProgress } from '@/courses/types'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { countCompletedItems } from '../model/courseGroups'

/** Reports the first course that a screen shows. */
export function useRoadmapViewTracking(
  course: CourseWithProgress | undefined,
  screenName: string,
  style: string,
) {
  const { trackRoadmapView } = useCourseTracking()
  const isSent = useRef(false)
  useEffect(() => {
    if (!course || isSent.current) return
    isSent.current = true
    trackRoadmapView(
      course.id,
      course.title,
      countCompletedItems(course),
      course.items.length,
      screenName,
      style,
    )
  }, [course, screenName, style, trackRoadmapView])
}
