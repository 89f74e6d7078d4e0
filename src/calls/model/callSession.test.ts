import { FALLBACK_CALL_DEMO_SCRIPT as script } from './callScript'
import { advanceCall, type CallCommand, type CallEvent, type Hearing, newCallSession } from './callSession'

const waited: CallEvent = { type: 'waited', now: 0 }
const microphone: CallEvent = { type: 'microphone' }
const skip: CallEvent = { type: 'skip' }
const choose: CallEvent = { type: 'choose', index: 1 }
const loaded: CallEvent = { type: 'loaded', script, now: 1000 }
const heard = (hearing: Partial<Hearing>, attempt = 1): CallEvent => ({
  type: 'hearing',
  attempt,
  ...{ isBusy: false, hasFailed: false, text: '좋아요', score: null, ...hearing },
})
const LISTENING = [loaded, waited, waited, choose, microphone]

function run(...events: CallEvent[]) {
  let step = { state: newCallSession, commands: [] as CallCommand[] }
  const all: CallCommand[] = []
  for (const event of events) {
    step = advanceCall(step.state, event)
    all.push(...step.commands)
  }
  return { ...step, all }
}

test('a whole call plays each line and answer from its own file, and completes once', () => {
  const turn = [waited, waited, choose, skip, waited]
  const { state, all } = run(
    loaded,
    ...turn,
    ...turn,
    ...turn.slice(0, -1),
    { type: 'waited', now: 62_200 },
    waited,
  )
  expect(
    all.flatMap((command) => (command.type === 'play' ? command.audioUrl.split('/today/')[1] : [])),
  ).toEqual([
    'ai-01.mp3',
    'user-01-a1-b.mp3',
    'ai-02.mp3',
    'user-02-a1-b.mp3',
    'ai-03.mp3',
    'user-03-a1-b.mp3',
  ])
  expect(all.flatMap((command) => (command.type === 'wait' ? command.ms : [])).slice(0, 3)).toEqual([
    700, 3750, 400,
  ])
  expect(all.filter(({ type }) => type === 'ended' || type === 'verdict')).toEqual([
    { type: 'ended', isCompleted: true },
  ])
  expect(state).toMatchObject({ phase: 'ended', completedCount: 3, durationSeconds: 62 })
})

test.each<[string, CallEvent[], (boolean | undefined)[], 'listening' | 'chosen' | 'next']>([
  ['80 is right', [heard({ score: 80 })], [true], 'next'],
  ['79 is wrong', [heard({ score: 79 })], [false], 'next'],
  ['words without a score wait', [heard({})], [], 'listening'],
  ['the score that comes late decides', [heard({}), heard({ score: 95 })], [true], 'next'],
  ['a recogniser that starts again is waited for', [heard({ isBusy: true, text: '' })], [], 'listening'],
  ['silence', [heard({ text: ' ' })], [], 'chosen'],
  ['an error after some words', [heard({ hasFailed: true })], [], 'chosen'],
  ['a skip and a score make one answer', [skip, heard({ score: 90 })], [undefined], 'next'],
  ['an earlier attempt', [heard({ text: '' }), microphone, heard({ score: 90 })], [], 'listening'],
])('speaking: %s', (_, events, verdicts, where) => {
  const { state } = run(...LISTENING, ...events)
  expect(state.messages.filter(({ role }) => role === 'user').map(({ isCorrect }) => isCorrect)).toEqual(
    verdicts,
  )
  expect(state.attempt !== null ? 'listening' : state.selected === 1 ? 'chosen' : 'next').toBe(where)
})

test('the line stops before the microphone opens, and none starts while it is open', () => {
  expect(run(...LISTENING).commands.map(({ type }) => type)).toEqual(['silence', 'listen'])
  expect(run(...LISTENING, { type: 'choose', index: 0 }).commands).toEqual([])
  expect(run(...LISTENING, { type: 'replay', audioUrl: 'line' }).commands).toEqual([])
  expect(run(loaded, waited, waited, microphone).commands).toEqual([])
})

test.each([1, 2, 3, 4, 5])('hanging up after %i steps ends everything for good', (count) => {
  const before = [...LISTENING.slice(0, count), { type: 'hangUp', now: 2000 } as const]
  const ended = run(...before)
  expect(ended.commands).toEqual([
    { type: 'stopWaiting' },
    { type: 'dropListening' },
    { type: 'silence' },
    { type: 'ended', isCompleted: false },
  ])
  const later = run(...before, ...LISTENING, heard({ score: 90 }), skip, { type: 'hangUp', now: 9000 })
  expect([later.state, later.all]).toEqual([ended.state, ended.all])
})

test('nothing plays once the day has had its call', () => {
  expect(run({ type: 'limit' }, { type: 'limit' }, loaded, waited).all).toEqual([{ type: 'limitShown' }])
})
