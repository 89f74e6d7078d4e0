import { LoggerService } from '@/core/loggerService'
import { readRow } from '@/core/readRows'
import { nullable, row, text } from '@/core/schema'
import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { SupabaseService } from '@/core/supabaseService'
import { ContentProgressService } from '@/courses/contentProgressService'
import {
  buildDramaFlashCardLesson,
  buildDramaFlashCardLessonFromEpisodeDefaults,
  type DramaFlashCardLesson,
  restoreDramaFlashCardLesson,
} from '@/vocabulary/dramaFlashCardService'
import { resolveDramaFlashCardThumbnailUrl } from '@/vocabulary/dramaFlashCardThumbnail'
import { getDramaFlashCardStartIndex, toUserLessonProgress } from './model/dramaDetail'

/** With fewer cards from what the learner has met, the lesson takes all that the episode teaches. */
export const MIN_DRAMA_FLASH_CARD_PROBLEM_COUNT = 6

export const getDramaFlashCardProblemCount = (lesson: DramaFlashCardLesson | null) =>
  lesson?.data.cards.length ?? 0

export type EpisodeFlashCards = {
  lesson: DramaFlashCardLesson
  startIndex: number
  /** The words that were met gave too few cards. */
  usesAllWords: boolean
}

type Frame = { episodeId: string; title: string }

/** Of the words that were met, else of all that the episode teaches. */
async function buildNewDeck(frame: Frame, metItemIds: string[]) {
  const met = await buildDramaFlashCardLesson({ ...frame, learningItemIds: metItemIds })
  const isShort = getDramaFlashCardProblemCount(met) < MIN_DRAMA_FLASH_CARD_PROBLEM_COUNT
  const lesson = isShort ? await buildDramaFlashCardLessonFromEpisodeDefaults(frame) : met
  return { lesson: lesson ?? met, startIndex: 0, usesAllWords: isShort && metItemIds.length > 0 }
}

async function findProgress(userId: string, episodeId: string) {
  const content = { contentType: 'drama_flash_card', contentId: episodeId } as const
  try {
    return (await ContentProgressService.getProgressBatch(userId, [content])).get(
      `drama_flash_card:${episodeId}`,
    )
  } catch (error) {
    LoggerService.error('episodeFlashCards', 'Failed to load drama flash card progress', error)
  }
}

/** The deck that the learner has left, at its place; null when there is none, or when a word of it is gone. */
async function findBegunDeck(frame: Frame) {
  const userId = readStoredSession()?.user.id
  const progress = userId ? await findProgress(userId, frame.episodeId) : undefined
  if (progress?.status !== 'in_progress') return null
  const lesson = await restoreDramaFlashCardLesson(frame, progress.metadata.deck)
  return (
    lesson && {
      lesson: { ...lesson, progress: toUserLessonProgress(progress) },
      startIndex: getDramaFlashCardStartIndex(progress, getDramaFlashCardProblemCount(lesson)),
      usesAllWords: false,
    }
  )
}

const PicturesSchema = row({ outro_thumbnail_url: nullable(text), intro_thumbnail_url: nullable(text) })

async function readPicture(episodeId: string): Promise<string | null> {
  const query = SupabaseService.getClient()
    .from('drama_episodes')
    .select('outro_thumbnail_url, intro_thumbnail_url')
    .eq('id', episodeId)
  const pictures = await readRow(PicturesSchema, query, 'EpisodeFlashCards.picture').catch(() => null)
  return resolveDramaFlashCardThumbnailUrl(pictures?.outro_thumbnail_url, pictures?.intro_thumbnail_url)
}

/**
 * The flash cards of an episode, wherever they are opened: a deck that was begun goes on with the very cards it was
 * left with. Throws when there is nothing to make a card of.
 */
export async function buildEpisodeFlashCards({
  metItemIds = [],
  thumbnailUrl,
  ...frame
}: Frame & { thumbnailUrl?: string | null; metItemIds?: string[] }): Promise<EpisodeFlashCards> {
  // Most decks are new, so nobody waits for the progress first.
  const newDeck = buildNewDeck(frame, metItemIds)
  newDeck.catch(() => {})
  const [begun, picture] = await Promise.all([
    findBegunDeck(frame),
    thumbnailUrl ?? readPicture(frame.episodeId),
  ])
  const { lesson, ...opening } = begun ?? (await newDeck)
  if (!lesson) throw new Error('Drama flash cards did not produce a lesson')
  const data = { ...lesson.data, ...(picture && { thumbnailUrl: picture }) }
  return { ...opening, lesson: { ...lesson, data } }
}

export const buildFlashCardLessonParams = (
  { lesson, startIndex }: EpisodeFlashCards,
  returnTo: 'HomeLearningPath' | 'StoryDramaDetail' | 'StoryHome',
  dramaId: string,
) => ({
  lessonId: lesson.id,
  lessonNumber: lesson.lesson_number,
  currentProblemIndex: startIndex,
  preloadedLessonData: lesson,
  sourceCourseItemId: lesson.id,
  sourceCourseItemTitle: lesson.title,
  returnTo,
  ...(returnTo === 'StoryDramaDetail' && { returnDramaId: dramaId }),
  source: 'course',
})
