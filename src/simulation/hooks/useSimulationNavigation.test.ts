/*
 * Checks that each visit records its outcome and moves the learner at most once, whichever way out
 * is taken. The services are mocked to write into two lists, one of records and one of moves, and
 * the tests compare those lists after calling handlers, sending the app to the background or
 * unmounting.
 */
import { act, renderHook } from '@testing-library/react'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import type { RunReport } from '../model/waysOut'
import { useSimulationNavigation } from './useSimulationNavigation'

/**
 * Jest lets a hoisted mock factory use outer variables only if their names begin with `mock`.
 */
const mockKept: string[] = []
const mockMoves: string[] = []
let mockEnd = (_: object) => {}
let mockTellAppState = (_: string) => {}

jest.mock('@/core/useAppStore', () => ({ useAppStore: () => 'mina' }))
jest.mock('@/platform/appState', () => ({
  appState: {
    on: (listener: typeof mockTellAppState) => {
      mockTellAppState = listener
      return () => {
        mockTellAppState = () => {}
      }
    },
  },
}))
jest.mock('@/streaks/useStreakBefore', () => ({ useStreakBefore: () => () => null }))
jest.mock('../services/runProgress', () => ({
  recordEnd: () => mockKept.push('end'),
  recordPlace: async () => mockKept.push('place'),
  recordFinishedTeaching: async () => mockKept.push('teaching'),
}))
jest.mock('../services/endRun', () => ({
  takeWayOut: () => mockMoves.push('moved'),
  endRun: () =>
    new Promise((resolve) => {
      // Keeps the promise of `endRun` open, so a test decides when the end is settled and what
      // happens before it.
      mockEnd = resolve
    }),
}))

const run: RunReport = {
  metadata: null,
  history: [],
  videoUrl: 'film',
  separatedAudioUrl: null,
  currentSegmentIndex: 0,
  selectedTeachingIndexes: [],
}

function open() {
  // The lists are shared by all tests and are emptied here, so each `open` starts a fresh count.
  mockKept.length = 0
  mockMoves.length = 0
  const navigation = { getState: () => undefined } as unknown as LegacyNavigation
  const params = { videoId: 'cafe' }
  const { result, unmount } = renderHook(() => useSimulationNavigation({ navigation, params, run }))
  return {
    ways: result.current,
    async remove() {
      unmount()
      // The hook puts off its check for leaving by one microtask after the unmount; this lets it
      // run.
      await Promise.resolve()
    },
  }
}
const end = () => act(async () => mockEnd({ step: 'back' }))

test('whoever leaves in the middle keeps the place, once, and is moved once', async () => {
  const { ways, remove } = open()
  ways.handleClose()
  ways.handleClose()
  ways.handleEndSimulation()
  mockTellAppState('background')
  await remove()
  // The first close uses up the only exit, so the second close, the end, the background and the
  // unmount add nothing.
  expect(mockMoves).toHaveLength(1)
  expect(mockKept).toEqual(['place'])
})

test('the system’s back and an app that is put away keep the place too', async () => {
  const { remove } = open()
  mockTellAppState('background')
  expect(mockKept).toEqual(['place'])
  await remove()
  expect(mockMoves).toEqual([])
  // Going to the background isn't an exit, so the later unmount records the place again. It moves
  // nobody, since the system has done so.
  expect(mockKept).toEqual(['place', 'place'])
})

test('after the end no place is kept over it, however the learner leaves', async () => {
  const { ways, remove } = open()
  ways.keepEnding(run)
  mockTellAppState('background')
  await remove()
  expect(mockKept).toEqual(['end'])
})

test('an end that was kept before a reload isn’t counted again', () => {
  const { ways } = open()
  ways.keepEnding(run, true)
  // Neither the end nor a finished teaching is recorded, because the flag is set even for an end
  // kept earlier.
  ways.handleEndSimulation()
  expect(mockKept).toEqual([])
})

test('the end leads on, but doesn’t move somebody who has left meanwhile', async () => {
  const stayed = open()
  stayed.ways.handleEndSimulation()
  await end()
  expect(mockMoves).toEqual(['moved'])

  const left = open()
  left.ways.handleEndSimulation()
  await left.remove()
  await end()
  // Opening the second screen has emptied the list, so this speaks of that screen alone.
  expect(mockMoves).toEqual([])
})
