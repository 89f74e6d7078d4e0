import { fireEvent, render, screen } from '@testing-library/react'
import '@/core/i18n'
import { WritingPractice } from './WritingPractice'

const nothing = () => {}
const picked = () => screen.queryAllByTestId('chat-writing-picked').length

test('a double tap puts a word in, a later tap or a second key press takes it back', () => {
  const reply = { id: 'reply', ko: '네, 괜찮아요.' }
  render(<WritingPractice reply={reply} showRoman={false} onSend={nothing} onClose={nothing} />)
  const now = jest.spyOn(performance, 'now').mockReturnValue(1_000_000)
  const [word] = screen.getAllByTestId('chat-writing-chip')
  const tap = () => fireEvent.click(word!, { detail: 1 })
  tap()
  tap()
  expect(picked()).toBe(1)
  now.mockReturnValue(1_000_400)
  tap()
  expect(picked()).toBe(0)
  fireEvent.click(word!, { detail: 0 })
  expect(picked()).toBe(1)
  fireEvent.click(word!, { detail: 0 })
  expect(picked()).toBe(0)
  now.mockRestore()
})
