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

describe('the second tap of a double tap', () => {
  let now = 0
  const touch = (type: 'pointerdown' | 'pointerup', element: Element, x: number, isPrimary = true) => {
    const event = new MouseEvent(type, { bubbles: true, cancelable: true, clientX: x, clientY: 100 })
    Object.defineProperties(event, { timeStamp: { value: now }, isPrimary: { value: isPrimary } })
    return element.dispatchEvent(event)
  }
  const isFree = () => document.querySelector('[data-testid="touch-shield"]') === null
  const tap = (element: Element, x: number, ms: number) => {
    now += ms
    touch('pointerdown', element, x)
    touch('pointerup', element, x)
    return isFree()
  }

  beforeEach(() => {
    jest.useFakeTimers()
    now += 10_000
    render(<TouchShield>{null}</TouchShield>)
    document.body.innerHTML =
      '<button id="one"><b id="label">One</b> day</button><button id="other">Other</button><button id="off" disabled>Off</button>'
  })
  afterEach(() => {
    jest.runAllTimers()
    jest.useRealTimers()
  })

  // What the second hits, when and where, and what stands by then where the first was.
  test.each([
    ['passes to the same button', 'one', 200, 100, 'one', true],
    ['passes to another part of the same button', 'label', 200, 110, 'label', true],
    ['passes to the key beside the first', 'other', 200, 110, 'one', true],
    ['does nothing to a button that has come in its place', 'other', 200, 105, 'other', false],
    ['is none when it lands elsewhere', 'other', 200, 150, 'other', true],
    ['is none when it comes later', 'other', 500, 100, 'other', true],
  ])('%s', (_, second, ms, x, there, passes) => {
    const get = (id: string) => document.getElementById(id)!
    document.elementFromPoint = () => get(there)
    expect(tap(get('one'), 100, 0)).toBe(true)
    expect(tap(get(second), x, ms)).toBe(passes)
  })

  test('is none when two thumbs type in turn and one is down before the other is lifted', () => {
    const [left, right] = [document.getElementById('one')!, document.getElementById('other')!]
    document.elementFromPoint = () => left
    touch('pointerdown', left, 100)
    touch('pointerdown', right, 300, false)
    touch('pointerup', left, 100)
    touch('pointerdown', left, 100, false)
    expect(isFree()).toBe(true)
  })

  test('is followed by a third that counts', () => {
    const [before, now] = [document.getElementById('one')!, document.getElementById('other')!]
    document.elementFromPoint = () => now
    tap(before, 100, 0)
    expect(tap(now, 100, 250)).toBe(false)
    jest.advanceTimersByTime(300)
    expect(tap(now, 100, 250)).toBe(true)
  })

  test('on a button that the first has switched off leaves the keyboard to the field', () => {
    const send = document.querySelector('button')!
    expect(touch('pointerdown', send, 100)).toBe(true)
    send.disabled = true
    expect(touch('pointerdown', send, 100)).toBe(false)
  })
})
