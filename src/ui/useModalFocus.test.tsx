import { fireEvent, render, screen } from '@testing-library/react'
import { useLayoutEffect, useRef } from 'react'
import { Pressable, Text, View, type ViewInstance } from 'react-native'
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

function Question({ title }: { title: string }) {
  const modal = useRef<ViewInstance>(null)
  useModalFocus(modal, undefined)
  return (
    <View ref={modal} role="dialog">
      <Text role="heading">{title}</Text>
      <Pressable role="radio" testID="answer" />
      <Pressable role="button" disabled />
    </View>
  )
}

test('Tab goes round past a button that is still switched off', () => {
  jest.spyOn(HTMLElement.prototype, 'offsetParent', 'get').mockReturnValue(document.body)
  render(<Question title="Which one?" />)
  for (const _ of ['to the answer', 'round']) fireEvent.keyDown(document.activeElement!, { key: 'Tab' })
  expect(document.activeElement).toBe(screen.getByTestId('answer'))
})

test('a modal is called what its heading says now', () => {
  const { rerender } = render(<Question title="Somebody is waiting" />)
  rerender(<Question title="Minji is waiting" />)
  expect(screen.getByRole('dialog', { name: 'Minji is waiting' })).toBeTruthy()
})
