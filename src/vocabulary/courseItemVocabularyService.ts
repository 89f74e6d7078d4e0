import { LoggerService } from '@/core/loggerService'
import { listFilterValues } from '@/core/quoteFilterValue'
import { SupabaseService } from '@/core/supabaseService'
import { EpisodeSceneReadService } from '@/courses/episodeSceneReadService'
import {
  resolveScopedSceneItemFromShadowData,
  resolveSimulationInfoFromShadowData,
} from './model/sceneSimulation'
import type { ScopedSceneItem, SimulationInfo, VocabularyWithRole, WordMedia } from './types'
import { mapWordMedia, WORD_MEDIA_SELECT, type WordMediaRow } from './wordMedia'

const CATEGORY = 'CourseItemVocabularyService'
const KEY_SELECT =
  'course_item_id, scene_id, word_media_key, display_order, source_segment_index, source_option_index'
const WITH_MEDIA_SELECT = `course_item_id, scene_id, word_media_key, role, display_order, source_segment_index, source_option_index, word_media:word_media_key(${WORD_MEDIA_SELECT})`

const EMPTY_INFO: SimulationInfo = { simulationId: null, segmentStart: null, segmentEnd: null }

type VocabularyRow = {
  role: VocabularyWithRole['role']
  display_order: number
  source_segment_index: number | null
  source_option_index: number | null
  word_media: WordMediaRow
}

const toVocabularyWithRole = (row: VocabularyRow): VocabularyWithRole => ({
  ...mapWordMedia(row.word_media),
  role: row.role,
  displayOrder: row.display_order,
  sourceSegmentIndex: row.source_segment_index ?? undefined,
  sourceOptionIndex: row.source_option_index ?? undefined,
})

/** The words and sentences of scenes, and where scenes play. A course item id is a scene id here. */
class CourseItemVocabularyServiceClass {
  async getVocabularyWithRolesForScene(sceneId: string): Promise<VocabularyWithRole[]> {
    const { data, error } = await SupabaseService.getClient()
      .from('course_item_vocabulary')
      .select(WITH_MEDIA_SELECT)
      .eq('scene_id', sceneId)
      .order('display_order', { ascending: true })
    if (error) throw error
    const rows = data as unknown as VocabularyRow[]
    return rows.filter((row) => row.word_media).map(toVocabularyWithRole)
  }

  /** The same for an id that may be no scene: then it fails. */
  async getVocabularyWithRoles(courseItemId: string): Promise<VocabularyWithRole[]> {
    const { data: scene, error } = await SupabaseService.getClient()
      .from('scenes')
      .select('id')
      .eq('id', courseItemId)
      .maybeSingle()
    if (error) throw error
    if (!scene) {
      const missing = new Error(
        `Scene-backed vocabulary read requires scene id for course item ${courseItemId}`,
      )
      const message = 'Scene-backed vocabulary read is missing scene identity'
      LoggerService.error(CATEGORY, message, missing, { courseItemId, operation: 'read' })
      throw missing
    }
    return this.getVocabularyWithRolesForScene(scene.id)
  }

  /** In the order of the keys; those without an entry are left out. */
  async getWordMediaByKeys(storageKeys: readonly string[]): Promise<WordMedia[]> {
    if (storageKeys.length === 0) return []
    const { data, error } = await SupabaseService.getClient()
      .from('word_media')
      .select(WORD_MEDIA_SELECT)
      .filter('storage_key', 'in', listFilterValues(storageKeys))
    if (error) throw error
    const places = new Map(storageKeys.map((key, place) => [key, place]))
    return (data as WordMediaRow[])
      .map(mapWordMedia)
      .sort((a, b) => places.get(a.storageKey)! - places.get(b.storageKey)!)
  }

  async getAllVocabularyKeysForScene(sceneId: string): Promise<string[]> {
    const { data, error } = await SupabaseService.getClient()
      .from('course_item_vocabulary')
      .select(KEY_SELECT)
      .eq('scene_id', sceneId)
      .order('display_order', { ascending: true })
    if (error) throw error
    LoggerService.info('getAllVocabularyKeysForScene', 'Log', { sceneId, rowCount: data.length })
    return [...new Set(data.map((row) => row.word_media_key as string))]
  }

  /** Missing or unreadable places give an info of nulls. */
  async getSimulationInfoForCourseItem(courseItemId: string): Promise<SimulationInfo> {
    const { data: scene, error } = await SupabaseService.getClient()
      .from('scenes')
      .select('id, episode_id')
      .eq('id', courseItemId)
      .maybeSingle()
    if (error || !scene) return EMPTY_INFO
    const courseId = scene.episode_id as string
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
    if (sceneIds.length === 0) return infos
    const { data, error } = await SupabaseService.getClient()
      .from('scenes')
      .select('id, episode_id')
      .filter('id', 'in', listFilterValues(sceneIds))
      .order('id', { ascending: true })
    if (error) throw error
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
    const { data: row, error } = await SupabaseService.getClient()
      .from('episode_conversations')
      .select('episode_id, simulation_id')
      .eq('id', episodeConversationCourseItemId)
      .maybeSingle()
    if (error || !row) return null
    const asked = { episodeConversationCourseItemId, videoId }
    if (row.simulation_id !== videoId) {
      LoggerService.warn(CATEGORY, 'Conversation shadow row simulation_id does not match videoId', {
        ...asked,
        rowSimulationId: row.simulation_id,
      })
      return null
    }
    const courseId = row.episode_id as string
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

export const CourseItemVocabularyService = new CourseItemVocabularyServiceClass()
