import { readAllRows } from '@/core/readRows'
import { boolean, nullable, number, row, text } from '@/core/schema'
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

const SimulationSchema = row({
  id: text,
  title: nullable(text),
  difficulty: nullable(text),
  display_order: nullable(number),
  is_active: boolean,
  updated_at: text,
  course_categories: nullable(row({ name: text })),
  course_subcategories: nullable(row({ id: text, name: text, display_order: nullable(number) })),
})
const CourseSchema = row({
  display_order: nullable(number),
  character_id: nullable(text),
  episode_conversations: nullable(row({ video_simulations: nullable(SimulationSchema) })),
})

/** The simulations that courses play, in the order of the courses. */
export async function loadCourseSimulations(): Promise<CourseSimulation[]> {
  const query = () =>
    SupabaseService.getClient()
      .from('courses')
      .select(COLUMNS)
      .or('surface_type.in.(standalone,course),and(surface_type.is.null,course_type.in.(standalone,course))')
      .order('display_order', { ascending: true })
      .order('id')
  const courses = await readAllRows(CourseSchema, query, 'CourseIntroductionStep.loadCourseSimulations')
  return courses.flatMap((course): CourseSimulation[] => {
    const simulation = course.episode_conversations?.video_simulations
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
  })
}
