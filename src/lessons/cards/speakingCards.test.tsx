import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentType } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { permission } from '@/platform/audioRecording/fake'
import { spoken } from '@/platform/speechRecognition/fake'
import type { SpeechScript } from '@/platform/speechRecognition/types'
import { ConversationPracticeRenderer } from './ConversationPracticeRenderer'
import type { LessonCardProps, SpeakingCardProps } from './cardContract'
import { ImagePronunciationRenderer } from './ImagePronunciationRenderer'

jest.mock('@/platform/audio', () => jest.requireActual('@/platform/audio/fake'))
jest.mock('@/platform/speechRecognition', () => require('@/platform/speechRecognition/fake'))
jest.mock('@/platform/audioRecording', () => require('@/platform/audioRecording/fake'))
jest.mock('expo-router', () => ({ usePathname: () => '/' }))

const metrics = {
  frame: { x: 0, y: 0, width: 393, height: 852 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}
const sentence = {
  screenType: 'Conversation_Practice',
  korean: '커피 하나 주세요',
  english: 'One coffee',
  romanization: 'keo-pi',
}
const word = { screenType: 'Image_pronunciation', korean: '커피', english: 'coffee', pronunciation: 'keo-pi' }

type Kind = 'word' | 'sentence' | 'sentence over a scene'

function show(kind: Kind, { isConfirmed = false } = {}) {
  const reports: string[] = []
  const speaking: SpeakingCardProps = {
    onPronunciationResult: ({ score }) => reports.push(`result ${score}`),
    onPronunciationSuccess: (isCorrect) => reports.push(`done ${isCorrect}`),
    onPronunciationSkip: () => reports.push('skip'),
    handlePronunciationPractice: null,
    useInlinePronunciationAssessment: isConfirmed,
    manualPronunciationDecision: isConfirmed,
    qaPronunciationMockResult: null,
  }
  const Card = (
    kind === 'word' ? ImagePronunciationRenderer : ConversationPracticeRenderer
  ) as ComponentType<object>
  const props: Partial<LessonCardProps> = {
    item: (kind === 'word' ? word : sentence) as LessonCardProps['item'],
    compact: kind === 'sentence over a scene',
    showRoman: true,
    isAudioPlaying: false,
    onAudioPlay: () => {},
    getPreloadedImageUrl: () => null,
    speaking,
  }
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Card {...props} />
    </SafeAreaProvider>,
  )
  return reports
}

/** In steps: what a timer changes is drawn before the next one runs. */
async function pass(ms: number) {
  for (let rest = ms; rest > 0; rest -= 500)
    await act(() => jest.advanceTimersByTimeAsync(Math.min(rest, 500)))
}
const button = (kind: Kind) =>
  screen.getByTestId(
    kind === 'sentence over a scene' ? 'scene-pronunciation-record-button' : 'btn-pronunciation-record',
  )
async function say(kind: Kind, script: SpeechScript, ms = 4500) {
  spoken.script = script
  fireEvent.click(button(kind))
  await pass(ms)
}

beforeEach(() => {
  jest.useFakeTimers()
  permission.now = permission.answer = { status: 'granted', canAskAgain: true }
})
afterEach(() => jest.useRealTimers())

const kinds: Kind[] = ['word', 'sentence', 'sentence over a scene']

test.each(kinds)('%s: a score is reported at once, the end of the card a little later', async (kind) => {
  const reports = show(kind)
  await pass(3000)
  await say(kind, 'right', 1800)
  expect(reports).toEqual(['result 100'])
  await pass(1500)
  expect(reports).toEqual(['result 100', 'done true'])
})

test.each(kinds)('%s: silence is no attempt, and there is a way on without speaking', async (kind) => {
  const reports = show(kind, { isConfirmed: true })
  await pass(3000)
  await say(kind, 'silent', 17_000)
  expect(reports).toEqual([])
  fireEvent.click(screen.getByText("I can't speak now"))
  if (kind === 'sentence over a scene') {
    expect(reports).toEqual(['done true'])
    expect(screen.getByTestId('pronunciation-result-status').textContent).toBe('✓Correct!')
  } else expect(reports).toEqual(['skip'])
})

test.each([
  ['word', true],
  ['sentence', true],
  ['sentence over a scene', false],
] as const)(
  '%s: with a result that the learner may confirm the card ends by itself: %s',
  async (kind, ends) => {
    const reports = show(kind, { isConfirmed: true })
    await pass(3000)
    await say(kind, 'right', 8000)
    expect(reports).toEqual(ends ? ['result 100', 'done true'] : ['result 100'])
  },
)

test.each(kinds)('%s: another attempt in time takes the end of the first one back', async (kind) => {
  const reports = show(kind)
  await pass(3000)
  await say(kind, 'wrong', 3500)
  expect(reports).toHaveLength(1)
  await pass(1000)
  await say(kind, 'right', 6000)
  expect(reports.slice(1)).toEqual(['result 100', 'done true'])
})
