import type { CourseItem } from '@/core/records/course'
import type { ContentProgress, ContentProgressStatus } from '@/core/records/progress'
import { isCourseItemProgressionSatisfied } from '../courseItemStatus'
import type { ContentProgressMap, CourseProgressSummary } from '../types'
import { allCardsDone, getContentProgressKey, isCardMetadata, isSimulationMetadata } from './progressRules'

type ItemIdentity = Pick<CourseItem, 'itemType' | 'itemId' | 'sceneId'>

/** The key under which progress maps hold the item's row; null for a scene without a scene id. */
export const getCourseItemProgressKey = (item: ItemIdentity): string | null =>
  getContentProgressKey({ contentType: item.itemType, contentId: item.itemId, sceneId: item.sceneId })

const requireItemKey = (item: ItemIdentity): string => {
  const key = getCourseItemProgressKey(item)
  if (!key) throw new Error('simulation_card course progress requires sceneId')
  return key
}

/** A scene counts once its flash cards are finished, not when only its teaching or conversation is. */
export const isContentProgressCompletedForCourse = (
  item: Pick<CourseItem, 'itemType'>,
  row: ContentProgress | null | undefined,
): boolean => {
  if (row?.status !== 'completed') return false
  if (item.itemType !== 'simulation_card') return true
  const { metadata } = row
  if (isSimulationMetadata(metadata) && !isCardMetadata(metadata)) return false
  return !((metadata.totalProblems ?? 0) > 0) || allCardsDone(metadata)
}

export const calculateCourseProgressSummary = ({
  courseId,
  courseItems,
  progressMap,
}: {
  courseId: string
  courseItems: CourseItem[]
  progressMap: ContentProgressMap
}): CourseProgressSummary => {
  const completed = courseItems.filter((item) =>
    isContentProgressCompletedForCourse(item, progressMap.get(requireItemKey(item))),
  )
  const requiredTotalCount = courseItems.filter((item) => item.isRequired).length
  const requiredCompletedCount = completed.filter((item) => item.isRequired).length
  return {
    courseId,
    status: getSummaryStatus(
      requiredTotalCount > 0 && requiredCompletedCount === requiredTotalCount,
      completed.length > 0 || progressMap.size > 0,
    ),
    completedCount: completed.length,
    totalCount: courseItems.length,
    requiredCompletedCount,
    requiredTotalCount,
    itemProgress: progressMap,
  }
}

const getSummaryStatus = (allRequiredDone: boolean, anyTouched: boolean): ContentProgressStatus => {
  if (allRequiredDone) return 'completed'
  return anyTouched ? 'in_progress' : 'not_started'
}

/**
 * The status that course screens show: "completed" when every required item's row is, "in_progress" as soon as
 * any item has a row.
 */
export const getCourseStatus = (
  items: CourseItem[],
  progressMap: ContentProgressMap,
): ContentProgressStatus => {
  const rowOf = (item: CourseItem) => progressMap.get(getCourseItemProgressKey(item) ?? '')
  const required = items.filter((item) => item.isRequired)
  const allRequiredDone = required.every((item) =>
    isCourseItemProgressionSatisfied(item.itemType, rowOf(item)),
  )
  return getSummaryStatus(required.length > 0 && allRequiredDone, items.some(rowOf))
}
