import { useQuery } from '@tanstack/react-query'
import { CourseProgressService } from './courseProgressService'
import { courseQueryKeys } from './courseQueryKeys'

/** One learner's progress in one course. */
export const useCourseProgress = (userId: string | null | undefined, courseId: string | null | undefined) =>
  useQuery({
    queryKey: courseQueryKeys.progress(courseId ?? '', userId ?? ''),
    queryFn: () => (userId && courseId ? CourseProgressService.getCourseProgress(userId, courseId) : null),
    enabled: Boolean(userId && courseId),
  })
