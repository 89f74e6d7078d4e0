import { LoggerService } from '@/core/loggerService'
import { SupabaseService } from '@/core/supabaseService'
import { ContentProgressService } from '@/courses/contentProgressService'
import { EpisodeSceneReadService } from '@/courses/episodeSceneReadService'

const CATEGORY = 'CourseVocabularyProgressService'

/** Learned words from which on a lesson may ask to match them. */
export const WORD_MATCHING_UNLOCK_THRESHOLD = 2

type VocabularyRow = {
  word_media_key: string
  word_media: { media_type?: string } | { media_type?: string }[] | null
}

const isWord = ({ word_media: media }: VocabularyRow) =>
  (Array.isArray(media) ? media[0] : media)?.media_type === 'word'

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

    const progress = await ContentProgressService.getProgressBatch(
      userId,
      sceneIds.map((id) => ({ contentType: 'simulation_card', contentId: id, sceneId: id })),
    )
    const completed = sceneIds.filter((id) => progress.get(`simulation_card:${id}`)?.status === 'completed')
    if (completed.length === 0) return nothing

    const { data, error } = await SupabaseService.getClient()
      .from('course_item_vocabulary')
      .select('word_media_key, word_media:word_media_key(media_type)')
      .in('scene_id', completed)
      .eq('role', 'target')
    if (error) return nothing
    const words = (data as unknown as VocabularyRow[]).filter(isWord).map((row) => row.word_media_key)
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
