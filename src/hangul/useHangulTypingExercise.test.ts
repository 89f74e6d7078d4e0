import { act, renderHook } from '@testing-library/react'
import { buildHangulTypingInputSequence } from './hangulTypingEngine'
import { useHangulTypingExercise } from './useHangulTypingExercise'

test('no letter is lost, however fast they come, and a finished text is told once', () => {
  const sequence = buildHangulTypingInputSequence('나')
  const onComplete = jest.fn()
  const { result } = renderHook(() => useHangulTypingExercise({ sequence, isLocked: false, onComplete }))
  act(() => {
    for (const key of ['ㄴ', 'ㅏ', 'ㅏ'] as const) result.current.press(key)
  })
  expect(result.current.keyboard.typing.isComplete).toBe(true)
  expect(onComplete).toHaveBeenCalledTimes(1)
})
