import { useLayoutEffect } from 'react'
import { raiseTouchShield } from '@/platform/touchShield'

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
