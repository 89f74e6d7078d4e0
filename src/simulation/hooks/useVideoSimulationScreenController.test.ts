import { renderHook, waitFor } from '@testing-library/react'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import type { SimulationStep } from '../model/simulationRun'
import type { ScreenCommand } from '../services/simulationRunner'
import { useVideoSimulationScreenController } from './useVideoSimulationScreenController'

const mockClose = jest.fn()
const mockKeepEnding = jest.fn()
const mockRun = { exit: null as string | null, perform: (_command: ScreenCommand, _state: object) => {} }
jest.mock('expo-router', () => ({}))
jest.mock('@/learner/useAuth', () => ({ useCurrentAnonymousUser: () => true }))
jest.mock('@/navigation/useBackFromLoneScreen', () => ({ useBackFromLoneScreen() {} }))
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
jest.mock('./useSimulationNavigation', () => ({
  useSimulationNavigation: () => ({ handleClose: mockClose, keepEnding: mockKeepEnding }),
}))
jest.mock('./useSimulationRun', () => ({
  useSimulationRun(begin: () => SimulationStep, perform: typeof mockRun.perform) {
    mockRun.perform = perform
    return { state: { ...begin().state, exit: mockRun.exit }, projector: { setSpeed() {} } }
  },
}))

const navigation = { getState: () => undefined } as unknown as LegacyNavigation
const open = (params: object) =>
  renderHook(() => useVideoSimulationScreenController({ videoId: 'cafe', ...params }, navigation, 'opening'))

test('a newcomer who closes the first run isn’t led back into it', async () => {
  const pendingContinuation = { type: 'auth_route', params: { screen: 'Explore' } } as const
  await OnboardingSessionService.updateSession({ pendingContinuation })
  const pending: unknown[] = []
  mockClose.mockImplementation(async () =>
    pending.push((await OnboardingSessionService.getSession()).pendingContinuation),
  )
  mockRun.exit = 'close'
  open({ onboardingExitTarget: { startStep: 3 } })
  await waitFor(() => expect(pending).toEqual([null]))
})

test('the ending takes along the last step, which the screen hasn’t drawn yet', () => {
  mockRun.exit = null
  const { state } = open({}).result.current
  const last = { currentSegmentIndex: 4, selectedTeachingIndexes: [4] }
  mockRun.perform({ type: 'keepEnding' }, { ...state, ...last })
  expect(mockKeepEnding.mock.calls[0]?.[0]).toMatchObject(last)
})
