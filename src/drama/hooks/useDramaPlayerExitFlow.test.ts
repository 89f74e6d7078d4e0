import { act, renderHook } from '@testing-library/react'
import { createDramaTracking } from '../services/dramaTracking'
import { useDramaPlayerExitFlow } from './useDramaPlayerExitFlow'
import type { EpisodeReports } from './useEpisodeReports'
import type { EpisodeRun } from './useEpisodeRun'

let mockComeBack = () => {}
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => {
    mockComeBack = effect
  },
}))

test('whoever comes back from the signup gate finds the episode uncovered', () => {
  const send = jest.fn()
  const run = { state: { activeEpisodeId: 'e1' }, read: () => ({}), send } as unknown as EpisodeRun
  const reports = { describeExit: () => ({}) } as unknown as EpisodeReports
  const tracking = createDramaTracking({ routeMode: 'episode', entrySource: 'onboarding', locale: 'en' })
  const onLeave = jest.fn()
  const { result } = renderHook(() => useDramaPlayerExitFlow(run, reports, tracking, onLeave))
  act(() => result.current.requestExitPlayer())
  act(() => result.current.closeConfirm.onQuit())
  act(() => result.current.exitSurvey.onSkip())
  expect(onLeave).toHaveBeenCalledTimes(1)
  expect(send).toHaveBeenLastCalledWith({ type: 'pause' })
  act(() => mockComeBack())
  expect(result.current.isExiting).toBe(false)
  expect(send).toHaveBeenLastCalledWith({ type: 'cover', cover: 'exit', isOn: false })
})
