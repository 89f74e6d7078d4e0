import { act, renderHook } from '@testing-library/react'
import { selectIsGlobalLoaderVisible, useGlobalLoaderStore } from '@/core/useGlobalLoaderStore'
import { useCourseItemPreloadNavigation } from './useCourseItemPreloadNavigation'

let mockIsFocused = true
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused }))
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))

const isCovered = () => selectIsGlobalLoaderVisible(useGlobalLoaderStore.getState())

test.each([
  ['until the next screen lies over it', () => (mockIsFocused = false)],
  ['for a moment only when that does not come', () => jest.advanceTimersByTime(3000)],
])('the list stays covered %s', (_, pass) => {
  jest.useFakeTimers()
  mockIsFocused = true
  const navigation = { navigate: jest.fn(), replace: jest.fn() }
  const { result, rerender, unmount } = renderHook(() => useCourseItemPreloadNavigation(navigation, false))
  const destination = { screen: 'VideoSimulation', params: { videoId: 'cafe' } } as const
  act(() => result.current.startPreloadingItemNavigation('item', destination as never))
  expect([navigation.navigate.mock.calls.length, isCovered()]).toEqual([1, true])
  act(() => void pass())
  rerender()
  expect([navigation.navigate.mock.calls.length, isCovered()]).toEqual([1, false])
  unmount()
  jest.useRealTimers()
})
