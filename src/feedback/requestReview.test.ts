const mockStore = { available: jest.fn(), request: jest.fn() }
jest.mock('@/platform/storeReview', () => ({ storeReview: mockStore }))
jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))

const WEEK = 604_800_000

/** A new run of the app on the same device. */
function startApp() {
  jest.resetModules()
  const { requestReview } = require('./requestReview') as typeof import('./requestReview')
  const { recorded } = require('@/platform/analytics/fake') as typeof import('@/platform/analytics/fake')
  return { recorded, ask: async () => (await requestReview({ type: 'right', timestamp: Date.now() })).reason }
}

beforeEach(() => {
  jest.useFakeTimers()
  localStorage.clear()
  mockStore.available.mockReset().mockResolvedValue(true)
  mockStore.request.mockReset().mockResolvedValue(undefined)
})

test.each([
  ['the same', 0, 'already_prompted_session'],
  ['the same', 2 * WEEK, 'already_prompted_session'],
  ['a new', WEEK - 1, 'cooldown_active'],
  ['a new', WEEK, 'prompted'],
])('in %s run, %i ms after a prompt: %s', async (run, later, reason) => {
  const first = startApp()
  await first.ask()
  jest.advanceTimersByTime(later)
  expect(await (run === 'a new' ? startApp() : first).ask()).toBe(reason)
  expect(mockStore.request).toHaveBeenCalledTimes(reason === 'prompted' ? 2 : 1)
})

test('two right answers at once bring one prompt, and both are reported', async () => {
  const { ask, recorded } = startApp()
  await Promise.all([ask(), ask()])
  const history = { trigger_type: 'right', days_since_last_prompt: 0, total_prompt_count: 1 }
  const shown = { ...history, prompted: true, session_shown: false }
  const skipped = { ...history, prompted: false, session_shown: true }
  expect(recorded.events).toEqual([
    { event: 'review_flow:trigger_attempt', properties: { ...shown, can_show: true } },
    { event: 'review_flow:prompt_view', properties: shown },
    { event: 'review_flow:trigger_attempt', properties: { ...skipped, can_show: false } },
    { event: 'review_flow:prompt_skip', properties: { ...skipped, skip_reason: 'already_prompted_session' } },
  ])
})

test('a request that fails does not count; a store that can’t be asked is left alone for the run', async () => {
  mockStore.available.mockRejectedValueOnce(new Error('No store'))
  const without = startApp()
  expect([await without.ask(), await without.ask()]).toEqual(['api_unavailable', 'api_unavailable'])

  mockStore.request.mockRejectedValueOnce(new Error('No window'))
  const { ask } = startApp()
  expect([await ask(), await ask()]).toEqual(['api_unavailable', 'prompted'])
})
