import { render } from '@testing-library/react'
import { useLayoutEffect, useRef } from 'react'
import { View, type ViewInstance } from 'react-native'
import { useModalFocus } from './useModalFocus'

/** Escape is pressed as soon as it appears. */
function HastyModal({ onEscape }: { onEscape: () => void }) {
  const modal = useRef<ViewInstance>(null)
  useModalFocus(modal, onEscape)
  useLayoutEffect(() => {
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }))
  }, [])
  return <View ref={modal} />
}

test('Escape closes a modal also in the moment in which it appears', () => {
  const onEscape = jest.fn()
  render(<HastyModal onEscape={onEscape} />)
  expect(onEscape).toHaveBeenCalledTimes(1)
})
