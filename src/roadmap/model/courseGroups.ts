import type { CourseItem, TalkingStyle } from '@/core/records/course'
import type { ContentProgressStatus } from '@/core/records/progress'
import { getCourseItemDisplayStatus, isCourseItemProgressionSatisfied } from '@/courses/courseItemStatus'
import type { CourseWithProgress } from '@/courses/types'

type Course = CourseWithProgress

/** One episode in its talking styles. */
export type CourseGroup = { categoryId: string; displayOrder: number; surfaceType: string; courses: Course[] }

export type CurrentItem = { courseId: string; itemId: string }

const byDisplayOrder = (a: { displayOrder: number }, b: { displayOrder: number }) =>
  a.displayOrder - b.displayOrder

export const getCourseGroupKey = ({ category, displayOrder, surfaceType }: Course) =>
  `${category?.id ?? 'no-category'}:${displayOrder}:${surfaceType}`

export function groupCoursesByDisplayOrder(courses: readonly Course[]): CourseGroup[] {
  const groups = new Map<string, CourseGroup>()
  for (const course of courses) {
    const { category, displayOrder, surfaceType } = course
    const key = getCourseGroupKey(course)
    const group = groups.get(key) ?? {
      categoryId: category?.id ?? '',
      displayOrder,
      surfaceType,
      courses: [],
    }
    group.courses.push(course)
    groups.set(key, group)
  }
  return [...groups.values()].sort(byDisplayOrder)
}

export const isGroupCompleted = ({ courses }: CourseGroup) =>
  courses.some(({ progress }) => progress?.status === 'completed')

export const findCourseInGroup = ({ courses }: CourseGroup, style: TalkingStyle) =>
  courses.find(({ talkingStyle }) => talkingStyle === style)

export const findCourseInGroupWithFallback = (group: CourseGroup, style: TalkingStyle): Course =>
  findCourseInGroup(group, style) ?? group.courses[0]!

/** The first course that isn't done in any style, else the last. */
export function findNextCourse(courses: readonly Course[], style: TalkingStyle): Course | undefined {
  const groups = groupCoursesByDisplayOrder(courses)
  const group = groups.find((one) => !isGroupCompleted(one)) ?? groups.at(-1)
  return group && findCourseInGroupWithFallback(group, style)
}

export const getOrderedItemsForCourse = ({ items }: Course): CourseItem[] => [...items].sort(byDisplayOrder)

function getItemProgress({ progress }: Course, { itemType, itemId, sceneId }: CourseItem) {
  const id = itemType === 'simulation_card' ? sceneId : itemId
  return progress?.itemProgress.find((entry) => entry.itemType === itemType && entry.itemId === id)
}

const isDone = (course: Course, item: CourseItem) =>
  isCourseItemProgressionSatisfied(item.itemType, getItemProgress(course, item))

/** Nothing for an item that was never touched. */
export const getItemStatusForCourse = (course: Course, item: CourseItem): ContentProgressStatus | undefined =>
  getCourseItemDisplayStatus(item.itemType, getItemProgress(course, item))

/** The item to take next: the furthest that was begun, else the first that is open. Nothing when all are done. */
export function findCurrentItem(course: Course): CourseItem | undefined {
  const open = getOrderedItemsForCourse(course).filter((item) => item.isRequired && !isDone(course, item))
  return open.filter((item) => getItemStatusForCourse(course, item) === 'in_progress').at(-1) ?? open[0]
}

/** The place of the current item; the last one's in a course that is done. */
export function findCurrentItemIndex(course: Course): number {
  const current = findCurrentItem(course)
  return current ? getOrderedItemsForCourse(course).indexOf(current) : course.items.length - 1
}

/** The item to take next on a whole path. An episode that is done in any style lies behind. */
export function findGlobalCurrentItem(
  shown: readonly Course[],
  groups: readonly CourseGroup[],
  isLegacy: boolean,
): CurrentItem | null {
  for (const [index, course] of shown.entries()) {
    if (!isLegacy && groups[index]?.courses.some((sibling) => !findCurrentItem(sibling))) continue
    const item = findCurrentItem(course)
    if (item) return { courseId: course.id, itemId: item.id }
  }
  return null
}

export const countCompletedItems = (course: Course): number =>
  course.items.filter((item) => isDone(course, item)).length
