import { useEffect, useReducer } from 'react'
import { stepExercise, type WordExercise } from '../model/wordExercise'

/** An exercise with its countdown running. */
export function useWordExercise(start: () => WordExercise) {
  const [exercise, dispatch] = useReducer(stepExercise, undefined, start)
  const isCounting = exercise.verdict === 'wrong' && !exercise.isPaused
  // biome-ignore lint/correctness/useExhaustiveDependencies: every change begins a whole second
  useEffect(() => {
    if (!isCounting) return
    const timer = setTimeout(() => dispatch({ type: 'tick' }), 1000)
    return () => clearTimeout(timer)
  }, [isCounting, exercise])
  return [exercise, dispatch] as const
}
