import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentType } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import type { LessonItem } from '@/core/records/lesson'
import { isAnswerCorrect } from '../model/judgeAnswer'
import { CharacterOrderingRenderer } from './CharacterOrderingRenderer'
import { ConversationQuizRenderer } from './ConversationQuizRenderer'
import type { LessonCardProps } from './cardContract'
import { FillInTheBlankRenderer } from './FillInTheBlankRenderer'
import { ImageQuizRenderer } from './ImageQuizRenderer'
import { ListenAndCorrectRenderer } from './ListenAndCorrectRenderer'
import { SentenceOrderingRenderer } from './SentenceOrderingRenderer'
import { VoiceQuizRenderer } from './VoiceQuizRenderer'
import { WordMatchingRenderer } from './WordMatchingRenderer'
import { WordQuizRenderer } from './WordQuizRenderer'

jest.mock('@/platform/audio', () => jest.requireActual('@/platform/audio/fake'))

const metrics = {
  frame: { x: 0, y: 0, width: 393, height: 852 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}

/** Plays the part of the lesson: keeps the answer and shows the verdict. */
function play(renderer: ComponentType<never>, item: object) {
  const Card = renderer as ComponentType<object>
  const reports: string[] = []
  let answer: string | null = null
  let showResult = false
  const view = () => (
    <SafeAreaProvider initialMetrics={metrics}>
      <Card {...props()} />
    </SafeAreaProvider>
  )
  const props = (): Partial<LessonCardProps> => ({
    item: item as LessonItem,
    selectedAnswer: answer,
    showResult,
    isCorrect: showResult && answer !== null && isAnswerCorrect(item as LessonItem, answer),
    showRoman: true,
    compact: false,
    getPreloadedImageUrl: () => null,
    getPreloadedAudioUrl: () => null,
    onAnswerSelect: (next) => {
      answer = next
      reports.push(String(next))
    },
    onSubmit: () => reports.push('submit'),
  })
  const { rerender } = render(view())
  return {
    reports,
    judge: () => {
      showResult = true
      rerender(view())
    },
    touch: (element: HTMLElement) => {
      fireEvent.click(element)
      rerender(view())
    },
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())
/** Longer than two touches that belong together. */
const pause = () => act(() => jest.advanceTimersByTime(300))

const options = [{ word: '물' }, { word: '불' }, { word: '풀' }]
const choices: [string, ComponentType<never>, object][] = [
  ['Listen_and_correct', ListenAndCorrectRenderer, { options }],
  ['Voice_quiz', VoiceQuizRenderer, { options }],
  ['Word_quiz', WordQuizRenderer, { options }],
  ['Image_quiz', ImageQuizRenderer, { options }],
  ['Conversation_quiz', ConversationQuizRenderer, { options: options.map(({ word }) => ({ option: word })) }],
  ['Fill_in_the_blank', FillInTheBlankRenderer, { options, sentence: '___ 주세요' }],
]

test.each(choices)(
  '%s: the last choice counts, and the verdict shows both words',
  (screenType, Card, item) => {
    const card = play(Card, { ...item, screenType, answer: '물' })
    card.touch(screen.getByRole('radio', { name: '풀' }))
    card.touch(screen.getByRole('radio', { name: '불' }))
    expect(card.reports).toEqual(['풀', '불'])
    card.judge()
    expect(screen.getAllByRole('radio').map((option) => option.getAttribute('aria-label'))).toEqual([
      '물, correct',
      '불, incorrect',
      '풀',
    ])
    card.touch(screen.getByRole('radio', { name: '풀' }))
    expect(card.reports).toHaveLength(2)
  },
)

test('a sentence with a repeated word is built, emptied and built again', () => {
  const card = play(SentenceOrderingRenderer, {
    screenType: 'Sentence_ordering',
    tokens: ['네', '저는', '네'],
    distractors: ['아니요'],
  })
  const bank = (text: string) =>
    screen.getAllByTestId('sentence-ordering-token').filter((chip) => chip.textContent === text)
  const placed = () => screen.queryAllByTestId('sentence-ordering-placed')
  card.touch(bank('네')[1]!)
  card.touch(bank('저는')[0]!)
  card.touch(bank('네')[0]!)
  expect(card.reports).toEqual(['네', '네 저는', '네 저는 네'])
  pause()
  for (const chip of placed()) card.touch(chip)
  expect(placed()).toHaveLength(0)
  expect(card.reports.at(-1)).toBe('null')

  pause()
  card.touch(bank('아니요')[0]!)
  card.judge()
  card.touch(placed()[0]!)
  expect(card.reports.at(-1)).toBe('아니요')
  expect(screen.getByTestId('right-answer').textContent).toBe('네 저는 네')
})

test('a syllable that occurs twice fills two slots; a full word takes no more, a hurried touch counts once', () => {
  const card = play(CharacterOrderingRenderer, {
    screenType: 'Character_ordering',
    question: 'banana',
    correctAnswer: ['바', '나', '나'],
    characters: ['나', '바', '나', '가'].map((character) => ({ character })),
  })
  const [na, ba, other, wrong] = [0, 1, 2, 3]
  const chip = (place: number) => screen.getAllByTestId('character-ordering-chip')[place]!
  for (const place of [na, na, ba, other, wrong]) card.touch(chip(place))
  expect(card.reports).toEqual(['나', '나바', '나바나'])
  pause()
  card.touch(chip(na))
  card.touch(chip(wrong))
  expect(card.reports.at(-1)).toBe('바나가')
  card.judge()
  const judged = screen.getAllByTestId('character-ordering-placed')
  expect(judged.map((slot) => slot.getAttribute('aria-label'))).toEqual([
    '바, correct',
    '나, correct',
    '가, incorrect',
  ])
  expect(screen.getByTestId('right-answer').textContent).toBe('바나나')
})

test('words with equal meanings match either way; only the last pair ends the card', () => {
  const pair = (id: string, primary: string, right: string) => ({ id, left: { primary }, right })
  const card = play(WordMatchingRenderer, {
    screenType: 'Word_matching',
    question: 'Match',
    pairs: [
      pair('a', '고마워요', 'thank you'),
      pair('b', '감사합니다', 'thank you'),
      pair('c', '물', 'water'),
    ],
  })
  const tile = (name: string) => screen.getByTestId(`matching-${name}`)
  card.touch(tile('right-b'))
  card.touch(tile('left-a'))
  card.touch(tile('left-c'))
  card.touch(tile('right-a'))
  expect(screen.getAllByTestId('matching-row')).toHaveLength(1)
  card.touch(tile('left-c'))
  card.touch(tile('left-b'))
  card.touch(tile('right-a'))
  expect(card.reports).toEqual([])
  card.touch(tile('left-c'))
  card.touch(tile('right-c'))
  expect(card.reports).toEqual(['completed', 'submit'])
})
