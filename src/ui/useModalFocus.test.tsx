import { render } from '@testing-library/react'
import { useLayoutEffect, useRef } from 'react'
import { View, type ViewInstance } from 'react-native'
import { TextField } from './TextField'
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

function WritingModal({ onEscape }: { onEscape: () => void }) {
  const modal = useRef<ViewInstance>(null)
  useModalFocus(modal, onEscape)
  return (
    <View ref={modal}>
      <TextField autoFocus />
    </View>
  )
}

test('Escape and Tab belong to who is choosing a Japanese or Chinese word with them', () => {
  const onEscape = jest.fn()
  render(<WritingModal onEscape={onEscape} />)
  // Safari tells it by the code alone.
  const signs = [{ isComposing: true }, { keyCode: 229 }]
  const keys = ['Escape', 'Tab'].flatMap((key) => signs.map((sign) => ({ key, ...sign })))
  const isLeftAlone = keys.map((key) =>
    document.activeElement!.dispatchEvent(
      new KeyboardEvent('keydown', { bubbles: true, cancelable: true, ...key }),
    ),
  )
  expect(isLeftAlone).toEqual([true, true, true, true])
  expect(onEscape).not.toHaveBeenCalled()
})
