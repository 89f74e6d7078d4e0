import { LoggerService } from '@/core/loggerService'
import { readRows } from '@/core/readRows'
import type { CardLessonData, LessonWithProgress } from '@/core/records/lesson'
import { nullable, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { CardTemplateService } from './cardTemplateService'
import { CourseItemVocabularyService } from './courseItemVocabularyService'
import type { WordMedia } from './types'

export type DramaFlashCardLesson = LessonWithProgress & {
  lesson_type: 'drama_flash_card'
  data: CardLessonData
}

type LessonFrame = { episodeId: string; title: string; thumbnailUrl?: string }

/** The backend doesn't know a procedure of that name. */
const MISSING_PROCEDURE = 'PGRST202'

function uniqueNonEmpty(values: readonly (string | null | undefined)[] = []): string[] {
  return [...new Set(values.map((value) => value?.trim() ?? ''))].filter(Boolean)
}

async function readKeys(query: Parameters<typeof readRows>[1]): Promise<string[]> {
  const rows = await readRows(row({ word_media_key: nullable(text) }), query, 'DramaFlashCardService')
  return uniqueNonEmpty(rows.map(({ word_media_key }) => word_media_key))
}

async function loadDramaEpisodeReviewWordMediaKeysFromTable(episodeId: string): Promise<string[]> {
  const query = SupabaseService.getClient()
    .from('drama_episode_learning_items')
    .select('word_media_key')
    .eq('episode_id', episodeId)
    .neq('status', 'rejected')
    .not('word_media_key', 'is', null)
    .order('created_at', { ascending: true })
    .order('id', { ascending: true })
  return readKeys(query)
}

/** The words that an episode gives to review when nothing is known of how it was played. */
export async function loadDramaEpisodeReviewWordMediaKeys(episodeId: string): Promise<string[]> {
  try {
    return await readKeys(
      SupabaseService.getClient().rpc('get_drama_episode_review_word_media_keys', {
        p_episode_id: episodeId,
      }),
    )
  } catch (error) {
    if ((error as { code?: unknown }).code !== MISSING_PROCEDURE) throw error
    LoggerService.warn(
      'DramaFlashCardService',
      'Episode review media RPC is missing; falling back to direct episode item read',
      { episodeId, error },
    )
    return loadDramaEpisodeReviewWordMediaKeysFromTable(episodeId)
  }
}

function buildFromTargetMedia(
  { episodeId, title, thumbnailUrl }: LessonFrame,
  reviewWordMediaKeys: string[],
  media: WordMedia[],
): DramaFlashCardLesson | null {
  const { userProfile, user } = useAppStore.getState()
  const learner = userProfile?.id ?? user?.id ?? ''
  const cards = CardTemplateService.generateCards(
    media.map((entry, displayOrder) => ({ ...entry, role: 'target', displayOrder })),
    [],
    `${learner}/${episodeId}`,
  )
  if (cards.length === 0) return null
  return {
    id: episodeId,
    lesson_number: 1,
    title,
    subtitle: '',
    level: 1,
    korean_level: 'beginner',
    lesson_type: 'drama_flash_card',
    data: {
      cards,
      lessonType: 'drama_flash_card',
      simulationId: episodeId,
      reviewWordMediaKeys,
      ...(thumbnailUrl && { thumbnailUrl }),
    },
    created_at: new Date().toISOString(),
  }
}

const buildFromWordMediaKeys = async (frame: LessonFrame, keys: string[]) =>
  buildFromTargetMedia(frame, keys, await CourseItemVocabularyService.getWordMediaByKeys(keys))

export async function buildDramaFlashCardLessonFromEpisodeDefaults(
  frame: LessonFrame,
): Promise<DramaFlashCardLesson | null> {
  return buildFromWordMediaKeys(frame, await loadDramaEpisodeReviewWordMediaKeys(frame.episodeId))
}

/**
 * The flash cards of an episode: for the given words, else for those that the learning items stand for, else for
 * the episode's own. Null when there is nothing to make a card of.
 */
export async function buildDramaFlashCardLesson({
  learningItemIds,
  wordMediaKeys,
  ...frame
}: LessonFrame & {
  learningItemIds: string[]
  wordMediaKeys?: string[]
}): Promise<DramaFlashCardLesson | null> {
  const givenKeys = uniqueNonEmpty(wordMediaKeys)
  if (givenKeys.length > 0) return buildFromWordMediaKeys(frame, givenKeys)
  const itemIds = uniqueNonEmpty(learningItemIds)
  if (itemIds.length === 0) return null

  const mapped = await readKeys(
    SupabaseService.getClient().rpc('get_drama_review_word_media_keys', { p_learning_item_ids: itemIds }),
  )
  const keys = mapped.length > 0 ? mapped : itemIds
  const media = await CourseItemVocabularyService.getWordMediaByKeys(keys)
  return media.length > 0
    ? buildFromTargetMedia(frame, keys, media)
    : buildDramaFlashCardLessonFromEpisodeDefaults(frame)
}
