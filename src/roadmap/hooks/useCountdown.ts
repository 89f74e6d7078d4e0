import { useEffect, useRef } from 'react'
import { Easing, ReduceMotion, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { useLatestRef } from '@/core/useLatestRef'

/** A value that goes from 0 to 1 while it may run, and keeps its place while it may not. */
export function useCountdown(durationMs: number, isRunning: boolean, onEnd: () => void): SharedValue<number> {
  const progress = useSharedValue(0)
  const leftMs = useRef(durationMs)
  const end = useLatestRef(onEnd)
  useEffect(() => {
    if (!isRunning) return
    const resumedAt = Date.now()
    // It tells the time, so it moves for those who ask for less motion too.
    progress.set(
      withTiming(1, { duration: leftMs.current, easing: Easing.linear, reduceMotion: ReduceMotion.Never }),
    )
    const timer = setTimeout(() => end.current(), leftMs.current)
    return () => {
      clearTimeout(timer)
      leftMs.current = Math.max(0, leftMs.current - (Date.now() - resumedAt))
      progress.set(1 - leftMs.current / durationMs)
    }
  }, [isRunning, durationMs, progress, end])
  return progress
}
