import type { LessonItem } from '@/core/records/lesson'
import { isAnswerCorrect } from './judgeAnswer'

const ordering = { screenType: 'Sentence_ordering', tokens: ['네', '저는', '네'] }
const cases: [object, string, boolean][] = [
  [ordering, '네 저는 네', true],
  [ordering, ' 네 \u001f저는\u001f 네', true],
  [ordering, '네  저는 네', false],
  [{ ...ordering, correctAnswers: ['저는', '네'] }, '저는 네', true],
  [{ ...ordering, tokens: ['같이', '시장에', '가요'] }, '시장에 같이 가요', true],
  [{ screenType: 'Character_ordering', correctAnswer: ['가', '방'] }, '가방', true],
  [{ screenType: 'Character_ordering', correctAnswer: ['가', '방'] }, '가 방', false],
  [{ screenType: 'Word_matching', answer: 'x' }, 'completed', true],
  [{ screenType: 'Hangul_tracing' }, 'completed', true],
  [{ screenType: 'Hangul_typing', answer: 'completed' }, 'completed', true],
  [{ screenType: 'Word_quiz', answer: '물' }, '물 ', false],
]

it.each(cases)('%j with %j: %s', (item, answer, expected) => {
  expect(isAnswerCorrect(item as LessonItem, answer)).toBe(expected)
})
