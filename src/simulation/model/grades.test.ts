import {
  getAverageScore,
  getOverallGrade,
  getPromptPlaybackWindow,
  mapFeedbackToDisplayParts,
} from './grades'
import type { SimulationHistoryEntry } from './historyEntry'

const entry = (more: Partial<SimulationHistoryEntry>): SimulationHistoryEntry => ({
  segmentIndex: 0,
  startTime: 10,
  endTime: 16,
  prompt: { text: '네' },
  ...more,
})
const said = (score?: number) =>
  entry({
    selection: {
      text: '네',
      optionIndex: 1,
      pronunciationResult: score === undefined ? undefined : { score, wordFeedbacks: [] },
    },
  })

test.each([
  [[89, 90, undefined], 'simulation.excellent'],
  [[100, 0], 'simulation.keepGoing'],
  [[undefined], 'simulation.keepTrying'],
])('scores %j are graded %s', (scores, label) => {
  expect(getOverallGrade(getAverageScore(scores.map(said)).averageScore, (key) => key).label).toBe(label)
})

test.each<[Partial<SimulationHistoryEntry>, number, number]>([
  [{ speaker: 'ai', speakTime: 13 }, 10, 13],
  [{ speaker: 'ai', speakTime: 10 }, 10, 10.2],
  [{ speaker: 'ai' }, 10, 16],
  [{ speaker: 'user', speakTime: 13 }, 13, 16],
  [{ speaker: 'user', speakTime: 9 }, 10, 16],
])('the character’s line of %j is replayed', (more, startTime, endTime) => {
  expect(getPromptPlaybackWindow(entry(more))).toEqual({ startTime, endTime })
})

test('extra words and lone marks take no word’s colour', () => {
  const parts = mapFeedbackToDisplayParts('네 … 물 주세요!', [
    { word: '음', status: 'extra' },
    { word: '네', status: 'correct' },
    { word: '물', status: 'missing' },
  ])
  expect(parts.filter(({ status }) => status)).toEqual([
    { text: '네', status: 'correct' },
    { text: '물', status: 'missing' },
  ])
  expect(parts.map(({ text }) => text).join('')).toBe('네 … 물 주세요!')
})
