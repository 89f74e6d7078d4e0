import { LoggerService } from '@/core/loggerService'
import { listFilterValues } from '@/core/quoteFilterValue'
import type { ContentType } from '@/core/records/progress'
import { SupabaseService } from '@/core/supabaseService'

type Candidate = { id: string; episode_id: string | null; created_at: string | null }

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
  const candidates = await client
    .from('episode_conversations')
    .select('id, episode_id, created_at')
    .eq('simulation_id', simulationId)
  if (candidates.error) {
    LoggerService.error(
      'ContentProgressService',
      'Error resolving episode_conversation candidates for simulation',
      candidates.error,
      { simulationId },
    )
    throw candidates.error
  }
  const rows: Candidate[] = candidates.data
  const episodeIds = [...new Set(rows.flatMap((row) => row.episode_id || []))]
  if (episodeIds.length === 0) return null

  const courses = await client
    .from('courses')
    .select('id, surface_type')
    .filter('id', 'in', listFilterValues(episodeIds))
  if (courses.error) {
    LoggerService.error(
      'ContentProgressService',
      'Error resolving course surface rank for episode_conversation',
      courses.error,
      { simulationId, episodeIds },
    )
    throw courses.error
  }
  const ranks = new Map<string | null, number>(
    courses.data.map((course) => [course.id, getSurfaceRank(course.surface_type)]),
  )
  const rank = (row: Candidate) => ranks.get(row.episode_id) ?? 0
  const time = (row: Candidate) => Date.parse(row.created_at ?? '') || 0
  const [best] = rows.sort((a, b) => rank(b) - rank(a) || time(b) - time(a) || b.id.localeCompare(a.id))
  return best?.id ?? null
}

export const resolveEpisodeConversation = async (
  contentType: ContentType,
  contentId: string,
): Promise<string | null> =>
  contentType === 'simulation' ? getCanonicalEpisodeConversationIdForSimulation(contentId) : null
