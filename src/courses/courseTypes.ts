import type {
  CourseDisplayItemType,
  CourseItemDomainType,
  CourseItemType,
  CourseSimulationSourceDomainType,
  CourseSurfaceType,
  CourseType,
} from '@/core/records/course'

const SURFACE_BY_COURSE_TYPE: Record<CourseType, CourseSurfaceType> = {
  legacy: 'legacy',
  simulation: 'standalone',
  course: 'course',
}
const SURFACE_TYPES: CourseSurfaceType[] = ['legacy', 'standalone', 'course']

const DOMAIN_TYPES: Record<CourseItemType, CourseItemDomainType> = {
  card: 'lesson',
  simulation_card: 'scene',
  video: 'video',
  conversation: 'conversation',
  simulation: 'episode_conversation',
}

const DISPLAY_TYPES: Record<CourseItemType, CourseDisplayItemType> = {
  card: 'card',
  simulation_card: 'scene',
  video: 'video',
  conversation: 'conversation',
  simulation: 'episode_conversation',
}

const isKeyOf = <K extends string>(table: Record<K, unknown>, value: unknown): value is K =>
  typeof value === 'string' && Object.hasOwn(table, value)

const isCourseSurfaceType = (value: unknown): value is CourseSurfaceType =>
  SURFACE_TYPES.includes(value as CourseSurfaceType)

const isCourseSimulationSourceDomainType = (value: unknown): value is CourseSimulationSourceDomainType =>
  value === 'scene' || value === 'episode_conversation'

export const resolveCourseType = (value: unknown): CourseType =>
  isKeyOf(SURFACE_BY_COURSE_TYPE, value) ? value : 'legacy'

export const resolveCourseSurfaceType = (row: {
  surfaceType?: unknown
  courseType?: unknown
}): CourseSurfaceType =>
  isCourseSurfaceType(row.surfaceType)
    ? row.surfaceType
    : SURFACE_BY_COURSE_TYPE[resolveCourseType(row.courseType)]

export const resolveCourseItemType = (value: unknown): CourseItemType =>
  isKeyOf(DOMAIN_TYPES, value) ? value : 'card'

export const mapCourseItemTypeToDomainType = (itemType: CourseItemType): CourseItemDomainType =>
  DOMAIN_TYPES[itemType]

export const resolveCourseItemDomainType = (value: unknown): CourseItemDomainType =>
  DOMAIN_TYPES[resolveCourseItemType(value)]

export const mapCourseItemTypeToDisplayItemType = (itemType: CourseItemType): CourseDisplayItemType =>
  DISPLAY_TYPES[itemType]

export const isSceneCourseItemType = (itemType: unknown): itemType is 'simulation_card' =>
  itemType === 'simulation_card'

export const isEpisodeConversationCourseItemType = (itemType: unknown): itemType is 'simulation' =>
  itemType === 'simulation'

export const resolveCourseSimulationSourceDomainType = (
  value: unknown,
): CourseSimulationSourceDomainType | null => (isCourseSimulationSourceDomainType(value) ? value : null)

/** The type of progress row that a simulation writes, by what it was opened from. */
export const mapCourseSimulationSourceDomainTypeToItemType = (
  value: unknown,
): 'simulation_card' | 'simulation' => (value === 'scene' ? 'simulation_card' : 'simulation')
