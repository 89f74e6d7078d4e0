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

/** Touches are ignored while something that a touch has set off is under way, and for a moment after it. */
export function useTouchShieldWhile(isUnderWay: boolean): void {
  useLayoutEffect(() => (isUnderWay ? holdTouchShield() : undefined), [isUnderWay])
}
