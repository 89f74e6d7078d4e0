import type { LessonItem } from '@/core/records/lesson'
import { isAnswerCorrect } from './judgeAnswer'

const ordering = { screenType: 'Sentence_ordering', tokens: ['네', '저는', '네'] }
const cases: [object, string, boolean][] = [
  [ordering, '네 저는 네', true],
  [ordering, ' 네 \u001f저는\u001f 네', true],
  [ordering, '네  저는 네', false],
  [{ ...ordering, correctAnswers: ['저는', '네'] }, '저는 네', true],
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

/** A sentence, other orders that are right as well, and some that are wrong Korean. */
const orders: [string, string[], string[]][] = [
  ['같이 시장에 가요', ['시장에 같이 가요'], ['시장에 가요 같이', '가요 같이 시장에']],
  ['같이 사진 찍어요', ['사진 같이 찍어요'], ['같이 찍어요 사진']],
  ['같이 라면 먹을까요?', ['라면 같이 먹을까요?'], ['먹을까요? 같이 라면']],
  ['같이 뭐 먹을까요', [], ['뭐 같이 먹을까요']],
  ['같이 불러 주세요', [], ['불러 같이 주세요']],
  ['지금 몇 시예요', [], ['몇 지금 시예요']],
  ['저는 고기를 못 먹어요', ['고기를 저는 못 먹어요'], ['저는 못 고기를 먹어요', '고기를 못 저는 먹어요']],
  ['치킨이 아직 안 왔어요', ['아직 치킨이 안 왔어요'], ['아직 안 치킨이 왔어요']],
  ['비가 많이 오네요', [], ['많이 비가 오네요', '비가 오네요 많이']],
  ['내일 기차를 탈 거예요', ['기차를 내일 탈 거예요'], ['기차를 탈 내일 거예요']],
  ['어제 동생하고 축구를 봤어요', ['동생하고 어제 축구를 봤어요'], ['어제 축구를 봤어요 동생하고']],
  ['화장실은 은행 옆에 있어요', ['은행 옆에 화장실은 있어요'], ['은행 화장실은 옆에 있어요']],
  [
    '돈보다 추억이 중요하다고 생각해요',
    ['추억이 돈보다 중요하다고 생각해요'],
    ['돈보다 중요하다고 추억이 생각해요'],
  ],
  ['저는 좋은 친구가 있어요', ['좋은 친구가 저는 있어요'], ['좋은 저는 친구가 있어요']],
  ['저는 학생이 아니에요', [], ['학생이 저는 아니에요']],
  ['하고 싶은 대로 하세요', [], ['대로 하고 싶은 하세요']],
  [
    '앞을 보고 천천히 가세요',
    ['천천히 앞을 보고 가세요'],
    ['보고 앞을 천천히 가세요', '앞을 천천히 가세요 보고', '천천히 보고 앞을 가세요'],
  ],
  ['학교에 뭐 타고 가요?', ['뭐 타고 학교에 가요?'], ['타고 뭐 학교에 가요?', '뭐 학교에 타고 가요?']],
  ['혼자 타고 있어요', [], ['타고 혼자 있어요']],
  ['이 치킨 진짜 맛있어요', ['진짜 이 치킨 맛있어요'], ['이 진짜 치킨 맛있어요', '치킨 이 진짜 맛있어요']],
  ['그럼 제가 먹을게요', ['제가 그럼 먹을게요'], ['먹을게요 제가 그럼']],
  ['제가 대신 할게요', ['대신 제가 할게요'], ['제가 할게요 대신']],
  ['우산을 돌려주러 왔어요', [], ['돌려주러 우산을 왔어요']],
  ['이 우산 얼마예요', [], ['우산 이 얼마예요']],
]

it.each(orders)('%s', (sentence, right, wrong) => {
  const judged = (answer: string) =>
    isAnswerCorrect({ screenType: 'Sentence_ordering', tokens: sentence.split(' ') } as LessonItem, answer)
  expect([sentence, ...right].filter((order) => !judged(order))).toEqual([])
  expect(wrong.filter(judged)).toEqual([])
})
