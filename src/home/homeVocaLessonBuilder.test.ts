import type { LessonItem } from '@/core/records/lesson'
import { buildHomeVocaLessonContent } from './homeVocaLessonBuilder'

const word = (storageKey: string, wordKor: string) => ({
  storageKey,
  mediaType: 'word' as const,
  wordKor,
  roman: 'roman',
  meaningEn: 'meaning',
  mediaVersion: 1,
})

test('each word is said and then typed, a question without its mark; one that the keyboard lacks is only said', () => {
  const lesson = buildHomeVocaLessonContent({
    id: 'voca_3',
    lessonNumber: 3,
    title: 'Voca Set 3',
    subtitle: 'Set 3',
    words: [word('a', '커피'), word('b', 'K-팝!'), word('c', '왜 다 팔아?')],
  })
  const cards = lesson.data as LessonItem[]
  expect(cards.map((card) => [card.screenType, card.filePath, card.segmentIndex])).toEqual([
    ['letter_pronunciation', 'a', 0],
    ['Hangul_typing', 'a', 0],
    ['letter_pronunciation', 'b', 1],
    ['letter_pronunciation', 'c', 2],
    ['Hangul_typing', 'c', 2],
  ])
  expect(cards.at(-1)).toMatchObject({ targetText: '왜 다 팔아' })
  expect(lesson).toMatchObject({
    id: 'voca_3',
    lesson_number: 3,
    progress: { id: 'voca_3-progress', total_problems: 5, status: 'not_started' },
  })
})
