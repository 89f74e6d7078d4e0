/*
 * Mounts the hook with a run in its second segment and reads the stored place back, as a reloaded
 * page would, before and after the screen is left.
 */
import { renderHook } from '@testing-library/react'
import type { SimulationState } from '../model/simulationState'
import { readRunPlace, useRunPlace } from './useRunPlace'

const visit = { segmentIndex: 0, startTime: 0, endTime: 1, prompt: { text: '안녕' } }
const state = {
  metadata: {},
  simulationPhase: 'active',
  currentSegmentIndex: 1,
  history: [visit, { ...visit, segmentIndex: 1 }],
  selectedTeachingIndexes: [],
  rules: {},
} as unknown as SimulationState

test('a place is there after a reload, for that opening only, and gone when the learner has left', () => {
  const { unmount } = renderHook(() => useRunPlace('first', state))
  // Only the first visit is kept in `history`; the last entry is the segment being played, which
  // `segmentIndex` already names.
  expect(readRunPlace('first')).toMatchObject({ segmentIndex: 1, history: [visit] })
  expect(readRunPlace('second')).toBeUndefined()
  unmount()
  expect(readRunPlace('first')).toBeUndefined()
})
