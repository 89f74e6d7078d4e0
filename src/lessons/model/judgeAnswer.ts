import type { LessonItem } from '@/core/records/lesson'
import { isSameSentence } from './wordOrder'

/** Cards that report "completed" once everything is matched, typed or traced. */
const COMPLETED = 'completed'

/** Ordered words may arrive joined by blanks or by the unit separator, which keeps words with blanks apart. */
const joinWords = (words: string[]): string =>
  words
    .map((word) => word.trim())
    .join(' ')
    .trim()

export function getExpectedAnswer(item: LessonItem): string {
  switch (item.screenType) {
    case 'Sentence_ordering':
      return (item.correctAnswers ?? item.tokens).join(' ').trim()
    case 'Character_ordering':
      return item.correctAnswer.join('')
    case 'Word_matching':
    case 'Hangul_tracing':
      return COMPLETED
    default:
      return item.answer ?? ''
  }
}

export const isAnswerCorrect = (item: LessonItem, answer: string): boolean =>
  item.screenType === 'Sentence_ordering'
    ? isSameSentence(joinWords(answer.split('\u001f')), getExpectedAnswer(item))
    : answer === getExpectedAnswer(item)
