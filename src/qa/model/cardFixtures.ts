/*
 * Builds lessons out of fixed cards and wraps them in the parameters that open the lesson screen.
 * The path is the same throughout: sample items go into `cardLesson`, the lesson goes whole into
 * `preloadedLessonData`, and `courseTarget` or `courseParams` nests the result under the course
 * tab. The sample items are shared between the builders, so a change to one of them shows in more
 * than one lesson.
 */
import type {
  CardLessonData,
  CharacterOrderingItem,
  ConversationPracticeItem,
  LessonWithProgress,
} from '@/core/records/lesson'
import {
  buildHangulTypingInputSequence,
  buildHangulTypingRomanizationParts,
} from '@/hangul/hangulTypingEngine'
import type { PronunciationResult } from '@/speech/types'
import { courseParams, courseTarget } from './targets'

/** Lessons that live in the app: they open without content rows or a session. Only their sound is seeded. */

export const ONE_PIXEL =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVR4nGP4f+8JAAWhAsKjpq4WAAAAAElFTkSuQmCC'

/**
 * The order matters: the pronunciation card takes the first entry, and the flash card lesson takes
 * the second by its index.
 */
export const conversationPracticeExamples: ConversationPracticeItem[] = [
  {
    screenType: 'Conversation_Practice',
    korean: '안녕하세요',
    romanization: 'annyeonghaseyo',
    english: 'Hello',
    voice: 'hello',
    filePath: 'an-nyeong-ha-se-yo_hello',
    mediaType: 'word',
  },
  {
    screenType: 'Conversation_Practice',
    korean: '감사합니다',
    romanization: 'gamsahamnida',
    english: 'Thank you',
    voice: 'thankyou',
    filePath: 'gam-sa-ham-ni-da_thank-you',
    mediaType: 'word',
  },
]

/**
 * The tiles are the answer's own eight syllables in another order, with none to spare. Spreading
 * the string gives one entry for each syllable block, so 김치볶음밥이에요 becomes eight entries that can
 * be compared with the tiles one by one.
 */
export const characterOrderingExamples: CharacterOrderingItem[] = [
  {
    screenType: 'Character_ordering',
    question: 'Listen and type what you hear',
    correctAnswer: [...'김치볶음밥이에요'],
    characters: [
      { character: '밥', romanization: 'bap' },
      { character: '김', romanization: 'gim' },
      { character: '에', romanization: 'e' },
      { character: '치', romanization: 'chi' },
      { character: '볶', romanization: 'bok' },
      { character: '요', romanization: 'yo' },
      { character: '음', romanization: 'eum' },
      { character: '이', romanization: 'i' },
    ],
  },
]

/**
 * The last example, whichever that is: an entry added after it would take its place in both
 * lessons that use it.
 */
const eightSyllables = characterOrderingExamples.at(-1)!

export const cardLesson = (id: string, title: string, data: CardLessonData): LessonWithProgress => ({
  id,
  title,
  subtitle: '',
  lesson_number: 1,
  level: 1,
  korean_level: 'beginner',
  lesson_type: 'simulation_card',
  data,
})

/** What opens a lesson as the flash cards of a scene. */
export const sceneLessonParams = (
  lesson: LessonWithProgress,
  { courseId, courseItemId, sceneId }: { courseId: string; courseItemId: string; sceneId?: string },
) => ({
  lessonId: lesson.id,
  lessonNumber: lesson.lesson_number || 1,
  preloadedLessonData: lesson,
  sourceCourseItemDomainType: 'scene',
  sourceCourseId: courseId,
  sourceCourseItemId: courseItemId,
  sceneId,
  source: 'course',
})

/**
 * Starts at the first card. The course id is common to these fixtures, while item and scene ids
 * differ from one to the next.
 */
const fixtureParams = (lesson: LessonWithProgress, courseItemId: string, sceneId: string) => ({
  ...sceneLessonParams(lesson, { courseId: 'qa-course', courseItemId, sceneId }),
  currentProblemIndex: 0,
})

/** A given result stands on the card at once, without a recording. */
export function buildPronunciationCardTarget(result?: PronunciationResult) {
  const lesson = cardLesson('qa-scene-pronunciation-flashcard-lesson', 'QA Scene Pronunciation Flash Card', {
    cards: conversationPracticeExamples.slice(0, 1),
    lessonType: 'segment',
    generatedAt: '2026-04-16T00:00:00.000Z',
    thumbnailUrl: ONE_PIXEL,
    simulationId: 'qa-scene-pronunciation-simulation',
    segmentStart: 0,
    segmentEnd: 0,
  })
  // The result key is left out, not set to undefined, when no result is given. With `{ score: 42,
  // isCorrect: false }` it is present, as the test is on the object and not on its verdict.
  return courseTarget('LessonContent', {
    ...fixtureParams(lesson, 'qa-scene-item', 'qa-scene'),
    talkingStyle: 'polite',
    ...(result && { qaPronunciationMockResult: result }),
  })
}

export function buildCharacterOrderingTarget() {
  const lesson = cardLesson('qa-character-ordering-8-lesson', 'QA Character Ordering 8', {
    cards: [eightSyllables],
    lessonType: 'vocabulary_template',
    generatedAt: '2026-04-18T00:00:00.000Z',
  })
  return courseTarget('LessonContent', {
    ...fixtureParams(lesson, 'qa-character-ordering-8-item', 'qa-character-ordering-8-scene'),
    talkingStyle: 'polite',
  })
}

/**
 * Three kinds of card in one lesson, numbered by `segmentIndex` 0, 1 and 2 in the order of the
 * list. A card put in between needs the later numbers moved up.
 */
export function buildFlashCardDevLesson(): LessonWithProgress {
  const thanks = conversationPracticeExamples[1]!
  // The parts may be missing for a text and its romanization; the card then carries the plain
  // romanization alone.
  const romanizationParts = buildHangulTypingRomanizationParts(thanks.korean, thanks.romanization)
  return cardLesson('qa-flash-card-dev-lesson', 'Flash Card Dev', {
    lessonType: 'vocabulary_template',
    generatedAt: '2026-05-26T00:00:00.000Z',
    cards: [
      {
        screenType: 'Hangul_typing',
        targetText: thanks.korean,
        meaning: thanks.english,
        romanization: thanks.romanization,
        ...(romanizationParts && { romanizationParts }),
        inputSequence: buildHangulTypingInputSequence(thanks.korean),
        answer: 'completed',
        filePath: 'qa-flash-card-dev-hangul-typing',
        mediaType: 'word',
        segmentIndex: 0,
        optionIndex: 0,
      },
      { ...eightSyllables, segmentIndex: 1, optionIndex: 0 },
      { ...thanks, segmentIndex: 2, optionIndex: 0 },
    ],
  })
}

/**
 * Leaves the talking style open, so that a caller can add its own; `buildFlashCardDevAuthParams`
 * fixes it to polite. Each call builds a new lesson.
 */
export const buildFlashCardDevLessonContentParams = () => ({
  ...fixtureParams(buildFlashCardDevLesson(), 'qa-flash-card-dev-item', 'qa-flash-card-dev-scene'),
  sourceCourseItemTitle: 'Flash Card Dev',
})

export const buildFlashCardDevAuthParams = () =>
  courseParams('LessonContent', { ...buildFlashCardDevLessonContentParams(), talkingStyle: 'polite' })
