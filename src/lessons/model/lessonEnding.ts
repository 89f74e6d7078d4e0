import { getLessonItemsFromLessonData } from '@/core/lessonItems'
import { isVocaProgressLessonId } from '@/core/lessonSource'
import type { LessonItem, LessonWithProgress, LetterPronunciationItem } from '@/core/records/lesson'
import { findCourseReturnScreen, type StackRoute } from '@/courses/findCourseReturnScreen'
import type { Ending } from '@/learner/endings'
import type { Exit } from '@/navigation/takeExit'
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

/** The sentences of the thirty days are examples of their words; a set of the path teaches its own. */
const isTaughtItself = (card: LessonItem): card is LetterPronunciationItem =>
  card.screenType === 'letter_pronunciation' &&
  (card.mediaType === 'word' || (card.mediaType === 'sentence' && card.contentSource !== 'library_voca'))

/** The words of a vocabulary lesson for the screen after it; null for any other lesson. */
function getSetVocabulary(lesson?: LessonWithProgress) {
  if (!lesson || !isVocaProgressLessonId(lesson.id) || !Array.isArray(lesson.data)) return null
  return lesson.data.filter(isTaughtItself).map((card) => {
    const { filePath, voice, korean, symbol, english, english_i18n, pronunciation } = card
    return {
      storageKey: filePath || voice || null,
      isWord: card.mediaType === 'word',
      wordKor: korean || symbol,
      meaningEn: english ?? '',
      meaningI18n: english_i18n,
      roman: pronunciation,
    }
  })
}

const getTaughtByCards = (lesson?: LessonWithProgress) =>
  getTaughtWords(getLessonItemsFromLessonData(lesson?.data))

/** A lesson of the library lists what it has taught; a scene and an episode have words of their own. */
function getCardVocabulary(lesson?: LessonWithProgress) {
  if (lesson?.lesson_type !== 'card' || !Array.isArray(lesson.data)) return null
  const vocabulary = getTaughtByCards(lesson)
  return vocabulary.length > 0 ? vocabulary : null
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
  const ofSet = getSetVocabulary(lesson)
  const completionVocabulary = ofSet ?? getCardVocabulary(lesson)
  const staysAtHome = isHomeReturn(returnTo) || lessonId.startsWith('library-voca-home-')
  const returnLibraryTab = ofSet && !staysAtHome ? 'voca' : params.returnLibraryTab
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
    ...(completionVocabulary && { completionVocabulary }),
  }
}

/** What comes up for review: the words that the lesson's end lists, and for an episode all that it has brought. */
export function getTaught(lesson?: LessonWithProgress): Ending {
  const ofSet = getSetVocabulary(lesson)
  if (ofSet) return { words: ofSet.flatMap(({ storageKey: key, isWord }) => (key ? { key, isWord } : [])) }
  const words = getTaughtByCards(lesson).map(({ storageKey: key, isWord }) => ({ key, isWord }))
  const others = getDramaFlashCardReviewWordMediaKeys(lesson).filter(
    (other) => !words.some(({ key }) => key === other),
  )
  return { words, ...(others.length > 0 && { learningItemIds: others }) }
}

/** Where a learner lands who leaves a lesson in the middle. */
export function getLessonExit(
  params: LessonContentParams,
  facts: Pick<LessonFacts, 'forceCourseOverviewOnExit' | 'isLibraryVocabulary'>,
  routes: readonly StackRoute[],
): Exit {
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
