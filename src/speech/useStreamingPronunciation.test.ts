import { act, renderHook } from '@testing-library/react'
import { createQuietPlayer, endListening } from '@/core/audio/listening'
import { LoggerService } from '@/core/loggerService'
import { permission } from '@/platform/audioRecording/fake'
import { spoken } from '@/platform/speechRecognition/fake'
import type { SpeechEvent, TimedSpeechEvent } from '@/platform/speechRecognition/types'
import { useStreamingPronunciation } from './useStreamingPronunciation'

jest.mock('@/platform/speechRecognition', () => require('@/platform/speechRecognition/fake'))
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
jest.mock('@/platform/audioRecording', () => require('@/platform/audioRecording/fake'))

beforeEach(() => {
  jest.useFakeTimers()
  permission.now = permission.answer = { status: 'granted', canAskAgain: true }
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const at = (ms: number, event: SpeechEvent): TimedSpeechEvent => ({ at: ms, event })
const started = at(10, { type: 'start' })
const heard = (ms: number, transcript: string, isFinal = false) =>
  at(ms, { type: 'result', transcript, isFinal })
const failed = (ms: number, code: string) => at(ms, { type: 'error', code, message: '' })
const ended = (ms: number) => at(ms, { type: 'end' })

async function press(referenceText = '사과 주세요') {
  const { result, unmount } = renderHook(() => useStreamingPronunciation())
  const outcome = { start: 'waiting' }
  act(() => {
    result.current.actions.startAssessment(referenceText).then(
      () => {
        outcome.start = 'resolved'
      },
      (error: Error) => {
        outcome.start = error.message
      },
    )
  })
  await pass(20)
  return {
    get state() {
      return result.current.state
    },
    get statuses() {
      return result.current.state.wordFeedbacks.map((feedback) => feedback.status).join(' ')
    },
    actions: result.current.actions,
    outcome,
    unmount,
  }
}

test('words turn green while they come in, and the last one ends the attempt with 100', async () => {
  spoken.script = [started, heard(300, '사과'), heard(600, '사과 주세요')]
  const attempt = await press()
  expect([attempt.outcome.start, attempt.state.isListening]).toEqual(['resolved', true])
  expect(attempt.statuses).toBe('pending pending')
  await pass(300)
  expect(attempt.statuses).toBe('correct pending')
  await pass(400)
  expect([attempt.statuses, attempt.state.finalScore, attempt.state.isListening]).toEqual([
    'correct correct',
    100,
    false,
  ])
})

test.each([
  ['밤', 900, 100],
  ['감사합니다', 2500, 0],
])('a syllable counts once it is no beginning of a longer word: %s', async (said, ms, score) => {
  spoken.script = [started, heard(300, said.slice(0, 1)), heard(500, said.slice(0, 2)), heard(700, said)]
  const attempt = await press('밤')
  await pass(700)
  expect(attempt.state.isListening).toBe(true)
  await pass(ms - 700 + 100)
  expect([attempt.state.isListening, attempt.state.finalScore]).toEqual([false, score])
})

test.each([
  ['사과 주세요', '사과', 2000, 40],
  ['네', '응', 1500, 0],
])(
  'silence after "%s" said as "%s" ends it after %s ms, whatever noise there is',
  async (text, said, silence, score) => {
    const noise = Array.from({ length: 30 }, (_, index) =>
      at(400 + index * 80, { type: 'volumechange', value: index % 7 }),
    )
    spoken.script = [started, heard(300, said), ...noise]
    const attempt = await press(text)
    await pass(300 + silence - 60)
    expect(attempt.state.isListening).toBe(true)
    await pass(200)
    expect(attempt.state).toMatchObject({
      isListening: false,
      finalScore: score,
      finalTranscript: said,
      error: null,
    })
  },
)

test.each([
  ['nobody speaks for 15 seconds', [started], 15_100],
  ['the recogniser gives up early', [started, ended(900)], 1000],
  ['the recogniser reports silence', [started, failed(900, 'speech-timeout'), ended(901)], 1000],
])('"no-speech" when %s, and nothing later changes that', async (_, script, ms) => {
  spoken.script = script
  const attempt = await press()
  await pass(ms)
  expect(attempt.state).toMatchObject({ error: 'no-speech', finalScore: null, isListening: false })
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  await pass(3000)
  expect(attempt.state).toMatchObject({ error: 'no-speech', finalScore: null, isListening: false })
})

test('where words never end, an attempt is over when its ring is full, and what was heard is scored', async () => {
  const chatter = Array.from({ length: 90 }, (_, at) => `말 ${'소리 '.repeat(at + 1)}`)
  spoken.script = [started, ...chatter.map((words, at) => heard(300 + at * 500, `사과 ${words}`))]
  const attempt = await press()
  await pass(14_500)
  expect(attempt.state.isListening).toBe(true)
  await pass(1000)
  expect([attempt.state.isListening, attempt.state.finalScore]).toEqual([false, 40])
})

test('what was heard counts when the recogniser ends by itself', async () => {
  spoken.script = [
    started,
    heard(200, '사과', true),
    heard(400, '주새'),
    failed(500, 'no-speech'),
    ended(501),
  ]
  const attempt = await press()
  await pass(600)
  expect(attempt.state).toMatchObject({ finalScore: 40, finalTranscript: '사과 주새', error: null })
})

test.each([
  ['client', 1],
  ['network', 0],
  ['no-speech', 0],
])('an error "%s" of the recogniser is reported %s times', async (code, times) => {
  const report = jest.spyOn(LoggerService, 'error').mockReturnValue()
  spoken.script = [started, failed(100, code), ended(101)]
  await press()
  await pass(2000)
  expect(report).toHaveBeenCalledTimes(times)
  report.mockRestore()
})

test('a lost connection is tried again once', async () => {
  spoken.script = [started, failed(100, 'network'), ended(101)]
  const attempt = await press()
  await pass(100)
  expect(attempt.state).toMatchObject({ isLoading: true, error: null, debugInfo: { attemptId: 1 } })
  await pass(500)
  expect(attempt.state).toMatchObject({ isListening: true, debugInfo: { attemptId: 1 } })
  await pass(200)
  expect(attempt.state).toMatchObject({ isListening: false, error: 'network' })
})

test.each([
  ['there is no recogniser', null, 'granted', 'resolved', 'speech-unavailable'],
  ['there is no microphone', [failed(20, 'audio-capture'), ended(21)], 'granted', 'audio-capture', null],
  ['the microphone is refused', [started], 'denied', 'Microphone permission required', null],
  ['it never starts', [], 'granted', 'waitForStart timeout', null],
] as const)('a start ends when %s', async (_, script, status, start, error) => {
  spoken.script = script && [...script]
  permission.now = permission.answer = { status, canAskAgain: false }
  const attempt = await press()
  await pass(3100)
  expect([attempt.outcome.start, attempt.state.error, attempt.state.isLoading]).toEqual([
    start,
    error ?? start,
    false,
  ])
})

test('pressed again during a stop, the old words stay with the old attempt', async () => {
  spoken.script = [started, heard(100, '사과')]
  const attempt = await press()
  await pass(300)
  act(() => void attempt.actions.stopAssessment())
  await pass(10)
  spoken.script = [started]
  act(() => void attempt.actions.startAssessment('네 저는'))
  await pass(500)
  expect(attempt.state).toMatchObject({
    isListening: true,
    finalScore: null,
    finalTranscript: '',
    partialTranscript: '',
  })
  await act(() => {
    const stopped = attempt.actions.stopAssessment()
    return jest.advanceTimersByTimeAsync(200).then(() => stopped)
  })
  expect(attempt.state).toMatchObject({ isListening: false, error: null, finalScore: null })
})

test('after a stop the attempt is judged as soon as the last words are there', async () => {
  spoken.script = [started, heard(300, '사과')]
  const attempt = await press()
  await pass(400)
  expect(attempt.state).toMatchObject({ isListening: true, isProcessing: false })
  act(() => void attempt.actions.stopAssessment())
  expect(attempt.state).toMatchObject({ isProcessing: true, finalScore: null })
  await pass(100)
  expect(attempt.state).toMatchObject({ isListening: false, isProcessing: false, finalScore: 40 })
})

test('a double tap begins an attempt and doesn’t end it', async () => {
  spoken.script = [started, heard(600, '사과 주세요')]
  const attempt = await press()
  await pass(100)
  act(() => void attempt.actions.stopAssessment())
  await pass(1000)
  expect(attempt.state.finalScore).toBe(100)
})

test('an attempt silences what plays, and nothing starts until it is over', async () => {
  const player = createQuietPlayer('model.mp3')
  await player.play()
  spoken.script = [started, heard(300, '사과 주세요', true), ended(400)]
  await press()
  expect(player.currentStatus.playing).toBe(false)
  await pass(100)
  await player.play()
  expect(player.currentStatus.playing).toBe(false)
  await pass(3000)
  await player.play()
  expect(player.currentStatus.playing).toBe(true)
})

test('a question that lies over the card ends the attempt, and another one may follow', async () => {
  spoken.script = [started, heard(300, '사과')]
  const attempt = await press()
  await pass(500)
  act(() => endListening())
  expect(attempt.state).toMatchObject({ isListening: false, finalScore: null, error: null })
  spoken.script = [started, heard(300, '사과 주세요', true), ended(400)]
  act(() => void attempt.actions.startAssessment('사과 주세요'))
  await pass(3000)
  expect(attempt.state.finalScore).toBe(100)
})
