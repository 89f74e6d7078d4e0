import { isQAHarnessEnabled } from '@/core/buildEnv'
import { routeRootStackTarget } from '@/navigation/routerHrefs'
import { runQAScenarioById, runQAScenarioFromUrl } from './scenarioRunner'
import { applySessionBootstrap } from './sessionBootstrap'

jest.mock('@/core/buildEnv', () => ({
  ...jest.requireActual('@/core/buildEnv'),
  isQAHarnessEnabled: jest.fn(),
}))
jest.mock('@/core/wait', () => ({ wait: async () => {} }))
jest.mock('@/navigation/routerHrefs', () => ({ routeRootStackTarget: jest.fn() }))
jest.mock('./liveFixtures', () => ({ resolveHarnessScenarioRequest: async (request: unknown) => request }))
jest.mock('./sessionBootstrap', () => ({ applySessionBootstrap: jest.fn() }))

const steps: string[] = []
beforeEach(() => {
  steps.length = 0
  jest.mocked(isQAHarnessEnabled).mockReturnValue(true)
  jest.mocked(routeRootStackTarget).mockImplementation(() => void steps.push('open'))
  jest.mocked(applySessionBootstrap).mockImplementation(async ({ scenario }) => steps.push(scenario.id) > 0)
})

it('does nothing in another build', async () => {
  jest.mocked(isQAHarnessEnabled).mockReturnValue(false)
  await runQAScenarioFromUrl('dedevu://qa/smoke.login')
  await runQAScenarioById('smoke.login')
  expect(steps).toEqual([])
})

it('runs a link that arrives twice once, and another one after it', async () => {
  const run = (id: string) => runQAScenarioFromUrl(`dedevu://qa/${id}`)
  await Promise.all(['review.session', 'review.session', 'smoke.login'].map(run))
  await run('review.session')
  expect(steps).toEqual(['review.session', 'open', 'smoke.login', 'open', 'review.session', 'open'])
})
