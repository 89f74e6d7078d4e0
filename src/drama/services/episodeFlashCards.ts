import {
  buildDramaFlashCardLesson,
  buildDramaFlashCardLessonFromEpisodeDefaults,
  type DramaFlashCardLesson,
} from '@/vocabulary/dramaFlashCardService'
import { resolveDramaRuntimeEpisodeThumbnailUrl } from '@/vocabulary/dramaFlashCardThumbnail'
import { collectDramaEpisodeLearningItemIds } from '../model/episodeGraph'
import type { DramaRuntimePayload } from '../types'

/** With fewer cards from what the learner has met, the lesson takes all that the episode teaches. */
export const MIN_DRAMA_FLASH_CARD_PROBLEM_COUNT = 6

export const getDramaFlashCardProblemCount = (lesson: DramaFlashCardLesson | null) =>
  lesson?.data.cards.length ?? 0

/** The flash cards of an episode, or of a drama without episodes. Throws when there are none. */
export async function buildEpisodeFlashCards({
  payload,
  episodeId,
  title,
  metItemIds = [],
}: {
  payload: DramaRuntimePayload
  episodeId: string | null
  title: string
  metItemIds?: string[]
}) {
  const lessonId = episodeId ?? payload.dramaId
  const thumbnailUrl = resolveDramaRuntimeEpisodeThumbnailUrl(payload, lessonId) ?? undefined
  const frame = { episodeId: lessonId, title, thumbnailUrl }
  const episodeItemIds = episodeId ? collectDramaEpisodeLearningItemIds(payload, episodeId) : []
  const chosen = metItemIds.length > 0 ? metItemIds : episodeItemIds

  let lesson = await buildDramaFlashCardLesson({ ...frame, learningItemIds: chosen })
  const isShort = getDramaFlashCardProblemCount(lesson) < MIN_DRAMA_FLASH_CARD_PROBLEM_COUNT
  const hasOthers = episodeItemIds.some((id) => !metItemIds.includes(id))
  if (isShort && hasOthers && chosen !== episodeItemIds)
    lesson = await buildDramaFlashCardLesson({ ...frame, learningItemIds: episodeItemIds })
  lesson ??= await buildDramaFlashCardLessonFromEpisodeDefaults(frame)
  if (!lesson) throw new Error('Drama flash cards did not produce a lesson')
  return { lesson, itemCount: chosen.length, usesAllWords: isShort && hasOthers }
}

export const buildFlashCardLessonParams = (
  lesson: DramaFlashCardLesson,
  returnTo: 'HomeLearningPath' | 'StoryDramaDetail' | 'StoryHome',
  dramaId: string,
) => ({
  lessonId: lesson.id,
  lessonNumber: lesson.lesson_number,
  currentProblemIndex: 0,
  preloadedLessonData: lesson,
  sourceCourseItemId: lesson.id,
  sourceCourseItemTitle: lesson.title,
  returnTo,
  ...(returnTo === 'StoryDramaDetail' && { returnDramaId: dramaId }),
  source: 'course',
})
