import { LoggerService } from '@/core/loggerService'
import { readRows, readRowsByIds } from '@/core/readRows'
import type { ContentType } from '@/core/records/progress'
import { type Infer, nullable, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'

const CATEGORY = 'ContentProgressService'
const CandidateSchema = row({ id: text, episode_id: text, created_at: text })
const CourseSchema = row({ id: text, surface_type: nullable(text) })
type Candidate = Infer<typeof CandidateSchema>

const SURFACE_RANKS: Record<string, number> = { standalone: 3, course: 2, legacy: 1 }

export const getSurfaceRank = (surfaceType: string | null | undefined): number =>
  SURFACE_RANKS[surfaceType ?? ''] ?? 0

/**
 * Several courses can play the same video; the learner's progress in it belongs to one conversation: that of the
 * most prominent course, then the latest.
 */
export const getCanonicalEpisodeConversationIdForSimulation = async (
  simulationId: string,
): Promise<string | null> => {
  const client = SupabaseService.getClient()
  const candidates = client
    .from('episode_conversations')
    .select('id, episode_id, created_at')
    .eq('simulation_id', simulationId)
  const rows = await readRows(CandidateSchema, candidates, `${CATEGORY}.conversations`).catch((error) => {
    LoggerService.error(CATEGORY, 'Error resolving episode_conversation candidates for simulation', error, {
      simulationId,
    })
    throw error
  })
  const episodeIds = rows.map((candidate) => candidate.episode_id)
  const surfaces = () => client.from('courses').select('id, surface_type')
  const courses = await readRowsByIds(CourseSchema, surfaces, 'id', episodeIds, `${CATEGORY}.surfaces`).catch(
    (error) => {
      LoggerService.error(CATEGORY, 'Error resolving course surface rank for episode_conversation', error, {
        simulationId,
        episodeIds,
      })
      throw error
    },
  )
  const ranks = new Map(courses.map((course) => [course.id, getSurfaceRank(course.surface_type)]))
  const rank = (row: Candidate) => ranks.get(row.episode_id) ?? 0
  const time = (row: Candidate) => Date.parse(row.created_at) || 0
  const [best] = rows.sort((a, b) => rank(b) - rank(a) || time(b) - time(a) || b.id.localeCompare(a.id))
  return best?.id ?? null
}

export const resolveEpisodeConversation = async (
  contentType: ContentType,
  contentId: string,
): Promise<string | null> =>
  contentType === 'simulation' ? getCanonicalEpisodeConversationIdForSimulation(contentId) : null
