import { LoggerService } from '@/core/loggerService'
import { readRows } from '@/core/readRows'
import type { CardLessonData, LessonWithProgress } from '@/core/records/lesson'
import type { DeckRecord } from '@/core/records/progress'
import { list, nullable, number, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { selectLearnerId, useAppStore } from '@/core/useAppStore'
import { CardTemplateService } from './cardTemplateService'
import { CourseItemVocabularyService } from './courseItemVocabularyService'
import type { FlashCard, VocabularyWithRole, WordMedia } from './types'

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

/** One learner finds the same order again. */
function seedOf(episodeId: string): string {
  return `${selectLearnerId(useAppStore.getState()) ?? ''}/${episodeId}`
}

/** Each word stands at the place of its key, which is what its cards know it by. */
function toTargets(keys: string[], media: WordMedia[]): (VocabularyWithRole | undefined)[] {
  const byKey = new Map(media.map((entry) => [entry.storageKey, entry]))
  return keys.map((key, displayOrder) => {
    const entry = byKey.get(key)
    return entry && { ...entry, role: 'target', displayOrder }
  })
}

function buildFromTargetMedia(frame: LessonFrame, keys: string[], media: WordMedia[]) {
  const targets = toTargets(keys, media).filter((entry) => entry !== undefined)
  return toLesson(frame, keys, CardTemplateService.generateCards(targets, [], seedOf(frame.episodeId)))
}

function toLesson(
  { episodeId, title, thumbnailUrl }: LessonFrame,
  reviewWordMediaKeys: string[],
  cards: FlashCard[],
): DramaFlashCardLesson | null {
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

/** What has to be kept of a deck to make it again. */
export const describeDeck = ({ cards, reviewWordMediaKeys = [] }: CardLessonData): DeckRecord => ({
  words: reviewWordMediaKeys,
  cards: cards.map(({ screenType, segmentIndex = 0, optionIndex = 0 }) => ({
    screenType,
    segmentIndex,
    optionIndex,
  })),
})

const DeckSchema = row({
  words: list(text),
  cards: list(row({ screenType: text, segmentIndex: number, optionIndex: number })),
})

/** The very deck that `describeDeck` was given, with its words as they are today; null when one of them is gone. */
export async function restoreDramaFlashCardLesson(
  frame: LessonFrame,
  deck: unknown,
): Promise<DramaFlashCardLesson | null> {
  const known = DeckSchema.safeParse(deck)
  if (!known.success) return null
  const { words, cards } = known.data
  const targets = toTargets(words, await CourseItemVocabularyService.getWordMediaByKeys(words))
  const remade = CardTemplateService.remakeCards(cards, targets, seedOf(frame.episodeId))
  return remade.includes(null) ? null : toLesson(frame, words, remade as FlashCard[])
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
