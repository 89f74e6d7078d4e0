import { startKeys } from './index.web'

let stop: () => void
beforeAll(() => {
  stop = startKeys()
})
afterAll(() => stop())

const get = (id: string) => document.getElementById(id) as HTMLButtonElement
const focused = () => document.activeElement!.id

/** Observers are told after what has happened, like a browser's next step. */
const told = () => new Promise((resolve) => setTimeout(resolve))

beforeEach(async () => {
  document.body.innerHTML = `
    <div id="card"><button id="word" data-testid="word">물</button><button id="next">Next</button></div>
    <div id="page"><div id="room"><button id="back">Back</button></div></div>`
  await told()
})

const create = (tag: string, id: string, testid = id) => {
  const element = Object.assign(document.createElement(tag), { id })
  element.dataset.testid = testid
  return element
}

test.each<[what: string, pressed: string, successor: HTMLElement | null, goesOnAt: string]>([
  ['the same button, drawn anew', 'word', create('button', 'used', 'word'), 'used'],
  ['the screen that has come', 'room', create('div', 'list'), 'list'],
  ['no other button, which a second press would reach', 'word', create('button', 'send'), ''],
  ['no button beside it', 'word', null, ''],
])('when what was pressed is taken away, the focus goes on to %s', async (_, gone, successor, goesOnAt) => {
  const element = document.getElementById(gone)!
  const pressed = element.matches('button') ? element : element.querySelector('button')!
  pressed.focus()
  if (successor) element.replaceWith(successor)
  else element.remove()
  await told()
  expect(focused()).toBe(goesOnAt)
})

test('a button that is switched off while its press is carried out has the focus again after that', async () => {
  get('next').focus()
  get('next').disabled = true
  // A browser takes it away by itself.
  get('next').blur()
  await told()
  get('next').disabled = false
  await told()
  expect(focused()).toBe('next')
})

test('whoever has left a button for nothing is not led back to it', async () => {
  get('next').focus()
  get('next').blur()
  await told()
  get('word').remove()
  get('next').disabled = true
  await told()
  get('next').disabled = false
  await told()
  expect(document.activeElement).toBe(document.body)
})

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
    const screen = document.getElementById('card')!
    const sheet = create('button', 'sheet')
    document.body.append(sheet)
    get('word').focus()
    press(get('word'), get('next'))

    screen.toggleAttribute('inert', true)
    sheet.focus()
    await told()
    sheet.remove()
    screen.toggleAttribute('inert', false)
    await told()
    expect(focused()).toBe('next')
  },
)
