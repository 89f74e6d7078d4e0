import { act, renderHook } from '@testing-library/react'
import { useRinging } from './useRinging'

const mockMoves: string[] = []
let mockIsFocused = true
jest.mock('expo-router', () => ({
  useIsFocused: () => mockIsFocused,
  useLocalSearchParams: () => ({ sessionId: 'cafe', callId: 'c1' }),
  router: {
    canGoBack: () => true,
    back: () => void mockMoves.push('back'),
    dismissTo: () => void mockMoves.push('call'),
  },
}))

beforeEach(() => {
  jest.useFakeTimers()
  mockMoves.length = 0
})
afterEach(() => jest.useRealTimers())
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))

test('it rings for half a minute, and leads nowhere while another screen is in front', () => {
  const { rerender } = renderHook(useRinging)
  pass(29_999)
  mockIsFocused = false
  rerender()
  pass(1)
  expect(mockMoves).toEqual([])
  mockIsFocused = true
  rerender()
  expect(mockMoves).toEqual(['back'])
})

test('the first answer counts', () => {
  const { result } = renderHook(useRinging)
  act(() => result.current.accept())
  act(() => result.current.decline())
  pass(30_000)
  expect(mockMoves).toEqual(['call'])
})
