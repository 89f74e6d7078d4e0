import {
  INITIAL_SUBTITLES,
  type SubtitleCommand,
  type SubtitleEvent,
  stepSubtitles,
} from './subtitleController'
import { getJumpTarget, type SubtitleEntry } from './subtitles'

const word = (text: string, startTime: number, endTime: number) => ({
  word: text,
  roman: '',
  startTime,
  endTime,
})
const lines: SubtitleEntry[] = [
  {
    text: '아이스 커피 주세요',
    startTime: 1,
    endTime: 4,
    wordTimings: [word('아이스', 1.2, 2), word('커피', 2.2, 3), word('주세요', 3, 4)],
  },
  { text: '네', startTime: 4, endTime: 5 },
  { text: '여기요', startTime: 7, endTime: 8 },
]

const time = (seconds: number): SubtitleEvent => ({ type: 'time', seconds })
const touch = (index: number): SubtitleEvent => ({ type: 'touch', index })
const move = (index: number): SubtitleEvent => ({ type: 'move', index })
const sought = (id: number): SubtitleEvent => ({ type: 'sought', id })
const release: SubtitleEvent = { type: 'release' }

function run(...events: SubtitleEvent[]) {
  let state = INITIAL_SUBTITLES
  const seeks: SubtitleCommand['seconds'][] = []
  for (const event of events) {
    const step = stepSubtitles(state, event, lines)
    state = step.state
    seeks.push(...step.commands.map(({ seconds }) => seconds))
  }
  return { ...state, seeks }
}

test.each([
  ['before the first line', [0.5], undefined, -1],
  ['before its first word', [1.1], '아이스 커피 주세요', -1],
  ['between two words', [2.1], '아이스 커피 주세요', 0],
  ['at the end of a line', [3.9, 4], '네', 0],
  ['in a gap', [4.5, 6], '네', 0],
  ['after the last line', [7.5, 8], undefined, -1],
])('the line and its spoken word %s', (_name, times, text, spokenIndex) => {
  const state = run(...times.map(time))
  expect([state.line?.text, state.spokenIndex]).toEqual([text, spokenIndex])
})

test('a time that changes nothing draws nothing', () => {
  const { state } = stepSubtitles(INITIAL_SUBTITLES, time(1.3), lines)
  expect(stepSubtitles(state, time(1.4), lines).state).toBe(state)
})

test('a word plays when the player is there and the finger is gone, up to its end in the clip', () => {
  expect(run(time(1), touch(1), sought(1))).toMatchObject({ isPaused: true, seeks: [2.2] })
  expect(run(time(3.5), touch(1), release, time(3.5))).toMatchObject({ isPaused: true, passage: { id: 1 } })
  const playing = [time(3.5), touch(1), release, sought(1)]
  expect(run(...playing, time(2.9))).toMatchObject({ isPaused: false, seeks: [2.2] })
  expect(run(...playing, time(2.96))).toMatchObject({ isPaused: true, selection: { from: 1, to: 1 } })
})

test('what arrives late for an earlier word neither starts nor stops the next', () => {
  const twoTaps = [time(1), touch(0), release, touch(2), release]
  expect(run(...twoTaps, sought(1)).isPaused).toBe(true)
  expect(run(...twoTaps, sought(2), { type: 'stalled', id: 1 }, time(3.5)).isPaused).toBe(false)
  expect(run(...twoTaps, sought(2), { type: 'stalled', id: 2 }).isPaused).toBe(true)
})

test.each([
  ['forwards', [touch(0), move(2)], { from: 0, to: 2 }, [1.2], 4],
  ['backwards', [touch(2), move(1)], { from: 1, to: 2 }, [3, 2.2], 4],
  ['off the words', [touch(0), move(2), move(-1)], { from: 0, to: 0 }, [1.2], 2],
])('a drag %s', (_name, drag, selection, seeks, endTime) => {
  expect(run(time(1), ...drag, release)).toMatchObject({ selection, seeks, passage: { endTime } })
})

test('the last word keeps its line though the player runs into the next; playing on drops the choice', () => {
  const played = [time(1), touch(2), release, sought(1), time(4.02), time(4.03)]
  expect(run(...played)).toMatchObject({ line: lines[0], isPaused: true })
  expect(run(...played, { type: 'resume' }, time(4.05))).toMatchObject({ line: lines[1], selection: null })
})

test('the practice takes the chosen words, or else all, and can hear them again', () => {
  expect(run(time(1), { type: 'speak' })).toMatchObject({ practice: { from: 0, to: 2 }, isPaused: true })
  const replayed = [time(1), touch(1), release, { type: 'speak' }, { type: 'replay' }, sought(2)] as const
  expect(run(...replayed)).toMatchObject({ practice: { from: 1, to: 1 }, isPaused: false, seeks: [2.2, 2.2] })
  expect(run(...replayed, time(3))).toMatchObject({ practice: { from: 1, to: 1 }, isPaused: true })
})

test('the end of the clip starts it again, but ends a word that reaches there', () => {
  expect(run(time(7.5), { type: 'ended' })).toMatchObject({ isPaused: false, seeks: [0] })
  expect(run(time(7.5), touch(0), release, sought(1), { type: 'ended' })).toMatchObject({
    isPaused: true,
    seeks: [7],
  })
})

test.each([
  [2, 'backward', 0],
  [4.5, 'backward', 1],
  [6, 'backward', 5],
  [0, 'forward', 1],
  [4.5, 'forward', 7],
  [7.5, 'forward', 7.5],
] as const)('from %s s a jump %s leads to %s s', (from, direction, to) => {
  expect(getJumpTarget(lines, from, direction)).toBe(to)
})
