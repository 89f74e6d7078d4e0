import { LoggerService } from '@/core/loggerService'
import { listFilterValues } from '@/core/quoteFilterValue'
import { SupabaseService } from '@/core/supabaseService'
import type { VocabularyWithRole, WordMedia } from './types'
import { mapWordMedia, WORD_MEDIA_SELECT, type WordMediaRow } from './wordMedia'

const CATEGORY = 'CourseItemVocabularyService'
const KEY_SELECT =
  'course_item_id, scene_id, word_media_key, display_order, source_segment_index, source_option_index'
const WITH_MEDIA_SELECT = `course_item_id, scene_id, word_media_key, role, display_order, source_segment_index, source_option_index, word_media:word_media_key(${WORD_MEDIA_SELECT})`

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

/** The words and sentences of scenes. A course item id is a scene id here. */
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
}

export const CourseItemVocabularyService = new CourseItemVocabularyServiceClass()
