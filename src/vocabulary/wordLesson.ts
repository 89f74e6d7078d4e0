import { LoggerService } from '@/core/loggerService'
import type { TranslationMap } from '@/core/records/course'
import type {
  HangulTypingItem,
  LessonItem,
  LessonWithProgress,
  LetterPronunciationItem,
  WordMediaType,
} from '@/core/records/lesson'
import {
  buildHangulTypingInputSequence,
  canBuildHangulTypingInputSequence,
} from '@/hangul/hangulTypingEngine'

type LessonWord = {
  storageKey: string
  /** A word, unless it says otherwise. */
  mediaType?: WordMediaType
  wordKor: string
  roman: string
  meaningEn: string
  meaningI18n?: TranslationMap
}

const mediaOf = (word: LessonWord, mediaVersion: number) => ({
  lexicalUnitId: word.storageKey,
  filePath: word.storageKey,
  mediaUpdatedAt: mediaVersion,
  mediaType: word.mediaType ?? 'word',
})

export const buildWordPronunciationCard = (
  word: LessonWord,
  mediaVersion: number,
): LetterPronunciationItem => ({
  ...mediaOf(word, mediaVersion),
  screenType: 'letter_pronunciation',
  symbol: word.wordKor,
  korean: word.wordKor,
  english: word.meaningEn,
  english_i18n: word.meaningI18n,
  pronunciation: word.roman,
  voice: word.storageKey,
  imgSrc: word.storageKey,
})

/**
 * A question is typed without its mark. Null for a word that the Korean keyboard can't type whole: with Latin letters,
 * digits or other punctuation.
 */
export function buildWordTypingCard(word: LessonWord, mediaVersion: number): HangulTypingItem | null {
  const targetText = word.wordKor.replace(/\?$/, '')
  if (!targetText.trim() || !canBuildHangulTypingInputSequence(targetText)) {
    LoggerService.warn('wordLesson', 'Word gets no typing card', { storageKey: word.storageKey })
    return null
  }
  return {
    ...mediaOf(word, mediaVersion),
    screenType: 'Hangul_typing',
    targetText,
    meaning: word.meaningEn,
    meaning_i18n: word.meaningI18n,
    romanization: word.roman,
    inputSequence: buildHangulTypingInputSequence(targetText),
    answer: 'completed',
  }
}

/** A lesson that is made on the device and starts with no progress. */
export function buildWordLesson(
  lesson: { id: string; lessonNumber: number; title: string; subtitle: string },
  cards: LessonItem[],
): LessonWithProgress {
  return {
    id: lesson.id,
    lesson_number: lesson.lessonNumber,
    title: lesson.title,
    subtitle: lesson.subtitle,
    level: 0,
    korean_level: 'absolute_beginner',
    lesson_type: 'card',
    data: cards,
    progress: {
      id: `${lesson.id}-progress`,
      user_id: 'local',
      lesson_id: lesson.id,
      current_problem_index: 0,
      total_problems: cards.length,
      status: 'not_started',
      updated_at: new Date().toISOString(),
    },
  }
}
