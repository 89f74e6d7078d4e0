import { LoggerService } from '@/core/loggerService'
import { readRowsByIds } from '@/core/readRows'
import { nullable, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { ContentProgressService } from '@/courses/contentProgressService'
import { EpisodeSceneReadService } from '@/courses/episodeSceneReadService'

const CATEGORY = 'CourseVocabularyProgressService'

/** Learned words from which on a lesson may ask to match them. */
export const WORD_MATCHING_UNLOCK_THRESHOLD = 2

const TargetSchema = row({
  scene_id: text,
  word_media_key: text,
  word_media: nullable(row({ media_type: text })),
})

/** What a learner has met in the scenes of a course. */
class CourseVocabularyProgressServiceClass {
  /** The distinct target words of the course's completed scenes, without the scene that is being played. */
  async getUniqueWordsLearnedInCourse(
    userId: string,
    courseId: string,
    exceptSceneId?: string,
  ): Promise<{ count: number; storageKeys: string[] }> {
    const nothing = { count: 0, storageKeys: [] }
    const { scenes } = await EpisodeSceneReadService.getEpisodeSceneShadowData(courseId)
    const sceneIds = scenes.map((scene) => scene.id).filter((id) => id && id !== exceptSceneId)
    if (sceneIds.length === 0) return nothing

    const completed = await ContentProgressService.getCompleted(userId, 'simulation_card', sceneIds)
    if (completed.size === 0) return nothing

    const targets = () =>
      SupabaseService.getClient()
        .from('course_item_vocabulary')
        .select('scene_id, word_media_key, word_media:word_media_key(media_type)')
        .eq('role', 'target')
        .order('scene_id')
        .order('word_media_key')
    // Without them the lesson goes on without matching.
    const rows = await readRowsByIds(
      TargetSchema,
      targets,
      'scene_id',
      completed,
      `${CATEGORY}.targets`,
    ).catch(() => [])
    const words = rows
      .filter(({ word_media }) => word_media?.media_type === 'word')
      .map((one) => one.word_media_key)
    const storageKeys = [...new Set(words)]
    return { count: storageKeys.length, storageKeys }
  }

  async canShowWordMatching(userId: string, courseId: string, exceptSceneId?: string): Promise<boolean> {
    const { count } = await this.getUniqueWordsLearnedInCourse(userId, courseId, exceptSceneId)
    const isUnlocked = count >= WORD_MATCHING_UNLOCK_THRESHOLD
    LoggerService.info(CATEGORY, 'Word matching', { count, isUnlocked })
    return isUnlocked
  }
}

export const CourseVocabularyProgressService = new CourseVocabularyProgressServiceClass()
