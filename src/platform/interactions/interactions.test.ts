import { interactions } from '.'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a task waits for the last interaction, and runs once', () => {
  const task = jest.fn()
  const ends = [interactions.begin(), interactions.begin()]
  interactions.after(task)
  ends[0]?.()
  ends[0]?.()
  expect(task).not.toHaveBeenCalled()
  ends[1]?.()
  jest.runAllTimers()
  expect(task).toHaveBeenCalledTimes(1)
})

test('it runs soon when nothing moves, at its limit when something never ends, and not when cancelled', () => {
  const calls: string[] = []
  interactions.after(() => calls.push('free'))
  jest.advanceTimersByTime(0)
  const end = interactions.begin()
  interactions.after(() => calls.push('late'), { capMs: 300 })
  interactions.after(() => calls.push('cancelled'), { capMs: 300 })()
  jest.advanceTimersByTime(299)
  expect(calls).toEqual(['free'])
  jest.advanceTimersByTime(1)
  end()
  expect(calls).toEqual(['free', 'late'])
})
