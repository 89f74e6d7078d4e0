import { act, renderHook } from '@testing-library/react'
import { scripts } from '@/platform/scripts'
import { registerPracticeAddOns } from '../practiceAddOns'
import { useDailyPopup } from './useDailyPopup'

async function practise(hasTried = false) {
  const { result, unmount } = renderHook(() => useDailyPopup(undefined, hasTried))
  await act(() => jest.advanceTimersByTimeAsync(0))
  const { isShown } = result.current
  unmount()
  return isShown
}

test('the popup comes in the first practice of a day that has its script, and not over what the learner says', async () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 23, 59) })
  registerPracticeAddOns({ requestReview: jest.fn(), DailyPopup: () => null })
  jest.spyOn(scripts, 'hasAll').mockReturnValueOnce(false)
  expect([await practise(), await practise(true)]).toEqual([false, false])
  expect([await practise(), await practise()]).toEqual([true, false])
  jest.setSystemTime(new Date(2027, 0, 5))
  expect(await practise()).toBe(true)
  jest.useRealTimers()
})
