import { CardTemplateService } from './cardTemplateService'
import type { FlashCard, VocabularyWithRole } from './types'

const { generateCards } = CardTemplateService

const entry = (storageKey: string, wordKor: string, more: Partial<VocabularyWithRole> = {}) =>
  ({
    storageKey,
    wordKor,
    roman: wordKor.replace(/[가-힣]/g, 'a'),
    meaningEn: `${storageKey} in English`,
    mediaType: wordKor.includes(' ') ? 'sentence' : 'word',
    hasOverlay: false,
    hasImage: true,
    hasAudio: true,
    updatedAt: '2026-01-01T00:00:00Z',
    role: 'target',
    displayOrder: 0,
    ...more,
  }) satisfies VocabularyWithRole

const words = ['커피', '사과', '학생', '가방', '친구'].map((text, index) =>
  entry(`w${index}`, text, { displayOrder: index }),
)
const sentences = ['커피 주세요', '저는 학생이에요', '가방 있어요?'].map((text, index) =>
  entry(`s${index}`, text, { displayOrder: 5 + index }),
)
const typesOf = (cards: FlashCard[]) => cards.map((card) => card.screenType)
const find = <T extends FlashCard['screenType']>(cards: FlashCard[], type: T) =>
  cards.find((card) => card.screenType === type) as Extract<FlashCard, { screenType: T }> | undefined

test('a full vocabulary gives ten cards, those over the picture first', () => {
  const cards = generateCards([...words, ...sentences])
  expect(typesOf(cards)).toEqual([
    'Image_quiz',
    'Listen_and_correct',
    'Word_quiz',
    'Conversation_Practice',
    'Hangul_typing',
    'Word_matching',
    'Voice_quiz',
    'Fill_in_the_blank',
    'Fill_in_the_blank',
    'Sentence_ordering',
  ])
  // The slots begin with different words.
  expect(cards.map((card) => card.filePath).slice(0, 3)).toEqual(['w0', 'w1', 'w2'])
})

const others = (count: number) =>
  Array.from({ length: count }, (_, index) => entry(`o${index}`, ['나무', '바다', '하늘', '구름'][index]!))

test.each<[string, VocabularyWithRole[], VocabularyWithRole[], string[]]>([
  ['nothing', [], [], []],
  [
    'one word with enough wrong answers: four ways to ask it',
    [words[0]!],
    others(4),
    ['Image_quiz', 'Listen_and_correct', 'Word_quiz', 'Hangul_typing'],
  ],
  ['three words alone', words.slice(0, 3), [], ['Hangul_typing', 'Word_matching']],
  ['a word that the keyboard lacks', [entry('w', 'OK사인')], [], ['Character_ordering']],
  ['a long word', [entry('w', '가나다라마바사아자')], [], []],
  [
    'a sentence of one word',
    [entry('s', '안녕하세요', { mediaType: 'sentence' })],
    [],
    ['Conversation_Practice'],
  ],
])('%s', (_, vocabulary, fallback, types) => {
  expect(typesOf(generateCards(vocabulary, fallback))).toEqual(types)
})

test('no two answers are the same entry, read the same or mean the same', () => {
  const twins = [
    entry('w0', '커피', { role: 'option' }),
    entry('coffee-2', '커피', { role: 'distractor' }),
    entry('americano', '아메리카노', { role: 'distractor', meaningEn: 'W0 in English' }),
    entry('cafe', '카페', { role: 'distractor', meaningI18n: { ja: '喫茶店、コーヒー' } }),
  ]
  const target = { ...words[0]!, meaningI18n: { ja: 'コーヒー' } }
  expect(typesOf(generateCards([target, ...twins]))).toEqual(['Hangul_typing'])

  const quiz = find(generateCards([target, ...twins], others(4)), 'Word_quiz')
  expect(quiz!.options.map((option) => option.word).sort()).toEqual(['나무', '바다', '커피', '하늘'])
})

test.each([
  ['저는 학생이에요.', '저는 ___.', '학생이에요'],
  ['진짜 웃겨 ㅋㅋㅋ', '진짜 ___ ㅋㅋㅋ', '웃겨'],
  ['이거 뭐 해', '이거 ___ 해', '뭐'],
  ['물 줘', '물 ___', '줘'],
])('"%s" is asked as "%s"', (text, sentence, answer) => {
  const card = find(generateCards([entry('s', text)], [...words, ...sentences]), 'Fill_in_the_blank')!
  expect(card).toMatchObject({ sentence, answer })
  const options = card.options.map((option) => option.word)
  expect(options).toContain(answer)
  expect(new Set(options).size).toBe(4)
})

test.each([
  ['a verb', '커피 좋아해요', ['좋아해요', '주세요', '학생이에요', '있어요']],
  ['a casual verb', '같이 가자', ['가자', '주세요', '학생이에요', '있어요']],
  ['a noun', '친구 집 어', ['집', '친구', '커피', '사과']],
])('%s is asked among its like', (_, text, options) => {
  const card = find(generateCards([entry('s', text)], [...words, ...sentences]), 'Fill_in_the_blank')!
  expect(card.options.map(({ word }) => word).sort()).toEqual(options.sort())
})

test.each([
  ['왜 그렇게 생각하세요', '그게 중요하다고 생각해요'],
  ['어제 뭐 했어요', '지금 뭐 해요'],
])('"%s" offers no other form of its verb, which might be right, too', (text, other) => {
  const pool = [entry('other', other), ...words, ...sentences]
  const card = find(generateCards([entry('s', text)], pool), 'Fill_in_the_blank')!
  expect(card.options.map(({ word }) => word)).not.toContain(other.split(' ').at(-1))
  expect(card.options).toHaveLength(4)
})

test('a sentence of laughter alone has nothing to fill in', () => {
  const cards = generateCards([entry('s', 'ㅋㅋㅋ ㅎㅎ!')], words)
  expect(find(cards, 'Fill_in_the_blank')).toBeUndefined()
})

test('what the learner says in the scene is practised, what is heard is filled in', () => {
  const said = { ...sentences[2]!, sourceSegmentIndex: 7, sourceOptionIndex: 1 }
  const cards = generateCards([sentences[0]!, said], words)
  expect(find(cards, 'Conversation_Practice')).toMatchObject({
    filePath: 's2',
    segmentIndex: 7,
    optionIndex: 1,
  })
  expect(find(cards, 'Sentence_ordering')).toMatchObject({ filePath: 's2', id: 'sentence-7-1' })
  expect(find(cards, 'Fill_in_the_blank')).toMatchObject({
    answer: '주세요',
    segmentIndex: 5,
    optionIndex: 0,
  })
})

test('one learner finds the same deck again, another one gets an own order', () => {
  const vocabulary = [...words, ...sentences]
  const deck = (seed: string) => generateCards(vocabulary, [], seed)
  expect(deck('mina/day')).toEqual(deck('mina/day'))
  expect(deck('mina/day')).not.toEqual(deck('jun/day'))
  for (const card of deck('mina/day')) {
    if ('options' in card) expect(card.options).toContainEqual(expect.objectContaining({ word: card.answer }))
  }
})
