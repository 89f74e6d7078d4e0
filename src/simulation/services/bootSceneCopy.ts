import { LoggerService } from '@/core/loggerService'
import { readRow } from '@/core/readRows'
import { row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { EpisodeSceneReadService } from '@/courses/episodeSceneReadService'
import type { SimulationIdentity } from '@/courses/simulationRecords'
import { type BootSceneCopy, findSceneCopy, withoutSceneCopy } from '../model/sceneCopy'

const CATEGORY = 'VideoSimulationService'

const EpisodeOfSchema = row({ episode_id: text })

async function findEpisodeId(identity: SimulationIdentity): Promise<string | null> {
  const { videoId, sceneId, courseItemId, episodeConversationId, sourceCourseId } = identity
  if (sourceCourseId) return sourceCourseId
  const isScene = identity.sourceCourseItemDomainType === 'scene'
  const isWhole = identity.sourceCourseItemDomainType === 'episode_conversation'
  const scenes = () => SupabaseService.getClient().from('scenes').select('episode_id')
  const conversations = () => SupabaseService.getClient().from('episode_conversations').select('episode_id')
  const conversationId = episodeConversationId || courseItemId
  // A request is sent only when it is awaited.
  const lookups = [
    sceneId && scenes().eq('id', sceneId),
    isScene && courseItemId && scenes().eq('source_course_item_id', courseItemId),
    isWhole && courseItemId && conversations().eq('source_course_item_id', courseItemId),
    conversationId && conversations().eq('id', conversationId),
    isWhole && conversations().eq('simulation_id', videoId),
  ]
  for (const lookup of lookups) {
    const found =
      lookup && (await readRow(EpisodeOfSchema, lookup.limit(1), 'VideoSimulationService.findEpisodeId'))
    if (found) return found.episode_id
  }
  return null
}

const trimmed = (id: string | null | undefined) => id?.trim() || null

/** Never fails: a run goes on without its cards. */
export async function resolveBootCourseSceneData(given: SimulationIdentity): Promise<BootSceneCopy> {
  const identity = {
    videoId: given.videoId,
    sceneId: trimmed(given.sceneId),
    courseItemId: trimmed(given.courseItemId),
    episodeConversationId: trimmed(given.episodeConversationId),
    sourceCourseId: trimmed(given.sourceCourseId),
    sourceCourseItemDomainType: given.sourceCourseItemDomainType,
  }
  const { sceneId, courseItemId, episodeConversationId, sourceCourseId } = identity
  try {
    const isInCourse = sourceCourseId || sceneId || courseItemId || episodeConversationId
    const episodeId = isInCourse && (await findEpisodeId(identity))
    if (episodeId) {
      const episode = await EpisodeSceneReadService.getEpisodeSceneShadowData(episodeId)
      const copy = findSceneCopy(identity, episode)
      if (copy) return copy
      LoggerService.warn(
        CATEGORY,
        'Shadow scene row missing for boot scene data; returning empty scene copy',
        {
          ...identity,
          shadowSceneCount: episode.scenes.length,
        },
      )
    }
  } catch (error) {
    LoggerService.warn(CATEGORY, 'Shadow scene data lookup failed; returning empty scene copy', {
      ...identity,
      error,
    })
  }
  return withoutSceneCopy(identity)
}
