import { LoggerService } from '@/core/loggerService'
import { listFilterValues } from '@/core/quoteFilterValue'
import { readAllRows, readRow, readRows } from '@/core/readRows'
import {
  type CourseCategoryRow,
  CourseCategoryRowSchema,
  type CourseRow,
  CourseRowSchema,
  type CourseSubcategoryRow,
  CourseSubcategoryRowSchema,
} from '@/core/recordSchemas'
import type { Course, CourseCategory, CourseSubcategory, CourseWithItems } from '@/core/records/course'
import { shareRunning } from '@/core/shareRunning'
import { SupabaseService } from '@/core/supabaseService'
import { buildCourseItemsFromShadowBundle } from './buildCourseItemsFromShadowBundle'
import { resolveCourseSurfaceType, resolveCourseType } from './courseTypes'
import { EpisodeSceneReadService } from './episodeSceneReadService'
import type { CourseAccessOptions, CourseFilters } from './types'

const CATEGORY = 'CourseService'
const COURSE_COLUMNS = '*, course_categories(id, name, name_i18n, emoji, display_order, is_legacy)'

const mapCategoryFromDb = (row: CourseCategoryRow): CourseCategory => ({
  id: row.id,
  name: row.name,
  name_i18n: row.name_i18n ?? undefined,
  emoji: row.emoji ?? undefined,
  displayOrder: row.display_order,
  isLegacy: row.is_legacy ?? false,
})

const mapSubcategoryFromDb = (row: CourseSubcategoryRow): CourseSubcategory => ({
  id: row.id,
  categoryId: row.category_id,
  name: row.name,
  name_i18n: row.name_i18n ?? undefined,
  emoji: row.emoji ?? undefined,
  displayOrder: row.display_order,
})

const mapCourseFromDb = (row: CourseRow): Course => ({
  id: row.id,
  title: row.title,
  title_i18n: row.title_i18n ?? undefined,
  subtitle: row.subtitle ?? '',
  subtitle_i18n: row.subtitle_i18n ?? undefined,
  description: row.description ?? undefined,
  description_i18n: row.description_i18n ?? undefined,
  dayRange: row.day_range ?? '',
  emoji: row.emoji ?? undefined,
  thumbnailUrl: row.thumbnail_url ?? undefined,
  displayOrder: row.display_order,
  isNew: row.is_new ?? false,
  isLocked: row.is_locked ?? false,
  unlockDate: row.unlock_date ?? undefined,
  courseType: resolveCourseType(row.course_type),
  surfaceType: resolveCourseSurfaceType({ surfaceType: row.surface_type, courseType: row.course_type }),
  difficulty: row.difficulty || 'beginner',
  talkingStyle: row.talking_style || 'polite',
  characterId: row.character_id ?? null,
  isSequential: row.is_sequential ?? false,
  category: row.course_categories ? mapCategoryFromDb(row.course_categories) : undefined,
  createdAt: row.created_at,
  updatedAt: row.updated_at,
})

const byDisplayOrder = (a: { displayOrder: number }, b: { displayOrder: number }) =>
  a.displayOrder - b.displayOrder

const failed =
  (message: string) =>
  (error: unknown): never => {
    LoggerService.error(CATEGORY, message, error)
    throw error
  }

const accessKey = (ids: string[] | undefined) => (ids ? [...ids].sort() : null)

class CourseServiceClass {
  private readonly coursesInFlight = new Map<string, Promise<Course[]>>()
  private readonly coursesWithItemsInFlight = new Map<string, Promise<CourseWithItems[]>>()

  async getCategories(): Promise<CourseCategory[]> {
    const query = SupabaseService.getClient()
      .from('course_categories')
      .select('*')
      .eq('is_legacy', false)
      .order('display_order', { ascending: true })
    const rows = await readRows(CourseCategoryRowSchema, query, `${CATEGORY}.getCategories`).catch(
      failed('Error fetching categories'),
    )
    return rows.map(mapCategoryFromDb)
  }

  async getSubcategories(categoryId?: string): Promise<CourseSubcategory[]> {
    const all = SupabaseService.getClient().from('course_subcategories').select('*')
    const query = categoryId ? all.eq('category_id', categoryId) : all
    const rows = await readRows(
      CourseSubcategoryRowSchema,
      query.order('display_order'),
      `${CATEGORY}.getSubcategories`,
    ).catch(failed('Error fetching subcategories'))
    return rows.map(mapSubcategoryFromDb)
  }

  getCourses(filters: CourseFilters = {}): Promise<Course[]> {
    const { categoryId, characterId, difficulty, surfaceType, accessibleCharacterIds } = filters
    const key = [categoryId, characterId, difficulty, surfaceType, accessKey(accessibleCharacterIds)]
    return shareRunning(this.coursesInFlight, JSON.stringify(key), () => this.loadCourses(filters))
  }

  async getCourse(courseId: string, options: CourseAccessOptions = {}): Promise<Course | null> {
    const query = SupabaseService.getClient().from('courses').select(COURSE_COLUMNS).eq('id', courseId)
    const row = await readRow(CourseRowSchema, query, `${CATEGORY}.getCourse`).catch(
      failed('Error fetching course'),
    )
    if (!row) return null
    const course = mapCourseFromDb(row)
    const { accessibleCharacterIds } = options
    const isHidden =
      course.characterId && accessibleCharacterIds && !accessibleCharacterIds.includes(course.characterId)
    return isHidden ? null : course
  }

  async getCourseWithItems(
    courseId: string,
    options: CourseAccessOptions = {},
  ): Promise<CourseWithItems | null> {
    const course = await this.getCourse(courseId, options)
    if (!course) return null
    try {
      const shadowData = await EpisodeSceneReadService.getEpisodeSceneShadowData(courseId)
      return { ...course, items: buildCourseItemsFromShadowBundle({ course, shadowData }) }
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error fetching course with shadow items', error)
      throw error
    }
  }

  getCoursesWithItems(
    categoryId?: string | null,
    characterId?: string | null,
    difficulty?: string | null,
    options: CourseAccessOptions = {},
  ): Promise<CourseWithItems[]> {
    const { accessibleCharacterIds } = options
    const key = [categoryId, characterId, difficulty, accessKey(accessibleCharacterIds)]
    return shareRunning(this.coursesWithItemsInFlight, JSON.stringify(key), () =>
      this.loadCoursesWithItems({
        categoryId,
        characterId,
        difficulty,
        accessibleCharacterIds,
        surfaceType: 'course',
      }),
    )
  }

  private async loadCourses(filters: CourseFilters): Promise<Course[]> {
    const rows = await readAllRows(
      CourseRowSchema,
      () => this.buildCoursesQuery(filters).order('id'),
      `${CATEGORY}.getCourses`,
    ).catch(failed('Error fetching courses'))
    return rows.map(mapCourseFromDb)
  }

  private buildCoursesQuery(filters: CourseFilters) {
    const { categoryId, characterId, accessibleCharacterIds, difficulty, surfaceType } = filters
    let query = SupabaseService.getClient().from('courses').select(COURSE_COLUMNS)
    if (categoryId) query = query.eq('category_id', categoryId)
    if (characterId) query = query.eq('character_id', characterId)
    else if (accessibleCharacterIds?.length === 0) query = query.is('character_id', null)
    else if (accessibleCharacterIds) {
      query = query.or(`character_id.is.null,character_id.in.${listFilterValues(accessibleCharacterIds)}`)
    }
    if (difficulty) query = query.eq('difficulty', difficulty)
    if (surfaceType === 'standalone') query = query.eq('surface_type', surfaceType)
    else if (surfaceType) {
      // Older rows name their course type only.
      query = query.or(
        `surface_type.eq.${surfaceType},and(surface_type.is.null,course_type.eq.${surfaceType})`,
      )
    }
    return query.order('display_order', { ascending: true })
  }

  private async loadCoursesWithItems(filters: CourseFilters): Promise<CourseWithItems[]> {
    const courses = (await this.getCourses(filters)).filter((course) => course.surfaceType === 'course')
    const tables = await EpisodeSceneReadService.getEpisodeSceneShadowDataBatch(courses.map(({ id }) => id))
    return courses
      .map((course) => ({
        ...course,
        items: buildCourseItemsFromShadowBundle({ course, shadowData: tables.get(course.id)! }),
      }))
      .sort(byDisplayOrder)
  }
}

/** Which courses there are and what can be played in each. */
export const CourseService = new CourseServiceClass()
