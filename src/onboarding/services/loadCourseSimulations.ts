import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { SupabaseService } from '@/core/supabaseService'
import type { CourseSimulation } from '../model/recommendedCourses'

const COLUMNS = `
  display_order, character_id,
  episode_conversations (
    video_simulations (
      id, title, difficulty, display_order, is_active, updated_at,
      course_categories (name),
      course_subcategories (id, name, display_order)
    )
  )`

type Category = { name: string }
type Subcategory = { id: string; name: string; display_order: number | null }
type Row = {
  display_order: number | null
  character_id: string | null
  episode_conversations: One<{
    video_simulations: {
      id: string
      title: string | null
      difficulty: string | null
      display_order: number | null
      is_active: boolean
      updated_at: string
      course_categories: Category | null
      course_subcategories: Subcategory | null
    } | null
  }>
}
/** An embedded row comes alone or in a list. */
type One<T> = T | T[] | null

const listOf = <T>(rows: One<T>): T[] => (Array.isArray(rows) ? rows : rows ? [rows] : [])

/** The simulations that courses play, in the order of the courses. */
export async function loadCourseSimulations(): Promise<CourseSimulation[]> {
  const { data, error } = await SupabaseService.getClient()
    .from('courses')
    .select(COLUMNS)
    .or('surface_type.in.(standalone,course),and(surface_type.is.null,course_type.in.(standalone,course))')
    .order('display_order', { ascending: true })
  if (error) throw error
  return (data as unknown as Row[]).flatMap((course) =>
    listOf(course.episode_conversations).flatMap(({ video_simulations: simulation }): CourseSimulation[] => {
      if (!simulation?.is_active) return []
      const { id, title, difficulty, course_categories: category, course_subcategories: sub } = simulation
      const picture = `${id}/thumbnail.jpg?v=${Date.parse(simulation.updated_at)}`
      return [
        {
          id,
          title: title ?? '',
          thumbnailUrl: resolvePublicStorageAssetUrl(picture, 'video-simulations'),
          difficulty: difficulty || 'beginner',
          displayOrder: course.display_order ?? simulation.display_order ?? 0,
          characterId: course.character_id,
          category,
          subcategory: sub && { id: sub.id, name: sub.name, displayOrder: sub.display_order },
        },
      ]
    }),
  )
}
