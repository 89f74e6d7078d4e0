import { readdirSync, readFileSync, statSync } from 'node:fs'
import { CORRECT_ANSWER_THRESHOLD } from '../types'
import { computeFinalPronunciationFeedback, getStreamingWordStatus } from './pronunciationFeedback'
import { normalizeTranscriptForReference, tokenizeKorean } from './transcriptMatching'

function passes(referenceText: string, heard: string) {
  const transcript = normalizeTranscriptForReference(referenceText, heard)
  const previousFeedbacks = getStreamingWordStatus(referenceText, transcript)
  const { score } = computeFinalPronunciationFeedback({ referenceText, transcript, previousFeedbacks })
  return score >= CORRECT_ANSWER_THRESHOLD
}

/** Whatever the courses ask learners to say: lines, replies and words. */
function readSentences(path: string): string[] {
  if (statSync(path).isDirectory())
    return readdirSync(path).flatMap((name) => readSentences(`${path}/${name}`))
  const found: string[] = []
  JSON.parse(readFileSync(path, 'utf8'), (key, value) => {
    if (['word_kor', 'korean', 'ko', 'sentence'].includes(key) && typeof value === 'string') found.push(value)
    return value
  })
  return found.filter((text) => /[가-힣]/.test(text) && !/[_a-z]/i.test(text))
}

const sentences = [
  ...new Set(
    ['dramas', 'video_simulations', 'word_media.json'].flatMap((name) =>
      readSentences(`supabase/seed/${name}`),
    ),
  ),
]

/** Run together, and with each one of the blanks missing. */
const getSpacings = (words: string[]) => [
  words.join(' '),
  words.join(''),
  ...words
    .slice(1)
    .map((_, place) => `${words.slice(0, place + 1).join(' ')}${words.slice(place + 1).join(' ')}`),
]

const SPELLINGS: ((text: string) => string)[] = [
  (text) => text,
  (text) => text.replaceAll('예요', '에요').replaceAll('돼', '되').replaceAll('내', '네'),
  (text) => text.replaceAll('에요', '예요').replaceAll('되', '돼').replaceAll('네', '내'),
]

test('every sentence of the courses passes in all its harmless spellings', () => {
  expect(sentences.length).toBeGreaterThan(900)
  const failed = sentences.flatMap((sentence) =>
    SPELLINGS.flatMap((spell) => getSpacings(tokenizeKorean(sentence)).map(spell))
      .filter((heard) => !passes(sentence, heard))
      .map((heard) => `${sentence} heard as ${heard}`),
  )
  expect(failed).toEqual([])
})

test('no sentence passes without its 안 or 못', () => {
  const denials = sentences.filter((sentence) => / [안못] /.test(sentence))
  expect(denials.length).toBeGreaterThan(20)
  expect(denials.filter((sentence) => passes(sentence, sentence.replace(/ [안못] /, ' ')))).toEqual([])
})

test('missing blanks make no wrong word right', () => {
  const isExcused = sentences.flatMap((sentence, place) => {
    const words = tokenizeKorean(sentence)
    const others = tokenizeKorean(sentences[(place + 100) % sentences.length]!)
    return words.flatMap((_, at) => {
      const wrong = words.with(at, others[at % others.length]!)
      return passes(sentence, wrong.join('')) && !passes(sentence, wrong.join(' ')) ? [wrong.join('')] : []
    })
  })
  expect(isExcused).toEqual([])
})

test('no longer word passes for a word of one syllable', () => {
  const words = ['네', '아니요', '감사합니다', ...sentences.filter((text) => /^[가-힣]+$/.test(text))]
  const [short, long] = [words.filter((word) => word.length === 1), words.filter((word) => word.length > 1)]
  expect(short.length).toBeGreaterThan(5)
  const excused = short.flatMap((word) =>
    long.filter((heard) => passes(word, heard)).map((heard) => `${word} heard as ${heard}`),
  )
  expect(excused).toEqual([])
})

test.each([
  // sentence, heard, passes
  ['네', '아니요', false],
  ['네', '네요', true],
  ['네', '내', true],
  ['네.', '네네', true],
  ['네', '음 네 맞아요', true],
  ['네', '예', true],
  ['밤', '감사합니다', false],
  ['밤', '밤이요', true],
  ['밤', '바미', true],
  ['꽃', '꼬치', true],
  ['집', '지도', false],
  ['비', '비가', true],
  ['오', '5', true],
  ['일', '1', true],
  ['아', '아아아', true],
  ['우유', '우 유', true],
  ['우유', '저는우유를 마셔요', true],
  ['새우', '안녕하세요', false],
  ['피자', '커피 주세요', false],
  ['지금 몇 시예요?', '지금 몇시에요', true],
  ['지금 몇 시예요?', '지금몇 시 에요', true],
  ['지금 몇 시예요?', '지금 몇개예요', false],
  ['지금 몇 시예요?', '지금몇개예요', false],
  ['지금 몇 시예요?', '지금 어디예요', false],
  ['호텔 어디예요?', '호텔어디에요', true],
  ['호텔 어디예요?', '화장실어디에요', false],
  ['호텔 어디예요?', '호텔', false],
  ['잘 자요!', '알아요', false],
  ['_ 주세요.', '물주세요', true],
  ['제 거예요.', '제꺼에요', true],
  ['제 거예요.', '제친구예요', false],
  ['네 개예요.', '4개에요', true],
  ['네 개예요.', '내게에요', true],
  ['네 개예요.', '3개에요', false],
  ['세 시에 만나요.', '3시에만나요', true],
  ['세 시에 만나요.', '3시에가요', false],
  ['만 이천 원이에요.', '12,000원이예요', true],
  ['만 이천 원이에요.', '만이천원이예요', true],
  ['만 이천 원이에요.', '만삼천원이예요', false],
  ['만 이천 원이에요.', '13,000원이에요', false],
  ['안 돼요.', '안되요', true],
  ['안 돼요.', '되요', false],
  ['안 매워요.', '매워요', false],
  ['매워요.', '안 매워요', false],
  ['사진 좀 찍어 주세요.', '사진 안 찍어 주세요', false],
  ['한강까지 천천히 걸어서 가요.', '한강까지 천천히 걸어서 안가요', false],
  ['친구하고 노래를 못해요.', '친구하고 노래를 못 해요', true],
  ['맛있어요!', '맛없어요', false],
  ['역에 다 왔어요! 지갑에 오만 원 있어요.', '역에 다 왔어요 지갑에 오만 원 없어요', false],
  ['물 한 잔 주세요.', '물 두 잔 주세요', false],
  ['우리 내일 네 시에 만나요.', '우리 내일 3시에 만나요', false],
  ['우리 내일 네 시에 만나요.', '우리 내일 세시에 만나요', false],
  ['제 첫 번째 콘서트예요.', '제 두 번째 콘서트예요', false],
  ['커피 하나 주세요.', '커피하나주새요', true],
  ['커피 하나 주세요.', '커피둘주세요', false],
  ['커피 하나 주세요.', '물하나주세요', false],
])('%s heard as %s: %s', (sentence, heard, isRight) => {
  expect(passes(sentence, heard)).toBe(isRight)
})
