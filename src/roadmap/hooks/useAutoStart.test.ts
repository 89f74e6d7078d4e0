import { renderHook } from '@testing-library/react'
import type { CourseItem } from '@/core/records/course'
import { useAutoStart } from './useAutoStart'

let mockIsFocused = false
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused }))

test('what a link names opens once the list is in front; whoever comes back from it stays on the list', () => {
  const press = jest.fn()
  const { rerender } = renderHook(() => useAutoStart({ id: 'cafe' } as CourseItem, (item) => press(item.id)))
  expect(press).not.toHaveBeenCalled()
  for (const isFocused of [true, false, true]) {
    mockIsFocused = isFocused
    rerender()
  }
  expect(press.mock.calls).toEqual([['cafe']])
})
