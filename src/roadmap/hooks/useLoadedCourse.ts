import { useFocusEffect } from 'expo-router'
import { useCallback, useMemo } from 'react'
import type { CourseWithProgress } from '@/courses/types'
import { useCourseProgress } from '@/courses/useCourseProgress'
import { useCourseWithItems } from '@/courses/useCourses'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'

/** One course with the learner's progress, which is read anew whenever the screen is entered. */
export function useLoadedCourse(courseId: string) {
  const userId = useResolvedAuthUserId()
  const content = useCourseWithItems(courseId)
  const progress = useCourseProgress(userId, courseId)
  const { refetch } = progress
  useFocusEffect(
    useCallback(() => {
      if (userId && courseId) void refetch({ cancelRefetch: false })
    }, [refetch, userId, courseId]),
  )

  const course = useMemo(
    (): CourseWithProgress | undefined =>
      content.data && progress.data !== undefined ? { ...content.data, progress: progress.data } : undefined,
    [content.data, progress.data],
  )
  const lacking = [content, progress].filter(({ data }) => data === undefined)
  const hasFailed = lacking.some(({ isError, isPaused, isFetching }) => isPaused || (isError && !isFetching))
  const isMissing = !courseId || content.data === null
  return {
    course,
    status: course ? 'ready' : isMissing ? 'missing' : hasFailed ? 'failed' : 'loading',
    retry: () => {
      for (const query of lacking) void query.refetch()
    },
  } as const
}
