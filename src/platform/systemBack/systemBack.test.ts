import { type BackHandlerCallback, createSystemBack, type HistoryEntry } from './createSystemBack'

type Listener = Parameters<Parameters<typeof createSystemBack>[0]['onMove']>[0]

/** A tab with its history: a foreign page, then the app's. `routerHeard` counts the moves that reach the router. */
function openTab({ canGoBack = true, screens = ['/home', '/story', '/story/roadmap'], over = '' } = {}) {
  const foreign: HistoryEntry = { depth: 0, state: null, url: 'elsewhere' }
  const entries = [foreign, ...screens.map((url, depth) => ({ depth, state: null, url }))]
  let at = entries.length - 1
  let listener: Listener = () => {}
  const tab = {
    routerHeard: 0,
    back: jest.fn(),
    url: () => entries[at]?.url,
    urls: () => entries.map(({ url }) => url),
    show: (url: string) => void entries.splice(at, 1, { ...entries[at]!, url }),
  }
  const move = (distance: number) => {
    at += distance
    // The page is gone, and nobody hears anything.
    if (at === 0) return
    let isStopped = false
    listener({
      stopImmediatePropagation: () => {
        isStopped = true
      },
    })
    if (!isStopped) tab.routerHeard += 1
  }
  const systemBack = createSystemBack(
    {
      go: move,
      current: () => entries[at]!,
      replace: (entry) => void entries.splice(at, 1, entry),
      push(entry) {
        at += 1
        entries.splice(at, entries.length, entry)
      },
      onMove: (given) => {
        listener = given
      },
    },
    { canGoBack: () => canGoBack, back: tab.back },
    (url) => url === over,
  )
  return { tab, move, systemBack }
}

const alone = { canGoBack: false, screens: ['/clip'] }

test('back is the router going back, from where the learner stands', () => {
  const { tab, move } = openTab()
  move(-1)
  expect(tab.back).toHaveBeenCalledTimes(1)
  expect([tab.url(), tab.routerHeard]).toEqual(['/story/roadmap', 0])
})

test('the latest handler that takes it keeps the router out', () => {
  const { tab, move, systemBack } = openTab({ canGoBack: false })
  const asked: string[] = []
  systemBack.addHandler(() => asked.push('first') > 0)
  const late = systemBack.addHandler(() => {
    asked.push('late')
    return false
  })
  move(-1)
  late.remove()
  move(-1)
  expect(asked).toEqual(['late', 'first', 'first'])
  expect(tab.back).not.toHaveBeenCalled()
  expect(tab.url()).toBe('/story/roadmap')
})

test.each([
  ['a step forward', 1, true],
  ['a jump', -2, true],
  ['the way to a screen that the router has given up', -1, false],
])('%s is left to the browser', (_name, distance, canGoBack) => {
  const { tab, move, systemBack } = openTab({ canGoBack })
  if (distance > 0) {
    systemBack.expectMove()
    move(-1)
    tab.routerHeard = 0
  }
  move(distance)
  expect(tab.routerHeard).toBe(1)
  expect(tab.back).not.toHaveBeenCalled()
})

test('forward to what is over leaves the learner where they are, and back works as before', () => {
  const { tab, move, systemBack } = openTab({ over: '/story/roadmap' })
  systemBack.expectMove()
  move(-1)
  tab.routerHeard = 0
  move(1)
  expect([tab.url(), tab.routerHeard, tab.back.mock.calls.length]).toEqual(['/story', 0, 0])
  move(-1)
  expect(tab.back).toHaveBeenCalledTimes(1)
})

test('on the first screen of a visit back reaches each modal, and then leaves the app in one press', () => {
  const { tab, move, systemBack } = openTab(alone)
  const closed: string[] = []
  const open = (name: string) => {
    const handler: BackHandlerCallback = () => {
      subscription.remove()
      return closed.push(name) > 0
    }
    const subscription = systemBack.addHandler(handler)
  }
  open('sheet')
  open('dialog')
  move(-1)
  move(-1)
  open('again')
  move(-1)
  expect([closed, tab.url(), tab.urls()]).toEqual([
    ['dialog', 'sheet', 'again'],
    '/clip',
    ['elsewhere', '/clip', '/clip'],
  ])
  move(-1)
  expect([tab.url(), tab.routerHeard]).toEqual(['elsewhere', 0])
})

test('back leads from a tab that has replaced another to the first one, and not out of the app', () => {
  const { tab, move, systemBack } = openTab({ screens: ['/story'] })
  systemBack.write(() => tab.show('/story'))
  expect(tab.urls()).toEqual(['elsewhere', '/story'])
  systemBack.write(() => tab.show('/chat'))
  move(-1)
  expect(tab.back).toHaveBeenCalledTimes(1)
  expect(tab.url()).toBe('/chat')
})

test('a handler that declines on the first screen does not shut the learner in', () => {
  const { tab, move, systemBack } = openTab(alone)
  systemBack.addHandler(() => false)
  move(-1)
  expect([tab.url(), tab.routerHeard]).toEqual(['elsewhere', 0])
})

test('a modal that opens while the router goes back to the first screen is reached, too', () => {
  const { tab, move, systemBack } = openTab({ canGoBack: false, screens: ['/chat', '/chat?room'] })
  const close = jest.fn(() => true)
  systemBack.expectMove(-1)
  systemBack.addHandler(close)
  move(-1)
  move(-1)
  expect(close).toHaveBeenCalledTimes(1)
  expect(tab.url()).toBe('/chat')
})

test('a move that the router makes itself is no press of the button', () => {
  const { tab, move, systemBack } = openTab()
  systemBack.expectMove()
  move(-1)
  expect(tab.routerHeard).toBe(1)
  move(-1)
  expect(tab.back).toHaveBeenCalledTimes(1)
})

test('a move of the router that lands late is no second press, and its address is written where it lands', () => {
  jest.useFakeTimers()
  const { tab, move, systemBack } = openTab()
  const writtenAt: unknown[] = []
  systemBack.expectMove(-1)
  jest.advanceTimersByTime(100)
  systemBack.write(() => writtenAt.push(tab.url()))
  jest.advanceTimersByTime(900)
  move(-1)
  jest.useRealTimers()
  expect(tab.back).not.toHaveBeenCalled()
  expect([writtenAt, tab.routerHeard]).toEqual([['/story'], 0])
})
