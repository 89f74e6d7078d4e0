import { renderHook } from '@testing-library/react'
import { useTouchShieldWhile } from './useTouchShield'

const mockShield = { holders: 0 }
jest.mock('@/platform/touchShield', () => ({
  holdTouchShield: () => {
    mockShield.holders += 1
    return () => {
      mockShield.holders -= 1
    }
  },
}))

test('touches count again once the next screen is there, and also when it never comes', () => {
  jest.useFakeTimers()
  const { rerender, unmount } = renderHook(useTouchShieldWhile, { initialProps: true })
  expect(mockShield.holders).toBe(1)
  rerender(false)
  expect(mockShield.holders).toBe(0)
  rerender(true)
  jest.advanceTimersByTime(5000)
  expect(mockShield.holders).toBe(0)
  unmount()
  expect(mockShield.holders).toBe(0)
  jest.useRealTimers()
})
