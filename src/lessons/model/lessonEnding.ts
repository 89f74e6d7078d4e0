import { getLessonItemsFromLessonData } from '@/core/lessonItems'
import { isVocaProgressLessonId } from '@/core/lessonSource'
import type { LessonItem, LessonWithProgress } from '@/core/records/lesson'
import { findCourseReturnScreen, type StackRoute } from '@/courses/findCourseReturnScreen'
import type { Ending } from '@/learner/endings'
import type { LessonContentParams } from '../types'
import type { LessonFacts } from './lessonFacts'
import { getTaughtWords } from './taughtWords'

/** What the words of an episode's cards are registered under for review; each once. */
export function getDramaFlashCardReviewWordMediaKeys(lesson?: LessonWithProgress): string[] {
  const data = lesson?.data
  if (!data || Array.isArray(data) || data.lessonType !== 'drama_flash_card') return []
  const keys = Array.isArray(data.reviewWordMediaKeys) ? data.reviewWordMediaKeys : []
  return [...new Set(keys.map((key) => key.trim()).filter(Boolean))]
}

const isWordCard = (card: LessonItem) =>
  card.screenType === 'letter_pronunciation' && card.mediaType === 'word'

/** The words of a vocabulary lesson for the screen after it; null for any other lesson. */
export function getLibraryVocaCompletionData(lesson?: LessonWithProgress) {
  if (!lesson || !isVocaProgressLessonId(lesson.id) || !Array.isArray(lesson.data)) return null
  const vocabulary = lesson.data.filter(isWordCard).map((card) => {
    const { filePath, voice, korean, symbol, english, english_i18n, pronunciation } = card as Extract<
      LessonItem,
      { screenType: 'letter_pronunciation' }
    >
    return {
      storageKey: filePath || voice || null,
      wordKor: korean || symbol,
      meaningEn: english ?? '',
      meaningI18n: english_i18n,
      roman: pronunciation,
    }
  })
  return { stats: { total_words: vocabulary.length, total_phrases: 0 }, vocabulary }
}

const getTaughtByCards = (lesson?: LessonWithProgress) =>
  getTaughtWords(getLessonItemsFromLessonData(lesson?.data))

/** A lesson of the library counts and lists what it has taught; a scene and an episode have words of their own. */
function getTaughtData(lesson?: LessonWithProgress) {
  if (lesson?.lesson_type !== 'card' || !Array.isArray(lesson.data)) return null
  const vocabulary = getTaughtByCards(lesson)
  if (vocabulary.length === 0) return null
  const total_words = vocabulary.filter(({ isWord }) => isWord).length
  return { stats: { total_words, total_phrases: vocabulary.length - total_words }, vocabulary }
}

const isHomeReturn = (returnTo: string | undefined) =>
  returnTo === 'HomeLearningPath' || returnTo === 'HomeRoadmap'

/** What the completion screen is told about the lesson that has just ended. */
export function buildCompletionParams(
  params: LessonContentParams,
  facts: LessonFacts,
  titleFallback: string,
) {
  const { preloadedLessonData: lesson, lessonId, returnTo, returnDramaId } = params
  const vocabulary = getLibraryVocaCompletionData(lesson)
  const taught = vocabulary ?? getTaughtData(lesson)
  const staysAtHome = isHomeReturn(returnTo) || lessonId.startsWith('library-voca-home-')
  const returnLibraryTab = vocabulary && !staysAtHome ? 'voca' : params.returnLibraryTab
  return {
    courseId: params.sourceCourseId,
    itemType: facts.itemType ?? 'card',
    itemId: facts.progressItemId || lessonId,
    itemTitle: params.sourceCourseItemTitle || lesson?.title || titleFallback,
    sceneId: params.sceneId,
    source: params.source,
    thumbnailUrl: facts.thumbnailUrl ?? undefined,
    talkingStyle: params.talkingStyle,
    ...(returnTo === 'StoryDramaDetail' && returnDramaId && { returnTo, returnDramaId }),
    ...(isHomeReturn(returnTo) && { returnTo }),
    ...(returnLibraryTab && { returnLibraryTab }),
    ...(taught && { completionStats: taught.stats, completionVocabulary: taught.vocabulary }),
  }
}

/** What comes up for review: the words that the lesson's end lists, and for an episode all that it has brought. */
export function getTaught(lesson?: LessonWithProgress): Ending {
  const vocabulary = getLibraryVocaCompletionData(lesson)?.vocabulary
  if (vocabulary)
    return { words: vocabulary.flatMap(({ storageKey: key }) => (key ? { key, isWord: true } : [])) }
  const words = getTaughtByCards(lesson).map(({ storageKey: key, isWord }) => ({ key, isWord }))
  const others = getDramaFlashCardReviewWordMediaKeys(lesson).filter(
    (other) => !words.some(({ key }) => key === other),
  )
  return { words, ...(others.length > 0 && { learningItemIds: others }) }
}

export type LessonExit =
  | { to: 'home' | 'courseOverview' | 'back' }
  | { to: 'drama'; dramaId: string }
  | { to: 'library'; tab: string }

/** Where a learner lands who leaves a lesson in the middle. */
export function getLessonExit(
  params: LessonContentParams,
  facts: Pick<LessonFacts, 'forceCourseOverviewOnExit' | 'isLibraryVocabulary'>,
  routes: readonly StackRoute[],
): LessonExit {
  const { returnTo, returnDramaId, returnLibraryTab, source, sourceCourseId } = params
  if (isHomeReturn(returnTo)) return { to: 'home' }
  if (returnTo === 'StoryDramaDetail' && returnDramaId) return { to: 'drama', dramaId: returnDramaId }
  if (facts.isLibraryVocabulary) return { to: 'library', tab: 'voca' }
  if (returnLibraryTab) return { to: 'library', tab: returnLibraryTab }
  if (source === 'lesson_screen' && !sourceCourseId) return { to: 'library', tab: 'cardlesson' }
  const isStrayCourseLesson = Boolean(sourceCourseId) && findCourseReturnScreen(routes) === null
  return returnTo === 'StoryHome' ||
    returnTo === 'CourseOverview' ||
    isStrayCourseLesson ||
    facts.forceCourseOverviewOnExit
    ? { to: 'courseOverview' }
    : { to: 'back' }
}
