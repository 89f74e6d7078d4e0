import { LoggerService } from '@/core/loggerService'
import { listFilterValues } from '@/core/quoteFilterValue'
import { readAllRows, readRow } from '@/core/readRows'
import type { CourseSurfaceType } from '@/core/records/course'
import { boolean, either, type Infer, list, mapOf, number, optional, row, text } from '@/core/schema'
import { SimulationMedia } from '@/core/simulationMedia'
import { SupabaseService } from '@/core/supabaseService'
import { ContentProgressService } from '@/courses/contentProgressService'
import { CourseService } from '@/courses/courseService'
import {
  compareNewSimulationListItemsForLibrary,
  compareSimulationListItemsForLibrary,
  type SimulationCategory,
  type SimulationListItem,
  type SimulationSubcategory,
} from '../model/libraryLists'

const COLUMNS = `
  id, title, title_i18n, display_order, is_new, created_at, character_id,
  episode_conversations (
    id,
    video_simulations (
      id, title, description, duration, is_active, created_at, updated_at, ai_role, user_role, difficulty,
      category_id, subcategory_id,
      course_categories (id, name, name_i18n, emoji, display_order),
      course_subcategories (id, category_id, name, name_i18n, display_order)
    )
  )`

const translations = optional(mapOf(optional(text)))
const shelf = { id: text, name: text, name_i18n: translations, display_order: number }
const ConversationSchema = row({
  id: text,
  video_simulations: optional(
    row({
      id: text,
      title: optional(text),
      description: optional(text),
      duration: optional(number),
      is_active: boolean,
      created_at: text,
      updated_at: text,
      ai_role: optional(text),
      user_role: optional(text),
      difficulty: optional(text),
      category_id: optional(text),
      subcategory_id: optional(text),
      course_categories: optional(row({ ...shelf, emoji: optional(text) })),
      course_subcategories: optional(row({ ...shelf, category_id: text })),
    }),
  ),
})
const ListedCourseSchema = row({
  id: text,
  title: text,
  title_i18n: translations,
  display_order: number,
  is_new: optional(boolean),
  created_at: text,
  character_id: optional(text),
  episode_conversations: optional(either(ConversationSchema, list(ConversationSchema))),
})
type ListedCourse = Infer<typeof ListedCourseSchema>

export type SimulationListOptions = {
  /** "standalone" and "course" when none is given. */
  surfaceTypes?: CourseSurfaceType[]
  /** Without it, the courses of every character are listed. */
  accessibleCharacterIds?: string[]
  includeInactive?: boolean
}

async function readCourses({ surfaceTypes, accessibleCharacterIds: characters }: SimulationListOptions) {
  const surfaces = listFilterValues(surfaceTypes?.length ? surfaceTypes : ['standalone', 'course'])
  const query = () =>
    SupabaseService.getClient()
      .from('courses')
      .select(COLUMNS)
      .or(`surface_type.in.${surfaces},and(surface_type.is.null,course_type.in.${surfaces})`)
      .order('id')
  const courses = await readAllRows(ListedCourseSchema, query, 'VideoSimulationService.getAllSimulations')
  return courses.filter(({ character_id: id }) => !id || !characters || characters.includes(id))
}

const toShelf = (stored: Infer<ReturnType<typeof row<typeof shelf>>>) => ({
  id: stored.id,
  name: stored.name,
  name_i18n: stored.name_i18n ?? undefined,
  displayOrder: stored.display_order,
})

const toItems = (course: ListedCourse, { includeInactive }: SimulationListOptions): SimulationListItem[] =>
  [course.episode_conversations ?? []].flat().flatMap(({ id: courseItemId, video_simulations: stored }) => {
    if (!stored || !(stored.is_active || includeInactive)) return []
    const { course_categories: category, course_subcategories: subcategory } = stored
    return {
      id: stored.id,
      title: stored.title ?? '',
      description: stored.description ?? '',
      thumbnailUrl: SimulationMedia.getThumbnailUrl(stored.id, stored.updated_at),
      duration: stored.duration ?? 0,
      isActive: stored.is_active,
      isNew: course.is_new ?? false,
      createdAt: stored.created_at,
      updatedAt: stored.updated_at,
      aiRole: stored.ai_role ?? null,
      userRole: stored.user_role ?? null,
      categoryId: stored.category_id ?? null,
      subcategoryId: stored.subcategory_id ?? null,
      difficulty: stored.difficulty || 'beginner',
      displayOrder: course.display_order,
      courseId: course.id,
      courseTitle: course.title,
      courseTitle_i18n: course.title_i18n ?? undefined,
      courseItemId,
      characterId: course.character_id ?? null,
      category: category ? { ...toShelf(category), emoji: category.emoji ?? null } : null,
      subcategory: subcategory ? { ...toShelf(subcategory), categoryId: subcategory.category_id } : null,
    }
  })

export const getCategories = (): Promise<SimulationCategory[]> => CourseService.getCategories()

export const getSubcategories = (categoryId?: string): Promise<SimulationSubcategory[]> =>
  CourseService.getSubcategories(categoryId)

/** Every simulation that a course leads to, in library order. */
export async function getAllSimulations(options: SimulationListOptions = {}): Promise<SimulationListItem[]> {
  const courses = await readCourses(options)
  return courses.flatMap((course) => toItems(course, options)).sort(compareSimulationListItemsForLibrary)
}

/** Those of new courses, dated by their course, the newest first. */
export async function getNewSimulations(options: SimulationListOptions = {}): Promise<SimulationListItem[]> {
  return (await readCourses(options))
    .filter((course) => course.is_new)
    .flatMap((course) => toItems(course, options).map((item) => ({ ...item, createdAt: course.created_at })))
    .sort(compareNewSimulationListItemsForLibrary)
}

/** When the progress can't be read, the list comes without it. */
export async function getSimulationsWithProgress(
  userId: string,
  options?: SimulationListOptions,
): Promise<SimulationListItem[]> {
  const [items, rows] = await Promise.all([
    getAllSimulations(options),
    ContentProgressService.getProgressByContentType(userId, 'simulation').catch(() => null),
  ])
  if (!rows) return items
  const byId = new Map(rows.map((progress) => [progress.contentId, progress]))
  return items.map((item) => {
    const stored = byId.get(item.id)
    if (!stored) return { ...item, progress: { status: 'not_started' } }
    const { status, startedAt, completedAt, metadata } = stored
    const { completedSegments, totalSegments } = metadata
    return { ...item, progress: { status, startedAt, completedAt, completedSegments, totalSegments } }
  })
}

const SceneIdSchema = row({ id: text })

/** A scene is its own course item. Null when there is no such scene, and when it can't be read. */
export async function getSourceCourseItemIdBySceneId(sceneId: string): Promise<string | null> {
  const query = SupabaseService.getClient().from('scenes').select('id').eq('id', sceneId)
  const scene = await readRow(
    SceneIdSchema,
    query,
    'VideoSimulationService.getSourceCourseItemIdBySceneId',
  ).catch((error: unknown) => {
    LoggerService.error('VideoSimulationService', 'Error in getSourceCourseItemIdBySceneId', error)
    return null
  })
  return scene?.id ?? null
}

/** Null also when the list can't be read. */
export async function getCourseItemIdBySimulationId(
  simulationId: string,
  options?: SimulationListOptions,
): Promise<string | null> {
  const items = await getAllSimulations(options).catch(() => [])
  return items.find(({ id }) => id === simulationId)?.courseItemId ?? null
}
