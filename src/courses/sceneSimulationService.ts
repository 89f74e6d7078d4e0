import { LoggerService } from '@/core/loggerService'
import { readRow, readRowsByIds } from '@/core/readRows'
import { row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { EpisodeSceneReadService } from './episodeSceneReadService'
import {
  resolveScopedSceneItemFromShadowData,
  resolveSimulationInfoFromShadowData,
} from './model/sceneSimulation'
import type { ScopedSceneItem, SimulationInfo } from './types'

const CATEGORY = 'SceneSimulationService'
const EMPTY_INFO: SimulationInfo = { simulationId: null, segmentStart: null, segmentEnd: null }

const SceneSchema = row({ id: text, episode_id: text })
const ConversationSchema = row({ episode_id: text, simulation_id: text })

const scenes = () => SupabaseService.getClient().from('scenes').select('id, episode_id')

/** Where scenes play in their episode's video. A course item id is a scene id here. */
class SceneSimulationServiceClass {
  /** Missing or unreadable places give an info of nulls. */
  async getSimulationInfoForCourseItem(courseItemId: string): Promise<SimulationInfo> {
    const scene = await readRow(SceneSchema, scenes().eq('id', courseItemId), CATEGORY).catch(() => null)
    if (!scene) return EMPTY_INFO
    const courseId = scene.episode_id
    try {
      const episode = await EpisodeSceneReadService.getEpisodeSceneShadowData(courseId)
      const info = resolveSimulationInfoFromShadowData(episode, courseItemId)
      if (info) return info
      LoggerService.warn(CATEGORY, 'Shadow simulation scope missing for course item; returning empty scope', {
        courseId,
        courseItemId,
        shadowSceneCount: episode.scenes.length,
      })
    } catch (failure) {
      LoggerService.warn(CATEGORY, 'Shadow simulation scope lookup failed; returning empty scope', {
        courseId,
        courseItemId,
        error: failure,
      })
    }
    return EMPTY_INFO
  }

  /** An entry for every id asked for. */
  async getSimulationInfosForCourseItems(sceneIds: readonly string[]): Promise<Map<string, SimulationInfo>> {
    const infos = new Map(sceneIds.map((id) => [id, EMPTY_INFO]))
    const data = await readRowsByIds(SceneSchema, () => scenes().order('id'), 'id', sceneIds, CATEGORY)
    const episodes = new Map<string, string[]>()
    for (const { id, episode_id } of data) episodes.set(episode_id, [...(episodes.get(episode_id) ?? []), id])
    for (const [courseId, courseItemIds] of episodes) {
      try {
        const episode = await EpisodeSceneReadService.getEpisodeSceneShadowData(courseId)
        for (const id of courseItemIds)
          infos.set(id, resolveSimulationInfoFromShadowData(episode, id) ?? EMPTY_INFO)
      } catch (failure) {
        LoggerService.warn(CATEGORY, 'Batch shadow simulation scope lookup failed; returning empty scope', {
          courseId,
          courseItemIds,
          error: failure,
        })
      }
    }
    return infos
  }

  /** The scene that an episode's conversation plays first on the given video. */
  async getScopedSceneItemForEpisodeConversation(
    episodeConversationCourseItemId: string,
    videoId: string,
  ): Promise<ScopedSceneItem | null> {
    const query = SupabaseService.getClient()
      .from('episode_conversations')
      .select('episode_id, simulation_id')
      .eq('id', episodeConversationCourseItemId)
    const conversation = await readRow(ConversationSchema, query, CATEGORY).catch(() => null)
    if (!conversation) return null
    const asked = { episodeConversationCourseItemId, videoId }
    if (conversation.simulation_id !== videoId) {
      LoggerService.warn(CATEGORY, 'Conversation shadow row simulation_id does not match videoId', {
        ...asked,
        rowSimulationId: conversation.simulation_id,
      })
      return null
    }
    const courseId = conversation.episode_id
    try {
      const episode = await EpisodeSceneReadService.getEpisodeSceneShadowData(courseId)
      const found = resolveScopedSceneItemFromShadowData(episode, videoId)
      if (found) return found
      LoggerService.warn(
        CATEGORY,
        'Shadow scoped scene lookup returned no scene; stopping without compatibility fallback',
        { ...asked, courseId, shadowSceneCount: episode.scenes.length },
      )
    } catch (failure) {
      LoggerService.warn(
        CATEGORY,
        'Shadow scoped scene lookup failed; stopping without compatibility fallback',
        { ...asked, courseId, error: failure },
      )
    }
    return null
  }
}

export const SceneSimulationService = new SceneSimulationServiceClass()
