/*
 * Runs the pronunciation modal against fake speech, recording and audio modules and checks what
 * the learner sees and what the caller is told. A test picks a script for the fake recogniser,
 * `open` renders the embedded variant and returns a log of callbacks, and `press` and `pass` then
 * drive the buttons and the clock. Time is fake throughout, so results, waits and automatic
 * closing arrive only as a test advances it. The tests with a card of the day set different dates,
 * because they run in one module where an earlier test has already closed that card.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { BackHandler } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { permission } from '@/platform/audioRecording/fake'
import { spoken } from '@/platform/speechRecognition/fake'
import {
  PronunciationAssessmentModal,
  type PronunciationAssessmentModalProps,
} from './PronunciationAssessmentModal'
import { registerPracticeAddOns } from './practiceAddOns'
import '@/core/i18n'

// The factory hands the component the same module instance that this test imports, so setting
// `spoken.script` or `permission` here changes what the component meets.
jest.mock('@/platform/speechRecognition', () => require('@/platform/speechRecognition/fake'))
jest.mock('@/platform/audioRecording', () => require('@/platform/audioRecording/fake'))
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
/**
 * Jest lifts `jest.mock` above the imports and lets a factory refer to an outer variable only if
 * its name begins with "mock". The variable is read inside `getInstance`, thus not before this
 * line has run.
 */
const mockRecord = jest.fn(async () => {})
jest.mock('@/learner/streakService', () => ({
  StreakService: { getInstance: () => ({ recordPronunciationActivity: mockRecord }) },
}))
jest.mock('@/learner/useResolvedAuthUserId', () => ({ useResolvedAuthUserId: () => 'mina' }))

// The fake clock also replaces `Date`, and it starts again from the real time for each test. That
// is why tests can choose their day with `setSystemTime`.
beforeEach(() => {
  jest.useFakeTimers()
  mockRecord.mockClear()
  jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove() {} })
  permission.now = permission.answer = { status: 'granted', canAskAgain: true }
})
afterEach(() => {
  jest.useRealTimers()
  // The registration outlives a test; without this the card would also appear in later tests that
  // open a lesson.
  registerPracticeAddOns({ DailyPopup: undefined })
})

const metrics = {
  frame: { x: 0, y: 0, width: 393, height: 852 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}
/**
 * The async variant lets promises settle between timers, and `act` applies the state updates they
 * cause before the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const press = async (id: string) => {
  fireEvent.click(screen.getByTestId(id))
  // No time passes, but promises begun by the press get to settle.
  await pass(0)
}

/**
 * The returned array is live: callbacks go on adding to it after `open` has returned, so its order
 * is the order of the calls. `more` is spread last and can replace the defaults.
 */
async function open(script: typeof spoken.script, more: Partial<PronunciationAssessmentModalProps> = {}) {
  // Set before rendering, because with `autoStart` an attempt begins without a press.
  spoken.script = script
  const calls: string[] = []
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <PronunciationAssessmentModal
        visible
        variant="embedded"
        koreanText="사과 주세요"
        onClose={() => void calls.push('close')}
        onContinue={() => void calls.push('continue')}
        onResult={({ score }) => void calls.push(`result ${score}`)}
        {...more}
      />
    </SafeAreaProvider>,
  )
  await pass(100)
  return calls
}

test('it starts by itself, reports one result, counts for the day and closes', async () => {
  const calls = await open('right', { autoStart: true, autoCloseOnSuccess: true })
  // Long enough for the result, too short for the 1.5 seconds that auto close adds after it. The
  // next wait covers those, and `close` must come before `continue`.
  await pass(2500)
  expect(calls).toEqual(['result 100'])
  expect(mockRecord).toHaveBeenCalledWith('mina')
  await pass(3000)
  expect(calls).toEqual(['result 100', 'close', 'continue'])
})

/**
 * Nothing but a close button, so a test decides when `onClose` is called.
 */
const Card = ({ onClose }: { onClose: () => void }) => (
  <button type="button" data-testid="card" onClick={onClose} />
)

test('it waits until the card of the day is closed', async () => {
  registerPracticeAddOns({ DailyPopup: Card })
  const calls = await open('right', { autoStart: true, context: 'lesson' })
  // Twice the time that a right answer needs after the card is closed, so an empty log shows that
  // the start was held back.
  await pass(5000)
  expect(calls).toEqual([])
  await press('card')
  await pass(2500)
  expect(calls).toEqual(['result 100'])
})

test('the first press on the microphone closes the card of the day, the second speaks', async () => {
  // One day (86,400,000 ms) later, since the card was already closed once for today in the test
  // before.
  jest.setSystemTime(Date.now() + 86_400_000)
  registerPracticeAddOns({ DailyPopup: Card })
  const calls = await open('right', { context: 'lesson' })
  expect(screen.queryByText('Tap to speak')).toBeNull()
  await press('btn-pronunciation-record')
  // `getByText` throws when nothing matches, so this line is itself a check.
  screen.getByText('Tap to speak')
  // A press that also began an attempt would have logged a result by now.
  await pass(5000)
  expect([screen.queryByTestId('card'), calls]).toEqual([null, []])
  await press('btn-pronunciation-record')
  await pass(2500)
  expect(calls).toEqual(['result 100'])
})

// Silence reports a null score and keeps the button for another try. The wrong answer scores 0,
// which is a score all the same, so the button goes away.
test('one attempt means one score: silence leaves it, a score uses it up', async () => {
  const calls = await open('silent', { singleAttempt: true })
  await press('btn-pronunciation-record')
  await pass(15_500)
  expect(screen.getByTestId('pronunciation-note').textContent).toContain("didn't hear")
  spoken.script = 'wrong'
  await press('btn-pronunciation-record')
  await pass(5000)
  expect(calls).toEqual(['result null', 'result 0'])
  expect(screen.queryByTestId('btn-pronunciation-record')).toBeNull()
})

test('a replay clears the attempt, and nothing is recorded until it is over', async () => {
  // The passage lasts 5 − 3.2 = 1.8 seconds. The handler resolves at once, so what keeps the
  // button blocked is this length: still disabled after 1700 ms, free after 1900 ms.
  const replay = { handler: jest.fn(async () => {}), startTime: 3.2, endTime: 5 }
  const calls = await open('wrong', { onReplay: replay })
  await press('btn-pronunciation-record')
  await pass(5000)
  await press('btn-pronunciation-replay')
  expect(replay.handler).toHaveBeenCalledWith(3.2, 5)
  expect(screen.queryByTestId('pronunciation-result-transcript')).toBeNull()
  const isDisabled = () =>
    screen.getByTestId('btn-pronunciation-record').getAttribute('aria-disabled') === 'true'
  await pass(1700)
  expect(isDisabled()).toBe(true)
  await pass(200)
  expect(isDisabled()).toBe(false)
  // The replay itself adds no result to the one from the attempt.
  expect(calls).toEqual(['result 0'])
})

test('on a lesson’s card one button plays its recording', async () => {
  const onRetry = jest.fn()
  await open('right', { onRetry, context: 'lesson' })
  expect(screen.queryByTestId('btn-pronunciation-replay')).toBeNull()
  await press('btn-pronunciation-play-example')
  expect(onRetry).toHaveBeenCalledTimes(1)
})

// `permission` says granted here, so the refusal comes from the recogniser's `not-allowed` event
// alone, 300 ms into the script.
test('refused the microphone in the middle of an attempt, the recogniser leads to where it can be allowed', async () => {
  await open([
    { at: 10, event: { type: 'start' } },
    { at: 300, event: { type: 'error', code: 'not-allowed', message: '' } },
    { at: 301, event: { type: 'end' } },
  ])
  await press('btn-pronunciation-record')
  await pass(500)
  expect(screen.getByRole('dialog').textContent).toContain('in Settings')
  spoken.script = 'right'
  await press('btn-pronunciation-permission')
  expect(screen.queryByRole('dialog')).toBeNull()
  await press('btn-pronunciation-record')
  await pass(2500)
  expect(screen.queryByTestId('pronunciation-note')).toBeNull()
})

// A null script means no recogniser. The note and the way on must be reachable although a card is
// registered, and skipping must not count as practice for the day. Two days ahead is a date that
// neither of the other card tests has used.
test('without a recogniser the way on is there from the start, also in the first practice of a day', async () => {
  jest.setSystemTime(Date.now() + 2 * 86_400_000)
  registerPracticeAddOns({ DailyPopup: Card })
  const calls = await open(null, { onSkip: undefined, context: 'lesson' })
  expect(screen.getByTestId('pronunciation-note').textContent).toContain("can't turn speech into text")
  await press('btn-pronunciation-assessment-skip')
  expect(calls).toEqual(['close', 'continue'])
  expect(mockRecord).not.toHaveBeenCalled()
})

// Both rows replay the same `network` error; only `navigator.onLine` decides which explanation
// appears.
test.each([
  [false, 'needs a connection'],
  // Some browsers have a recogniser, but not the service behind it.
  [true, "didn't work this time"],
])('a recogniser that reaches nobody, online: %s', async (isOnline, reason) => {
  const onLine = jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline)
  await open([
    { at: 10, event: { type: 'start' } },
    { at: 20, event: { type: 'error', code: 'network', message: '' } },
    { at: 21, event: { type: 'end' } },
  ])
  await press('btn-pronunciation-record')
  await pass(1000)
  expect(screen.getByTestId('pronunciation-note').textContent).toContain(reason)
  onLine.mockRestore()
})
