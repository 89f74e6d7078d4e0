import { useEffect, useRef, useState } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import type { Filling } from '@/simulation/SimulationCompleteContent'

/** Goes on while it may run, and keeps its place while it may not. */
export function useCountdown(durationMs: number, isRunning: boolean, onEnd: () => void): Filling {
  const [progress, setProgress] = useState<Filling>({ part: 0 })
  const leftMs = useRef(durationMs)
  const end = useLatestRef(onEnd)
  useEffect(() => {
    if (!isRunning) return
    const resumedAt = Date.now()
    const getPart = () => 1 - leftMs.current / durationMs
    setProgress({ part: getPart(), leftMs: leftMs.current })
    const timer = setTimeout(() => end.current(), leftMs.current)
    return () => {
      clearTimeout(timer)
      leftMs.current = Math.max(0, leftMs.current - (Date.now() - resumedAt))
      setProgress({ part: getPart() })
    }
  }, [isRunning, durationMs, end])
  return progress
}
