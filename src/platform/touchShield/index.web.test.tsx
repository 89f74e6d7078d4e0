import { render } from '@testing-library/react'
import { TouchShield } from './index.web'

/** Whether the browser may select a word. */
const selectsByDoubleClick = (first: Element, second: Element) => {
  const press = (element: Element, detail: number) =>
    element.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, cancelable: true, detail }))
  press(first, 1)
  return press(second, 2)
}

test('a double click selects a word of a text, but nothing when it began on a button', () => {
  render(<TouchShield>{null}</TouchShield>)
  document.body.innerHTML = '<button><b>Go on</b></button><p>A text</p>'
  const label = document.querySelector('b')!
  const text = document.querySelector('p')!
  expect(selectsByDoubleClick(text, text)).toBe(true)
  expect(selectsByDoubleClick(label, label)).toBe(false)
  expect(selectsByDoubleClick(label, text)).toBe(false)
})
