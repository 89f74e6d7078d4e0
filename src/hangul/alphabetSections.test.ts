import type { LessonItem, LessonWithProgress } from '@/core/records/lesson'
import {
  ALPHABET_SECTIONS,
  extractAlphabetProgressCharactersFromLessonData,
  getAlphabetProgressCharacterOrder,
} from './alphabetSections'
import { HANGUL_INITIAL_JAMO, HANGUL_MEDIAL_JAMO } from './model/hangulSyllables'

const typing = (targetText: string) => ({ screenType: 'Hangul_typing', targetText }) as LessonItem
const lettersOf = (data: unknown) =>
  extractAlphabetProgressCharactersFromLessonData({ data } as LessonWithProgress).join('')

test('the sections hold every letter once', () => {
  const letters = ALPHABET_SECTIONS.flatMap((section) => section.letters.map((letter) => letter.character))
  expect([...letters].sort()).toEqual([...HANGUL_INITIAL_JAMO, ...HANGUL_MEDIAL_JAMO].sort())
  expect(getAlphabetProgressCharacterOrder(['ㄱ', 'ㄱ', 'A', 'ㅏ', 'ㄳ', '가'])).toEqual(['ㅏ', 'ㄱ'])
})

test.each([
  ['감사합니다', 'ㅏㅣㄱㄷㅂㄴㅅㅁㅎ'],
  ['닭', 'ㅏㄱㄷㄹ'],
  ['없', 'ㅓㅂㅇㅅ'],
  ['밖', 'ㅏㅂㄲ'],
  ['괜', 'ㅙㄱㄴ'],
  ['ㄱ A 1', ''],
])('typing %s practises %s', (text, letters) => {
  expect(lettersOf([typing(text)])).toBe(letters)
})

test('only typing cards count, wherever the lesson keeps its cards', () => {
  const other = { screenType: 'Hangul_tracing', targetText: '하' } as unknown as LessonItem
  expect(lettersOf([typing('가'), other, typing('나')])).toBe('ㅏㄱㄴ')
  expect(lettersOf({ cards: [typing('가')] })).toBe('ㅏㄱ')
  expect(lettersOf('damaged')).toBe('')
  expect(extractAlphabetProgressCharactersFromLessonData(null)).toEqual([])
})
