import { semanticColors } from '@/ui/semanticColors'
import { buildRomanWords } from '../buildRomanWords'
import { buildTranscriptRomanization } from '../buildTranscriptRomanization'
import { expandBlanks, injectBlankWords } from '../expandBlanks'
import type { SegmentWordTiming, WordFeedback } from '../types'
import { getCharacterFeedback } from './characterFeedback'
import { computeKaraokeIndices } from './karaoke'
import { getMaskingRatio, selectMaskedIndices } from './masking'
import { getStreamingWordStatus } from './pronunciationFeedback'
import { buildRenderedWordParts } from './renderedWords'
import { getKoreanMappingIndex, mapTranslation } from './translationMapping'
import { getWordFeedbackColor, getWordFeedbackStyle, getWordStatuses } from './wordFeedbackLine'

const timed = (...words: string[]): SegmentWordTiming[] =>
  words.map((word, index) => ({ word, startTime: index, endTime: index + 1 }))
const wordsOf = (words: SegmentWordTiming[] | undefined) => words?.map((word) => word.word)
const mapOf = (feedbacks: WordFeedback[]) => new Map(feedbacks.map((feedback, index) => [index, feedback]))

test('blanks get a place among the timed words', () => {
  expect(expandBlanks('저는 _ 좋아해요')).toBe('저는 __ 좋아해요')
  const words = timed('저는', '좋아해요')
  expect(wordsOf(injectBlankWords('저는 _ 좋아해요', words))).toEqual(['저는', '__', '좋아해요'])
  expect(wordsOf(injectBlankWords('_ 저는 _ _ 좋아해요 _', words))).toEqual([
    '__',
    '저는',
    '__',
    '좋아해요',
    '__',
  ])
  expect(injectBlankWords('저는 좋아해요', words)).toBe(words)
})

test('the words after a blank keep their own colours, on the line with the blank and on the one without', () => {
  const text = '저는 _ 좋아해요'
  const words = timed('저는', '좋아해요')
  const feedback = mapOf(getStreamingWordStatus(text, '저는 김치를'))
  expect(getWordStatuses(injectBlankWords(text, words)!, feedback)).toEqual(['correct', 'correct', 'pending'])
  expect(getWordStatuses(words, feedback)).toEqual(['correct', 'pending'])

  const glued = '저는 학생_요'
  const shown = injectBlankWords(glued, timed('저는', '학생', '요'))!
  expect(getWordStatuses(shown.slice(0, 2), mapOf(getStreamingWordStatus(glued, '저는')))).toEqual([
    'correct',
    'pending',
  ])
})

test('parts of a sentence make up the sentence', () => {
  const parts = buildRenderedWordParts('네, 저는 학생이에요!', timed('네', '저는', '학생이에요'))
  expect(parts.map((part) => part.content)).toEqual(['네, ', '저는 ', '학생이에요!'])
  const unknown = buildRenderedWordParts('네 저는', timed('네', '다른', '저는'))
  expect(unknown.map((part) => part.content)).toEqual(['네', '다른 ', '저는'])
  expect(wordsOf(buildRomanWords('ne jeoneun', timed('네', '저는')))).toEqual(['ne', 'jeoneun'])
  expect(buildRomanWords('ne jeo neun', timed('네', '저는'))).toEqual([])
})

test.each([
  [0.7, 1, 0],
  [1.1, -1, 1],
  [1.6, -1, 2],
])('at %s s word %s is being said and word %s is over', (time, activeIndex, pastIndex) => {
  const words = [
    { word: '가', startTime: 0, endTime: 0.5 },
    { word: '나', startTime: 0.5, endTime: 1 },
    { word: '다', startTime: 1.2, endTime: 1.5 },
  ]
  expect(computeKaraokeIndices(words, time, true)).toEqual({ activeIndex, pastIndex })
  expect(computeKaraokeIndices(words, time, false)).toEqual({ activeIndex: -1, pastIndex: -1 })
})

test('more is hidden each time, always the same words', () => {
  expect([0, 1, 2, 3, 10, -1].map(getMaskingRatio)).toEqual([0, 0.33, 0.66, 1, 1, 0])
  expect([...selectMaskedIndices(8, 0.33, 'abc')].sort()).toEqual([4, 6, 7])
  expect([...selectMaskedIndices(8, 0.66, 'abc')].sort()).toEqual([0, 1, 2, 4, 6, 7])
  expect(selectMaskedIndices(3, 1, 'abc').size).toBe(3)
})

test('a passed sentence is green wherever it was heard', () => {
  expect(getWordFeedbackColor('incorrect', 85)).toBe(semanticColors.greenSuccess)
  expect(getWordFeedbackColor('incorrect', 60)).toBe('#FF5D5D')
  expect(getWordFeedbackColor('pending', 90)).toBe('#9CA3AF')
})

test('a missed word is told from a right one without colours, until the sentence is passed', () => {
  const line = (pronScore: number) =>
    (['correct', 'incorrect', 'missing', 'pending'] as const).map(
      (status) => getWordFeedbackStyle(status, pronScore).textDecorationLine,
    )
  expect(line(60)).toEqual([undefined, 'underline', 'underline', undefined])
  expect(line(85)).toEqual([undefined, undefined, undefined, undefined])
})

test('punctuation takes the colour of the word it ends', () => {
  const feedback = [
    { word: '음', status: 'extra', index: 0 },
    { word: '네', status: 'correct', index: 1 },
    { word: '저예요', status: 'missing', index: 2 },
  ] satisfies WordFeedback[]
  const statuses = getCharacterFeedback('네. 저예요', feedback).map((character) => character.status)
  expect(statuses).toEqual(['correct', 'correct', 'pending', 'missing', 'missing', 'missing'])
})

const mapped = (text: string, ...natives: string[]) =>
  mapTranslation(
    text,
    natives.map((native) => ({ korean: '말', native })),
  ).flatMap((part) => (part.mapping === null ? [] : [`${part.text.trim()} ${part.mapping}`]))

test('a capital I takes its colour on a Turkish device, too, where it has another small letter', () => {
  const lower = String.prototype.toLocaleLowerCase
  jest.spyOn(String.prototype, 'toLocaleLowerCase').mockImplementation(function (this: string) {
    return lower.call(this, 'tr')
  })
  expect(mapped('It rains.', 'it rains')).toEqual(['It 0', 'rains. 0'])
  jest.restoreAllMocks()
})

test('only the words that translate an entry take its colour', () => {
  expect(mapped('I drink coffee.', 'coffee', 'drink')).toEqual(['coffee. 0'])
  expect(mapped('I drink coffee.', 'drink', 'coffee')).toEqual(['drink 0', 'coffee. 1'])
  expect(mapped('He is drinking tea', 'drink')).toEqual(['drinking 0'])
  expect(mapped('私はコーヒーを飲みます。', '私', 'コーヒー', '飲みます。')).toEqual([
    '私 0',
    'コーヒー 1',
    '飲みます 2',
  ])
  const entries = ['커피를', '저'].map((korean) => ({ korean, native: '' }))
  expect(['저는', '커피를!', '마셔요'].map((word) => getKoreanMappingIndex(word, entries))).toEqual([
    1,
    0,
    null,
  ])
})

test.each([
  ['안녕 하세요', '안녕하세요?', 'annyeonghaseyo?', 'annyeong haseyo'],
  ['안녕하세요', '안녕하세요?', 'annyeonghaseyo?', 'annyeonghaseyo?'],
  ['네 네', '네 저', 'Ne jeo', 'Ne ne'],
  ['네 저', '네 저', 'Ne', 'ne jeo'],
])('"%s" for %s (%s) reads %s', (transcript, korean, roman, expected) => {
  expect(buildTranscriptRomanization(transcript, korean, roman)).toBe(expected)
})
