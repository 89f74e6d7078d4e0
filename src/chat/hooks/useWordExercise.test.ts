import { act, renderHook } from '@testing-library/react'
import { startExercise } from '../model/wordExercise'
import { useWordExercise } from './useWordExercise'

test('after a wrong try the answer comes by itself, and a pause loses none of its seconds', async () => {
  jest.useFakeTimers()
  const { result } = renderHook(() => useWordExercise(() => startExercise(['네', '좋아요'], ['좋아요'])))
  const [, dispatch] = result.current
  const pass = async (seconds: number) => {
    for (let left = seconds; left > 0; left -= 1) await act(() => jest.advanceTimersByTimeAsync(1000))
    return result.current[0].verdict
  }
  act(() => dispatch({ type: 'choose', chip: 0 }))
  expect(await pass(2)).toBe('wrong')
  act(() => dispatch({ type: 'togglePause' }))
  expect(await pass(5)).toBe('wrong')
  act(() => dispatch({ type: 'togglePause' }))
  expect(await pass(1)).toBe('revealed')
  jest.useRealTimers()
})
