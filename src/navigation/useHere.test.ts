import { createHere } from './useHere'

/** A root stack with two tabs, the list of the first, and whatever lies over them. */
function openApp() {
  let state: object = {}
  const container = { getRootState: () => state }
  const list = createHere(container, 'list')
  const move = (tab: 0 | 1, opened: string[] = [], above: string[] = []) => {
    const stack = { routes: ['list', ...opened].map((key) => ({ key, name: key })) }
    const tabs = {
      index: tab,
      routes: [
        { key: 'story', name: 'story', state: stack },
        { key: 'me', name: 'me' },
      ],
    }
    const over = above.map((name) => ({ key: name, name }))
    state = { index: over.length, routes: [{ key: 'tabs', name: '(tabs)', state: tabs }, ...over] }
    list.look()
  }
  move(0)
  return { list, move }
}

test.each<[string, Parameters<ReturnType<typeof openApp>['move']>, boolean]>([
  ['nothing more', [0], true],
  ['a sheet over it', [0, [], ['level-select-modal']], true],
  ['sheets over each other', [0, [], ['level-select-modal', 'nps-modal']], true],
  ['another tab', [1], false],
  ['another tab under a sheet', [1, [], ['nps-modal']], false],
  ['a lesson over it', [0, ['lesson']], false],
  ['the sign-up over everything', [0, [], ['signup-gate']], false],
])('with %s, the learner is on the list: %j → %s', (_, place, isHere) => {
  const { list, move } = openApp()
  const hasStayed = list.stay()
  move(...place)
  expect(hasStayed()).toBe(isHere)
  move(0)
  expect(hasStayed()).toBe(isHere)
})

test('a way out that comes while the learner is elsewhere is taken when they are back, the last one only', () => {
  const { list, move } = openApp()
  const taken: string[] = []
  const leaveBy = (way: string) => list.leaveBy(() => taken.push(way))
  move(1)
  leaveBy('result')
  leaveBy('celebration')
  expect(taken).toEqual([])
  move(0)
  move(0)
  expect(taken).toEqual(['celebration'])
})

test('who has left by one way is not sent along another when they come back', () => {
  const { list, move } = openApp()
  const taken: string[] = []
  const leaveBy = (way: string) => list.leaveBy(() => taken.push(way))
  leaveBy('back')
  move(1)
  leaveBy('back')
  move(0)
  expect(taken).toEqual(['back'])
  leaveBy('back')
  expect(taken).toEqual(['back', 'back'])
})

test('a press on a screen that a swipe has just uncovered counts; one from before the learner left is dropped', () => {
  jest.useFakeTimers()
  const { list, move } = openApp()
  const opened: string[] = []
  const open = (what: string) => list.openBy(() => opened.push(what))
  move(0, ['profile'])
  open('streak')
  const hasStayed = list.stay()
  move(0)
  expect([opened, hasStayed()]).toEqual([['streak'], true])
  move(0, ['streak'])
  open('streak')
  jest.advanceTimersByTime(1000)
  move(0)
  expect(opened).toEqual(['streak'])
  jest.useRealTimers()
})
