import { act, fireEvent, render, screen } from '@testing-library/react'
import { BackHandler } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { players } from '@/platform/audio/fake'
import { permission } from '@/platform/audioRecording/fake'
import { spoken } from '@/platform/speechRecognition/fake'
import type { TimedSpeechEvent } from '@/platform/speechRecognition/types'
import {
  VideoSimulationPronunciationModal,
  type VideoSimulationPronunciationModalProps,
} from './VideoSimulationPronunciationModal'
import '@/core/i18n'

jest.mock('@/platform/speechRecognition', () => require('@/platform/speechRecognition/fake'))
jest.mock('@/platform/audioRecording', () => require('@/platform/audioRecording/fake'))
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove() {} })
  players.length = 0
  spoken.script = 'right'
  permission.now = permission.answer = { status: 'granted', canAskAgain: true }
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const press = async (id: string) => {
  fireEvent.click(screen.getByTestId(id))
  await pass(0)
}
const isEnabled = (id: string) => screen.getByTestId(id).getAttribute('aria-disabled') !== 'true'
const record = 'btn-simulation-pronunciation-record'

/** A room where somebody always speaks. */
const chatter: TimedSpeechEvent[] = Array.from({ length: 60 }, (_, place) => ({
  at: 200 + place * 500,
  event: { type: 'result', transcript: `사과 ${'소리 '.repeat(place + 1)}`, isFinal: false },
}))

const metrics = {
  frame: { x: 0, y: 0, width: 393, height: 852 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}

async function open(more: Partial<VideoSimulationPronunciationModalProps> = {}) {
  const calls: string[] = []
  const note = (name: string) => () => void calls.push(name)
  const props: VideoSimulationPronunciationModalProps = {
    visible: true,
    koreanText: '사과 주세요',
    preloadedAudioUrl: 'sample.mp3',
    onClose: note('close'),
    onContinue: note('continue'),
    onPauseVideo: note('pause'),
    onResumeVideo: note('resume'),
    onPronunciationComplete: ({ score }) => void calls.push(`complete ${score}`),
    ...more,
  }
  const draw = (changes: typeof more) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <VideoSimulationPronunciationModal {...props} {...changes} />
    </SafeAreaProvider>
  )
  const { rerender, unmount } = render(draw({}))
  await pass(100)
  return { calls, unmount, update: (changes: typeof more) => rerender(draw(changes)) }
}
/** The sample is the first player of the practice that plays it. */
const sample = () => players.find((player) => player.source === 'sample.mp3')!

test('heard, said, and on to the next line by itself, once', async () => {
  const { calls } = await open()
  expect([sample().status.playing, isEnabled(record)]).toEqual([true, false])
  sample().finish()
  await pass(100)
  await press(record)
  await pass(1000)
  expect(screen.queryByTestId('btn-simulation-pronunciation-skip')).toBeNull()
  await pass(3500)
  await pass(3000)
  expect(calls).toEqual(['pause', 'complete 100', 'continue'])
})

test('a sample that never starts holds nobody up, and can be asked for again after an attempt', async () => {
  spoken.script = 'wrong'
  await open()
  sample().status = { ...sample().status, playing: false }
  await pass(2000)
  expect(isEnabled(record)).toBe(true)
  await press(record)
  await pass(4500)
  const before = sample().calls.length
  await press('btn-simulation-pronunciation-reference-replay')
  await pass(200)
  expect(sample().calls.slice(before)).toContain('play')
})

test('the slow button that a hint points to plays at once, in place of the sample', async () => {
  await open({ preloadedSlowAudioUrl: 'slow.mp3', coachHintText: 'Tap the turtle' })
  expect(sample().status.playing).toBe(true)
  await press('btn-simulation-pronunciation-reference-slow-replay')
  await pass(100)
  expect(players.filter(({ status }) => status.playing).map(({ source }) => source)).toEqual(['slow.mp3'])
})

test('a new speed plays the sample again, but not into the recording', async () => {
  const { update } = await open()
  const plays = () => sample().calls.filter((call) => call === 'replace').length
  sample().finish()
  await pass(100)
  update({ playbackSpeed: 0.75 })
  await pass(100)
  expect(plays()).toBe(2)
  sample().finish()
  await pass(100)
  await press(record)
  await pass(400)
  update({ playbackSpeed: 1 })
  await pass(4500)
  expect(plays()).toBe(2)
})

test.each([
  ['closed while it listens', 'granted', 400],
  ['closed while the microphone is asked for', 'undetermined', 0],
] as const)('%s, the video goes on and nothing listens', async (_, status, ms) => {
  permission.now = { status, canAskAgain: true }
  const { calls, unmount } = await open({ preloadedAudioUrl: undefined })
  await press(record)
  await pass(ms)
  unmount()
  await pass(2000)
  expect(calls.filter((call) => call === 'pause')).toHaveLength(
    calls.filter((call) => call === 'resume').length,
  )
})

test('a second press ends an attempt once its first moment is over', async () => {
  spoken.script = [{ at: 10, event: { type: 'start' } }, ...chatter]
  await open({ preloadedAudioUrl: undefined })
  await press(record)
  await pass(700)
  await press(record)
  await pass(200)
  expect(screen.getByTestId(record).getAttribute('aria-label')).toBe('Stop recording')
  await pass(300)
  await press(record)
  await pass(200)
  expect(screen.getByTestId('simulation-pronunciation-result').textContent).toBe('Try it again!score: 40')
})

test('"Close" leaves the microphone’s card, not the practice', async () => {
  permission.now = permission.answer = { status: 'denied', canAskAgain: false }
  const { calls } = await open({ preloadedAudioUrl: undefined })
  await press(record)
  await press('btn-pronunciation-permission-close')
  expect(screen.queryByTestId('btn-pronunciation-permission-close')).toBeNull()
  expect(isEnabled(record)).toBe(true)
  expect(calls).toEqual([])
})

test('without a recogniser the practice says so and leads on', async () => {
  spoken.script = null
  const { calls } = await open({ preloadedAudioUrl: undefined })
  expect(screen.getByTestId('pronunciation-note').textContent).toContain("can't turn speech into text")
  await press('btn-simulation-pronunciation-skip')
  await pass(100)
  expect(calls).toEqual(['continue'])
})

test('another line is another practice', async () => {
  spoken.script = 'wrong'
  const numbers: string[] = []
  const place = {
    videoId: 'v',
    segmentIndex: 1,
    optionIndex: 1,
    preloadedAudioUrl: undefined,
    shouldAutoPlaySampleAudio: false,
  }
  const onAttemptComplete: VideoSimulationPronunciationModalProps['onAttemptComplete'] = (attempt) =>
    void numbers.push(`${attempt.koreanText} ${attempt.attemptNumber}`)
  const { update } = await open({ ...place, onAttemptComplete })
  for (const step of [record, record]) {
    await press(step)
    await pass(4500)
  }
  await press(record)
  await pass(4500)
  update({ ...place, onAttemptComplete, koreanText: '네 좋아요' })
  await pass(300)
  await press(record)
  await pass(4500)
  expect(numbers).toEqual(['사과 주세요 1', '사과 주세요 2', '네 좋아요 1'])
})
