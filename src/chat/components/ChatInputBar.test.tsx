import { fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import '@/core/i18n'
import { ChatInputBar } from './ChatInputBar'

const nothing = () => {}

test('beside replies to choose from, the input still says that one can write', () => {
  render(
    <ChatInputBar
      inputRef={createRef()}
      text=""
      isChoosing
      canSend
      isTranslating={false}
      onChangeText={nothing}
      onTranslate={nothing}
      onSend={nothing}
    />,
  )
  const input = screen.getByRole<HTMLInputElement>('textbox', { name: 'Type in your language or Korean' })
  expect(input.placeholder).toBe('Choose a reply')
  fireEvent.focus(input)
  expect(input.placeholder).toBe('Type in your language or Korean')
})
