import { startKeys } from './index.web'

/** A press as each kind of browser does it, on the second button after the keyboard was on the first. */
const presses: Record<string, (first: HTMLElement, second: HTMLElement) => void> = {
  'a click that brings the focus': (_first, second) => {
    second.focus()
    second.click()
  },
  'a click that brings none, as in Safari': (first, second) => {
    first.blur()
    second.click()
  },
  'a key, after a click elsewhere': (first, second) => {
    first.click()
    second.focus()
  },
}

const told = () => new Promise((resolve) => setTimeout(resolve))

test.each(Object.entries(presses))(
  'a sheet gives the focus back to what was pressed: %s',
  async (_, press) => {
    // The test's page knows the attribute, but not the property.
    Object.defineProperty(HTMLElement.prototype, 'inert', {
      configurable: true,
      get(this: HTMLElement) {
        return this.hasAttribute('inert')
      },
    })
    document.body.innerHTML =
      '<div id="screen"><button id="first"></button><button id="second"></button></div><button id="sheet"></button>'
    const [screen, first, second, sheet] = ['screen', 'first', 'second', 'sheet'].map(
      (id) => document.getElementById(id)!,
    ) as [HTMLElement, HTMLElement, HTMLElement, HTMLElement]
    const stop = startKeys()
    first.focus()
    press(first, second)

    screen.toggleAttribute('inert', true)
    sheet.focus()
    await told()
    sheet.remove()
    screen.toggleAttribute('inert', false)
    await told()
    expect(document.activeElement).toBe(second)
    stop()
  },
)
