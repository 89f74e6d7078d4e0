import { act, render, screen } from '@testing-library/react'
import { updates } from '@/platform/updates'
import type { UpdateState } from '@/platform/updates/types'
import { UpdateToast } from './UpdateToast'

jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))
jest.mock('@/platform/updates', () => ({
  updates: { enabled: true, useState: jest.fn(), check: jest.fn(), fetch: jest.fn(), restart: jest.fn() },
}))

const mocked = jest.mocked(updates)
const state = (changes: Partial<UpdateState>) =>
  mocked.useState.mockReturnValue({
    isUpdateAvailable: false,
    isDownloading: false,
    isUpdatePending: false,
    ...changes,
  })
const isBlocking = () => screen.queryByTestId('update-toast') !== null

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  mocked.check.mockResolvedValue()
  mocked.fetch.mockResolvedValue()
  mocked.restart.mockResolvedValue()
})
afterEach(() => jest.useRealTimers())

test('a newer script is fetched once and applied by one restart', async () => {
  state({ isUpdateAvailable: true })
  const { rerender } = render(<UpdateToast />)
  state({ isUpdateAvailable: true, isDownloading: true })
  rerender(<UpdateToast />)
  expect(isBlocking()).toBe(true)
  state({ isUpdateAvailable: true, isUpdatePending: true })
  rerender(<UpdateToast />)
  await act(async () => rerender(<UpdateToast />))
  expect([mocked.check, mocked.fetch, mocked.restart].map((call) => call.mock.calls.length)).toEqual([
    1, 1, 1,
  ])
})

test('a restart that fails gives the app back', async () => {
  mocked.restart.mockRejectedValue(new Error('no'))
  state({ isUpdatePending: true })
  await act(async () => void render(<UpdateToast />))
  expect(isBlocking()).toBe(false)
})

test.each([
  ['that hangs gives the app back', true],
  ['that begins late is not shown', false],
])('a download %s, and never restarts the app under the learner', async (_, isDownloading) => {
  state({ isDownloading })
  const { rerender } = render(<UpdateToast />)
  act(() => jest.advanceTimersByTime(20_000))
  state({ isDownloading: true })
  rerender(<UpdateToast />)
  expect(isBlocking()).toBe(false)
  state({ isUpdatePending: true })
  await act(async () => rerender(<UpdateToast />))
  expect(mocked.restart).not.toHaveBeenCalled()
})
