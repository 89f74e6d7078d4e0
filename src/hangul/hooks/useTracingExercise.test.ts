import { act, renderHook } from '@testing-library/react'
import { getHangulTracingDefinition } from '../model/tracingDefinitions'
import { useTracingExercise } from './useTracingExercise'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function setUp(firstKey = 'digeut') {
  const answers: (string | null)[] = []
  const hook = renderHook(
    ({ key }) =>
      useTracingExercise({
        definition: getHangulTracingDefinition(key),
        definitionKey: key,
        autoPlayGuide: true,
        onAnswerSelect: (answer) => answers.push(answer),
      }),
    { initialProps: { key: firstKey } },
  )
  const write = (key: string, stroke: number) =>
    act(() => {
      // All of a stroke before the screen is drawn again.
      for (const point of getHangulTracingDefinition(key)!.strokes[stroke]!.points)
        hook.result.current.applyPoint(point)
    })
  return { hook, answers, write }
}

test('reports completion once, and again after a replay', () => {
  const { hook, answers, write } = setUp()
  write('digeut', 0)
  write('digeut', 1)
  write('digeut', 1)
  expect(answers).toEqual([null, 'completed'])
  expect(hook.result.current.isComplete).toBe(true)

  act(() => hook.result.current.replay())
  expect(hook.result.current.progress.completedStrokeIds).toEqual([])
  write('digeut', 0)
  write('digeut', 1)
  expect(answers).toEqual([null, 'completed', null, 'completed'])
})

test('without a finger, a letter is written stroke by stroke', () => {
  const { hook, answers } = setUp()
  act(() => hook.result.current.writeStroke())
  expect(answers).toEqual([null])
  act(() => hook.result.current.writeStroke())
  expect(answers).toEqual([null, 'completed'])
})

test('a replay before the end keeps finished strokes', () => {
  const { hook, answers, write } = setUp()
  write('digeut', 0)
  act(() => void hook.result.current.applyPoint({ x: 52, y: 62 }))
  expect(hook.result.current.progress.attempt.hasStarted).toBe(true)
  act(() => hook.result.current.replay())
  expect(hook.result.current.progress).toMatchObject({
    completedStrokeIds: ['digeut-top'],
    activeStrokeIndex: 1,
    attempt: { hasStarted: false },
  })
  expect(answers).toEqual([null])
})

test('the demonstration shows the whole letter for a moment, then leaves it to the learner', () => {
  const { hook } = setUp()
  expect(hook.result.current.frame.strokeId).toBe('digeut-top')
  act(() => void jest.advanceTimersByTime(2100))
  expect(hook.result.current.frame).toEqual({ strokeId: 'digeut-side-bottom', progress: 1 })
  act(() => void jest.advanceTimersByTime(1000))
  expect(hook.result.current.frame.strokeId).toBeNull()
})

test('a touch ends the demonstration, wherever it stands', () => {
  const { hook } = setUp()
  for (const seenFor of [500, 2100]) {
    act(() => hook.result.current.replay())
    act(() => void jest.advanceTimersByTime(seenFor))
    expect(hook.result.current.frame.strokeId).not.toBeNull()
    act(() => void hook.result.current.applyPoint({ x: 200, y: 200 }))
    expect(hook.result.current.frame.strokeId).toBeNull()
    expect(hook.result.current.progress.attempt.offPath).toBe(true)
  }
})

test('another letter starts over', () => {
  const { hook, answers, write } = setUp()
  write('digeut', 0)
  hook.rerender({ key: 'nieun' })
  expect(hook.result.current.progress.completedStrokeIds).toEqual([])
  expect(answers).toEqual([null, null])
  write('nieun', 0)
  expect(answers).toEqual([null, null, 'completed'])
})
