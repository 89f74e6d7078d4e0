import { fireEvent, renderHook } from '@testing-library/react'
import type { ViewInstance } from 'react-native'
import { useKeys } from './useBrowserInput'

test('keys turn the clips only while these are in front, and belong to the page again afterwards', () => {
  const area = { current: document.body as unknown as ViewInstance }
  const next = jest.fn()
  const { rerender, unmount } = renderHook(({ isInFront }) => useKeys(area, isInFront, { ArrowDown: next }), {
    initialProps: { isInFront: true },
  })
  const isLeftToPage = () => fireEvent.keyDown(document.body, { key: 'ArrowDown' })
  expect(isLeftToPage()).toBe(false)
  rerender({ isInFront: false })
  expect(isLeftToPage()).toBe(true)
  rerender({ isInFront: true })
  unmount()
  expect(isLeftToPage()).toBe(true)
  expect(next).toHaveBeenCalledTimes(1)
})
