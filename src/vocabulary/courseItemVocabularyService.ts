import { LoggerService } from '@/core/loggerService'
import { readRow, readRows, readRowsByIds } from '@/core/readRows'
import { type Infer, nullable, number, oneOf, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import type { TaughtWord } from '@/learner/endings'
import type { VocabularyWithRole, WordMedia } from './types'
import { mapWordMedia, WORD_MEDIA_SELECT, WordMediaSchema } from './wordMedia'

const CATEGORY = 'CourseItemVocabularyService'
const WITH_MEDIA_SELECT = `course_item_id, scene_id, word_media_key, role, display_order, source_segment_index, source_option_index, word_media:word_media_key(${WORD_MEDIA_SELECT})`

const VocabularySchema = row({
  role: oneOf(['target', 'option', 'distractor']),
  display_order: number,
  source_segment_index: nullable(number),
  source_option_index: nullable(number),
  word_media: WordMediaSchema,
})

const toVocabularyWithRole = (row: Infer<typeof VocabularySchema>): VocabularyWithRole => ({
  ...mapWordMedia(row.word_media),
  role: row.role,
  displayOrder: row.display_order,
  sourceSegmentIndex: row.source_segment_index ?? undefined,
  sourceOptionIndex: row.source_option_index ?? undefined,
})

/** The words and sentences of scenes. A course item id is a scene id here. */
class CourseItemVocabularyServiceClass {
  private readonly known = new Map<string, TaughtWord[]>()

  async getVocabularyWithRolesForScene(sceneId: string): Promise<VocabularyWithRole[]> {
    const query = SupabaseService.getClient()
      .from('course_item_vocabulary')
      .select(WITH_MEDIA_SELECT)
      .eq('scene_id', sceneId)
      .order('display_order', { ascending: true })
    const words = (await readRows(VocabularySchema, query, `${CATEGORY}.getVocabulary`)).map(
      toVocabularyWithRole,
    )
    this.known.set(
      sceneId,
      words.map(({ storageKey, mediaType }) => ({ key: storageKey, isWord: mediaType === 'word' })),
    )
    return words
  }

  /** What a scene teaches, as far as it has been read: its cards are made before it is played. */
  getTaughtWords(sceneId: string): TaughtWord[] | undefined {
    return this.known.get(sceneId)
  }

  /** The same for an id that may be no scene: then it fails. */
  async getVocabularyWithRoles(courseItemId: string): Promise<VocabularyWithRole[]> {
    const query = SupabaseService.getClient().from('scenes').select('id').eq('id', courseItemId)
    const scene = await readRow(row({ id: text }), query, `${CATEGORY}.getScene`)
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
    const query = () => SupabaseService.getClient().from('word_media').select(WORD_MEDIA_SELECT)
    const rows = await readRowsByIds(
      WordMediaSchema,
      query,
      'storage_key',
      storageKeys,
      `${CATEGORY}.getWordMediaByKeys`,
    )
    const places = new Map(storageKeys.map((key, place) => [key, place]))
    return rows.map(mapWordMedia).sort((a, b) => places.get(a.storageKey)! - places.get(b.storageKey)!)
  }
}

export const CourseItemVocabularyService = new CourseItemVocabularyServiceClass()
