import type { WordFeedback } from '../types'
import {
  alignTextWithTranscript,
  calculatePronunciationScore,
  computeFinalPronunciationFeedback,
  getStreamingWordStatus,
  mergeStreamingFeedback,
} from './pronunciationFeedback'
import {
  getKoreanDistance,
  getScoredCharacterLength,
  isSingleChar,
  matchWordSequence,
  normalizeTranscriptForReference,
  transcriptContainsWord,
  wordsMatch,
} from './transcriptMatching'

const write = (feedbacks: WordFeedback[]) => {
  expect(feedbacks.map((feedback) => feedback.index)).toEqual(feedbacks.map((_, index) => index))
  return feedbacks.map(({ word, status }) => `${word} ${status}`).join(', ')
}

test.each([
  // sentence word, what was heard, whether that counts
  ['사과.', '사과', true],
  ['Hello', 'hello', true],
  ['가', '카', true],
  ['가', '개', true],
  ['가', '너', false],
  ['사과', '사고', true],
  ['안녕하세요', '안냥하세여', true],
  ['안녕하세요', '안냥하시여', false],
  ['_요', '해요', true],
  ['_요', '먹어요', true],
  ['_요', '해', false],
  ['저는_', '저는요', true],
  ['저는_', '나는요', false],
  ['_', '무엇', true],
  ['_', '?', false],
  ['저_는', '저는', false],
])('%s said as %s: %s', (reference, spoken, isMatch) => {
  expect(wordsMatch(reference, spoken)).toBe(isMatch)
})

test('a word may be heard as up to four, and inside a longer one', () => {
  expect(matchWordSequence('안녕하세요', ['안녕', '하세요', '네'], 0)).toBe(2)
  expect(matchWordSequence('가나다라마바사', ['가나', '다', '라', '마', '바사'], 0)).toBe(0)
  expect(transcriptContainsWord('사과', '저는 사과를 좋아해요')).toBe(true)
  expect(getKoreanDistance('친구', '칭고')).toBe(2)
})

test.each([
  // sentence, as the recogniser writes it, as it is scored
  ['학생이에요', '학생이 예요', '학생이에요'],
  ['아니요, 같이 가요.', '아뇨 가치 가요', '아니요 같이 가요'],
  ['학생이다', '학생이 예요', '학생이 예요'],
  ['안녕 하세요.', '안녕하세요', '안녕 하세요'],
  ['가 나 다', '가나다', '가나다'],
  ['커피 하나 주세요.', '커피 하나주세요', '커피 하나 주세요'],
  ['커피 하나 주세요.', '음 커피하 나 줘요', '음 커피 하나 줘요'],
  ['커피 하나 주세요.', '커피 둘주세요', '커피 둘주세요'],
  ['시월에 만나요', '10월에 만나요', '시월에 만나요'],
  ['유월 육 일', '6월 6일', '유월 육 일'],
  ['영 도예요', '0도예요', '영 도예요'],
  ['백한 명이에요', '101명이에요', '백한 명이에요'],
  ['세 시 삼십 분이에요', '3:30분이에요', '세 시 삼십 분이에요'],
  ['세 시 반에 봐요', '3:30에 봐요', '세 시 반에 봐요'],
  ['사과 두 개 주세요', '사과 2개 주세요', '사과 두 개 주세요'],
  ['이 사과 두 개 주세요', '이 사과 2개 주세요', '이 사과 두 개 주세요'],
  ['지금 열 시 삼십 분이에요', '지금 10시 30분이에요', '지금 열 시 삼십 분이에요'],
  ['이천이십육 년에 만나요', '2026년에 만나요', '이천이십육 년에 만나요'],
  ['커피는 만 오천 원이에요', '커피는 15,000원이에요', '커피는 만 오천 원이에요'],
  ['저는 스무 살이에요', '저는 20살이에요', '저는 스무 살이에요'],
  ['만 원이에요', '1만원이에요', '만 원이에요'],
  ['일만 원이에요', '1만원이에요', '일만 원이에요'],
  ['밤 11시', '밤 열한 시', '밤 11시'],
  ['2층 문 앞에 뒀어요', '이 층 문 앞에 뒀어요', '2층 문 앞에 뒀어요'],
  ['5시 기차예요', '5시 기차예요', '5시 기차예요'],
  ['사과 주세요', '사과 3개 주세요', '사과 3개 주세요'],
])('%s: "%s" is scored as "%s"', (reference, heard, scored) => {
  expect(normalizeTranscriptForReference(reference, heard)).toBe(scored)
})

test.each([
  // sentence, heard, while speaking, in the end, score (after what was seen while speaking)
  [
    '사과 주세요',
    '음 사과 주세요',
    '사과 correct, 주세요 correct',
    '음 extra, 사과 correct, 주세요 correct',
    100,
  ],
  [
    '사과 두 개 주세요',
    '사과 주세요',
    '사과 correct, 두 pending, 개 pending, 주세요 correct',
    '사과 correct, 두 missing, 개 missing, 주세요 correct',
    71,
  ],
  ['안녕 친구', '안녕 칭고', '안녕 correct, 친구 incorrect', '안녕 correct, 친구 missing, 칭고 extra', 50],
  [
    '사과 주세요',
    '주세요 사과',
    '사과 correct, 주세요 correct',
    '주세요 extra, 사과 correct, 주세요 correct',
    100,
  ],
  ['하 나 둘', '하 둘', '하 correct, 나 pending, 둘 correct', '하 correct, 나 missing, 둘 correct', 67],
  ['감사합니다', '', '감사합니다 pending', '감사합니다 missing', 0],
  ['감사합니다', '네', '감사합니다 pending', '감사합니다 incorrect', 0],
  ['감사합니다', '정말 감사합니다', '감사합니다 correct', '감사합니다 correct', 100],
  ['사과 주세요', '', '사과 pending, 주세요 pending', '사과 missing, 주세요 missing', 0],
  ['', '네 네', '', '네 extra, 네 extra', 0],
])('%s, heard "%s"', (referenceText, transcript, streaming, final, score) => {
  const previousFeedbacks = getStreamingWordStatus(referenceText, transcript)
  expect(write(previousFeedbacks)).toBe(streaming)
  const result = computeFinalPronunciationFeedback({ referenceText, transcript, previousFeedbacks })
  expect([write(result.feedback), result.score]).toEqual([final, score])
})

test('order counts for words that were not seen while speaking', () => {
  expect(calculatePronunciationScore(alignTextWithTranscript('사과 주세요', '주세요 사과'))).toBe(40)
})

test('a word once heard stays heard', () => {
  const heard = mergeStreamingFeedback('사과 주세요', '사과', [])
  expect(write(mergeStreamingFeedback('사과 주세요', '삶은 주세요', heard))).toBe(
    '사과 correct, 주세요 correct',
  )
})

test('words weigh by their letters, and 79.5 is a pass', () => {
  expect(['_요', '...', '감사합니다'].map(getScoredCharacterLength)).toEqual([1, 1, 5])
  expect([isSingleChar('네.'), isSingleChar('네 네')]).toEqual([true, false])
  const part = (correct: number, missing: number) =>
    calculatePronunciationScore([
      { word: '가'.repeat(correct), status: 'correct', index: 0 },
      { word: '가'.repeat(missing), status: 'missing', index: 1 },
    ])
  expect([part(3, 1), part(4, 1), part(159, 41)]).toEqual([75, 80, 80])
})
