import { LoggerService } from '@/core/loggerService'
import type { Course, CourseItem } from '@/core/records/course'
import { buildCourseContinuation, type CourseContinuation } from '@/courses/sceneContinuations'
import { resolveLatestSceneProgress } from '@/courses/sceneResolution'
import { normalizeTalkingStyle } from '@/courses/useSceneCompletionBackNavigation'
import { resolveItemPress } from './services/resolveItemPress'

/**
 * Where the sign-in opens a course item, with all that its screen needs. Given the learner, a scene goes on where
 * they left it. Fails when the scene's words can't be read.
 */
export async function buildAuthRouteContinuationFromCourseItem(
  course: Pick<Course, 'id' | 'talkingStyle' | 'category'>,
  item: CourseItem,
  userId?: string,
): Promise<CourseContinuation> {
  const talkingStyle = normalizeTalkingStyle(course.talkingStyle) ?? 'polite'
  const origin = { sourceTab: 'course', sourceScreen: 'CourseOverview', talkingStyle } as const
  const progress =
    userId && item.sceneId ? await resolveLatestSceneProgress({ item, progress: null, userId }) : null
  const result = await resolveItemPress({ item, origin, progress }, userId)
  if ('open' in result) return buildCourseContinuation(result.open.screen, result.open.params)

  const overview = { categoryId: course.category?.id ?? null, talkingStyle }
  if (item.itemType !== 'simulation_card') {
    const autoStart = { autoStartCourseId: course.id, autoStartCourseItemId: item.id }
    return buildCourseContinuation('CourseOverview', { ...overview, ...autoStart })
  }
  LoggerService.warn(
    'StartingCourseService',
    'Scene continuation missing preloaded lesson data; falling back to course overview',
    { courseId: course.id, courseItemId: item.id, itemId: item.itemId },
  )
  return buildCourseContinuation('CourseOverview', overview)
}
