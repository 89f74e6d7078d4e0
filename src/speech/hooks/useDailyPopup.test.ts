import { act, renderHook } from '@testing-library/react'
import { registerPracticeAddOns } from '../practiceAddOns'
import { useDailyPopup } from './useDailyPopup'

async function practise(hasTried = false) {
  const { result, unmount } = renderHook(() => useDailyPopup(undefined, hasTried))
  await act(() => jest.advanceTimersByTimeAsync(0))
  const { isShown } = result.current
  unmount()
  return isShown
}

test('the popup comes in the first practice of a day, and not over what the learner says', async () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 23, 59) })
  registerPracticeAddOns({ requestReview: jest.fn(), DailyPopup: () => null })
  expect([await practise(true), await practise(), await practise()]).toEqual([false, true, false])
  jest.setSystemTime(new Date(2027, 0, 5))
  expect(await practise()).toBe(true)
  jest.useRealTimers()
})
