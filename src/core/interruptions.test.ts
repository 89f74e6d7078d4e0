import { act, renderHook } from '@testing-library/react'
import { hasJustBeenSurveyed, useInterruption } from './interruptions'

jest.useFakeTimers()

/** Something that wants to be shown, until it is closed. */
function ask(kind?: Parameters<typeof useInterruption>[1]) {
  const hook = renderHook(({ isWanted }) => useInterruption(isWanted, kind), {
    initialProps: { isWanted: true },
  })
  return {
    isShown: () => hook.result.current,
    close: () => hook.rerender({ isWanted: false }),
    leave: hook.unmount,
  }
}

test('one thing is shown at a time, in the order they came, and none that has gone meanwhile', () => {
  const [guide, banner, hint] = [ask(), ask(), ask()]
  const shown = () => [guide, banner, hint].map((one) => one.isShown())
  expect(shown()).toEqual([true, false, false])
  act(banner.leave)
  act(guide.close)
  expect([guide.isShown(), hint.isShown()]).toEqual([false, true])
  act(hint.leave)
})

test('a survey on the way out comes at once; none follows right behind it, but one does later', () => {
  const hint = ask()
  const exit = ask('surveyNow')
  expect([hint.isShown(), exit.isShown()]).toEqual([false, true])
  act(exit.close)
  expect(hint.isShown()).toBe(true)
  act(hint.close)

  const behind = ask('survey')
  expect([behind.isShown(), hasJustBeenSurveyed()]).toEqual([false, true])
  act(behind.leave)
  jest.advanceTimersByTime(60_000)
  const later = ask('survey')
  expect(later.isShown()).toBe(true)
  act(later.leave)
})
