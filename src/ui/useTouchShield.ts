import { useLayoutEffect } from 'react'
import { holdTouchShield, raiseTouchShield } from '@/platform/touchShield'

/**
 * Touches are ignored for a moment when the caller appears, when `step` changes and when the caller goes. Screens,
 * sheets and dialogs have this already; call it where one screen shows one step after the other.
 */
export function useTouchShield(step?: unknown): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step raises it anew
  useLayoutEffect(() => {
    raiseTouchShield()
    return raiseTouchShield
  }, [step])
}

/** Nobody's second tap comes so late. */
const LONGEST_MS = 5000

/** Touches are ignored while something that a touch has set off is under way, and for a moment after it. */
export function useTouchShieldWhile(isUnderWay: boolean): void {
  useLayoutEffect(() => {
    if (!isUnderWay) return
    let letGo: (() => void) | undefined = holdTouchShield()
    const end = () => {
      letGo?.()
      letGo = undefined
    }
    const limit = setTimeout(end, LONGEST_MS)
    return () => {
      clearTimeout(limit)
      end()
    }
  }, [isUnderWay])
}
