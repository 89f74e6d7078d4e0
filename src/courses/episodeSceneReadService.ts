import { LoggerService } from '@/core/loggerService'
import { readRowsByIds } from '@/core/readRows'
import { TranslationsSchema } from '@/core/recordSchemas'
import { anything, type Infer, mapOf, nullable, number, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import type {
  EpisodeConversationShadow,
  EpisodeSceneShadowData,
  ScenePhaseShadow,
  SceneShadow,
} from './types'

const CONVERSATION_COLUMNS = 'id, episode_id, source_course_item_id, simulation_id'
const SCENE_COLUMNS =
  'id, episode_id, source_course_item_id, display_order, title, title_i18n, intro_image_url, intro_text, intro_text_i18n, outro_image_url, outro_text, outro_text_i18n, chat_preview_text, chat_preview_text_i18n, chat_release_delay_minutes'
const PHASE_COLUMNS =
  'id, scene_id, phase_type, display_order, source_course_item_id, source_content_type, source_content_id, segment_start, segment_end, metadata'

const ConversationSchema = row({
  id: text,
  episode_id: text,
  source_course_item_id: nullable(text),
  simulation_id: text,
})
const SceneSchema = row({
  id: text,
  episode_id: text,
  source_course_item_id: nullable(text),
  display_order: number,
  title: nullable(text),
  title_i18n: TranslationsSchema,
  intro_image_url: nullable(text),
  intro_text: nullable(text),
  intro_text_i18n: TranslationsSchema,
  outro_image_url: nullable(text),
  outro_text: nullable(text),
  outro_text_i18n: TranslationsSchema,
  chat_preview_text: nullable(text),
  chat_preview_text_i18n: TranslationsSchema,
  chat_release_delay_minutes: nullable(number),
})
const PhaseSchema = row({
  id: text,
  scene_id: text,
  phase_type: text,
  display_order: number,
  source_course_item_id: nullable(text),
  source_content_type: text,
  source_content_id: nullable(text),
  segment_start: nullable(number),
  segment_end: nullable(number),
  metadata: nullable(mapOf(anything)),
})

const mapEpisodeConversationRow = (row: Infer<typeof ConversationSchema>): EpisodeConversationShadow => ({
  id: row.id,
  episodeId: row.episode_id,
  sourceCourseItemId: row.source_course_item_id,
  simulationId: row.simulation_id,
})

const mapSceneRow = (row: Infer<typeof SceneSchema>): SceneShadow => ({
  id: row.id,
  episodeId: row.episode_id,
  sourceCourseItemId: row.source_course_item_id,
  displayOrder: row.display_order,
  title: row.title,
  titleI18n: row.title_i18n ?? null,
  introImageUrl: row.intro_image_url,
  introText: row.intro_text,
  introTextI18n: row.intro_text_i18n ?? null,
  outroImageUrl: row.outro_image_url,
  outroText: row.outro_text,
  outroTextI18n: row.outro_text_i18n ?? null,
  chatPreviewText: row.chat_preview_text,
  chatPreviewTextI18n: row.chat_preview_text_i18n ?? null,
  chatReleaseDelayMinutes: row.chat_release_delay_minutes ?? 0,
})

const mapScenePhaseRow = (row: Infer<typeof PhaseSchema>): ScenePhaseShadow => ({
  id: row.id,
  sceneId: row.scene_id,
  phaseType: row.phase_type,
  displayOrder: row.display_order,
  sourceCourseItemId: row.source_course_item_id,
  sourceContentType: row.source_content_type,
  sourceContentId: row.source_content_id ?? '',
  segmentStart: row.segment_start,
  segmentEnd: row.segment_end,
  metadata: row.metadata ?? {},
})

const failed =
  (message: string) =>
  (error: unknown): never => {
    LoggerService.error('EpisodeSceneReadService', message, error)
    throw error
  }

/** The scenes of courses, read once in the life of the app: they change only with new content. */
class EpisodeSceneReadServiceClass {
  private readonly shadowDataCache = new Map<string, EpisodeSceneShadowData>()
  private readonly shadowDataInFlight = new Map<string, Promise<EpisodeSceneShadowData>>()

  createEmptyShadowData(): EpisodeSceneShadowData {
    return { episodeConversation: null, scenes: [], scenePhases: [] }
  }

  async getEpisodeSceneShadowData(episodeId: string): Promise<EpisodeSceneShadowData> {
    return (await this.getEpisodeSceneShadowDataBatch([episodeId])).get(episodeId)!
  }

  async getEpisodeSceneShadowDataBatch(episodeIds: string[]): Promise<Map<string, EpisodeSceneShadowData>> {
    const ids = [...new Set(episodeIds)]
    const missing = ids.filter((id) => !this.shadowDataCache.has(id) && !this.shadowDataInFlight.has(id))
    if (missing.length > 0) {
      const load = this.loadMissingEpisodeSceneShadowData(missing)
      for (const id of missing) {
        const own = load.then((loaded) => loaded.get(id)!)
        this.shadowDataInFlight.set(id, own)
        const forget = () => void this.shadowDataInFlight.delete(id)
        own.then(forget, forget)
      }
    }
    const entries = ids.map(async (id) => {
      const data = this.shadowDataCache.get(id) ?? (await this.shadowDataInFlight.get(id)!)
      return [id, data] as const
    })
    return new Map(await Promise.all(entries))
  }

  async loadMissingEpisodeSceneShadowData(
    episodeIds: string[],
  ): Promise<Map<string, EpisodeSceneShadowData>> {
    const result = new Map(episodeIds.map((id) => [id, this.createEmptyShadowData()]))
    if (episodeIds.length === 0) return result
    const client = SupabaseService.getClient()
    const context = 'EpisodeSceneReadService'
    const [conversations, scenes] = await Promise.all([
      readRowsByIds(
        ConversationSchema,
        () => client.from('episode_conversations').select(CONVERSATION_COLUMNS),
        'episode_id',
        episodeIds,
        context,
      ).catch(failed('Failed to load episode_conversation shadow rows')),
      readRowsByIds(
        SceneSchema,
        () => client.from('scenes').select(SCENE_COLUMNS).order('display_order').order('id'),
        'episode_id',
        episodeIds,
        context,
      ).catch(failed('Failed to load scene shadow rows')),
    ])

    for (const row of conversations) {
      const conversation = mapEpisodeConversationRow(row)
      result.get(conversation.episodeId)!.episodeConversation = conversation
    }
    const episodeOfScene = new Map<string, EpisodeSceneShadowData>()
    for (const row of scenes) {
      const scene = mapSceneRow(row as Parameters<typeof mapSceneRow>[0])
      const episode = result.get(scene.episodeId)!
      episode.scenes.push(scene)
      episodeOfScene.set(scene.id, episode)
    }
    const phases = await readRowsByIds(
      PhaseSchema,
      () => client.from('scene_phases').select(PHASE_COLUMNS).order('display_order').order('id'),
      'scene_id',
      episodeOfScene.keys(),
      context,
    ).catch(failed('Failed to load scene phase shadow rows'))
    for (const phase of phases.map(mapScenePhaseRow))
      episodeOfScene.get(phase.sceneId)!.scenePhases.push(phase)
    for (const [id, data] of result) this.shadowDataCache.set(id, data)
    return result
  }
}

export const EpisodeSceneReadService = new EpisodeSceneReadServiceClass()
