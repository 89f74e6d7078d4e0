import { useEffect } from 'react'
import { useLatestRef } from '@/core/useLatestRef'

/** Calls the latest `action` once `isArmed` has held for `ms`. */
export function useTimeout(isArmed: boolean, ms: number, action: () => void): void {
  const latest = useLatestRef(action)
  useEffect(() => {
    if (!isArmed) return
    const timer = setTimeout(() => latest.current(), ms)
    return () => clearTimeout(timer)
  }, [isArmed, ms, latest])
}
