import { type CourseItem, TALKING_STYLES, type TalkingStyle } from '@/core/records/course'
import type { ContentProgressStatus } from '@/core/records/progress'
import type { CourseWithProgress } from '@/courses/types'
import {
  type CurrentItem,
  findCourseInGroupWithFallback,
  findCurrentItem,
  findCurrentItemIndex,
  findGlobalCurrentItem,
  findNextCourse,
  getItemStatusForCourse,
  getOrderedItemsForCourse,
  groupCoursesByDisplayOrder,
} from './courseGroups'

/** An item as the roadmap draws it. */
export type RoadmapStop = {
  item: CourseItem
  status: ContentProgressStatus | undefined
  /** "current" and "preview" are cards, the others rows. */
  look: 'current' | 'preview' | 'open' | 'locked'
}

export type Chapter = { course: CourseWithProgress; isCurrent: boolean; stops: RoadmapStop[] }

type CoursePath = {
  chapters: Chapter[]
  /** The course to continue with. */
  currentCourse: CourseWithProgress | undefined
  globalCurrentItem: CurrentItem | null
  /** Courses of a legacy category are neither grouped, folded nor locked. */
  isLegacy: boolean
}

/** How many episodes are shown beyond the one that the learner is in. */
const EPISODES_AHEAD = 2

const isTouched = (status: RoadmapStop['status']) => status === 'in_progress' || status === 'completed'

/** `lookAt` says how an item stands that isn't the current one and was never touched. */
const layOut = (
  course: CourseWithProgress,
  currentId: string | undefined,
  lookAt: (index: number) => RoadmapStop['look'],
): RoadmapStop[] =>
  getOrderedItemsForCourse(course).map((item, index) => {
    const status = getItemStatusForCourse(course, item)
    return {
      item,
      status,
      look: item.id === currentId ? 'current' : isTouched(status) ? 'open' : lookAt(index),
    }
  })

/** The items of one course by itself. Only a sequential course locks what lies ahead. */
export function getRoadmapStops(course: CourseWithProgress): RoadmapStop[] {
  const reached = findCurrentItemIndex(course)
  return layOut(course, findCurrentItem(course)?.id, (index) =>
    course.isSequential && index > reached ? 'locked' : 'open',
  )
}

/** The selected category's courses. Where others stand in for them, those of the next course's category. */
function coursesOnPath(courses: readonly CourseWithProgress[], selectedId: string | undefined) {
  const { category } =
    courses.find((course) => selectedId && course.category?.id === selectedId) ??
    findNextCourse(courses, 'polite') ??
    {}
  return { category, own: courses.filter((course) => course.category?.id === category?.id) }
}

/** Travel is taught politely only. */
export function getAvailableStyles(
  courses: readonly CourseWithProgress[],
  selectedId: string | undefined,
): TalkingStyle[] {
  const { category, own } = coursesOnPath(courses, selectedId)
  if (category?.isLegacy) return []
  if (/travel/i.test(category?.name ?? '')) return ['polite']
  return TALKING_STYLES.filter((style) => own.some(({ talkingStyle }) => talkingStyle === style))
}

/** What the overview draws of the loaded courses: one course for each episode of one category. */
export function buildCoursePath(
  courses: readonly CourseWithProgress[],
  selectedId: string | undefined,
  style: TalkingStyle,
): CoursePath {
  const { category, own } = coursesOnPath(courses, selectedId)
  const isLegacy = category?.isLegacy === true
  const groups = groupCoursesByDisplayOrder(own)
  const path = isLegacy
    ? [...own].sort((a, b) => a.displayOrder - b.displayOrder)
    : groups.map((group) => findCourseInGroupWithFallback(group, style))

  const current = findGlobalCurrentItem(path, groups, isLegacy)
  const reached = current ? path.findIndex(({ id }) => id === current.courseId) : path.length - 1
  const chapters = (isLegacy ? path : path.slice(0, reached + 1 + EPISODES_AHEAD)).map((course, place) => {
    const isCurrent = place === reached
    const currentIndex = findCurrentItemIndex(course)
    const stops = layOut(course, isCurrent ? current?.itemId : undefined, (index) => {
      if (isLegacy || place < reached || !current) return 'open'
      if (isCurrent) return index > currentIndex ? 'locked' : 'open'
      return index === 0 ? 'preview' : 'locked'
    })
    return { course, isCurrent, stops }
  })

  return { chapters, currentCourse: path[reached], globalCurrentItem: current, isLegacy }
}

/** "Coffee Order (Polite)" is headed "Coffee Order". */
export const getCleanTitle = (title: string) => title.replace(/\s*\(.*?\)/g, '')

/** The picture on an item's card, as a reference into the storage; the first source that exists decides. */
export function getItemThumbnail(
  item: CourseItem,
  course: Pick<CourseWithProgress, 'thumbnailUrl' | 'items'>,
) {
  const ofVideo = (one?: CourseItem) =>
    one?.itemType === 'simulation' ? `${one.itemId}/thumbnail.jpg` : undefined
  return (
    item.thumbnailUrl ??
    ofVideo(item) ??
    course.thumbnailUrl ??
    ofVideo(course.items.find(({ itemType }) => itemType === 'simulation'))
  )
}
