import { createSystemBack } from './createSystemBack'

/** A tab with its history. `routerHeard` counts the moves that reach the router. */
function openTab({ canGoBack = true } = {}) {
  let position = 5
  let listener: Parameters<Parameters<typeof createSystemBack>[0]['onMove']>[0] = () => {}
  const tab = { routerHeard: 0, back: jest.fn(), at: () => position }
  const move = (distance: number) => {
    position += distance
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
      position: () => position,
      onMove: (given) => {
        listener = given
      },
    },
    { canGoBack: () => canGoBack, back: tab.back },
  )
  return { tab, move, systemBack }
}

test('back is the router going back, from where the learner stands', () => {
  const { tab, move } = openTab()
  move(-1)
  expect(tab.back).toHaveBeenCalledTimes(1)
  expect([tab.at(), tab.routerHeard]).toEqual([5, 0])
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
  expect(tab.at()).toBe(5)
})

test.each([
  ['a step forward', 1, true],
  ['a jump', -3, true],
  ['the way out of the app', -1, false],
])('%s is left to the browser', (_name, distance, canGoBack) => {
  const { tab, move } = openTab({ canGoBack })
  move(distance)
  expect(tab.routerHeard).toBe(1)
  expect(tab.back).not.toHaveBeenCalled()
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
  const writtenAt: number[] = []
  systemBack.expectMove(-1)
  jest.advanceTimersByTime(100)
  systemBack.write(() => writtenAt.push(tab.at()))
  jest.advanceTimersByTime(900)
  move(-1)
  jest.useRealTimers()
  expect(tab.back).not.toHaveBeenCalled()
  expect([writtenAt, tab.routerHeard]).toEqual([[4], 0])
})
