import { act, renderHook } from '@testing-library/react'
import { useInterviewClaim } from './useInterviewClaim'

const mockOpen = jest.fn(async () => 'opened')
jest.mock('../services/interviewService', () => ({
  InterviewService: { getInterviewUrl: () => new Promise(() => {}) },
}))
jest.mock('../services/openBookingPage', () => ({ openBookingPage: () => mockOpen() }))

test('two presses open the booking page once, and none opens over a sheet that was closed', async () => {
  jest.useFakeTimers()
  const claimed = jest.fn()
  const stayed = renderHook(() => useInterviewClaim(claimed))
  const closed = renderHook(() => useInterviewClaim(claimed))
  for (const { result } of [stayed, stayed, closed]) void result.current()
  closed.unmount()
  await act(() => jest.advanceTimersByTimeAsync(800))
  expect(mockOpen).toHaveBeenCalledTimes(1)
  expect(claimed).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
