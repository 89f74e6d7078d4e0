import { useRef } from 'react'

/** A second touch sooner than this belongs to the first one. */
const DOUBLE_TOUCH_MS = 250

/**
 * Says of a touch whether it is the second one of a double tap on the same piece. Where a later touch takes back what the
 * first has put in place, that one must not.
 */
export function useDoubleTouch() {
  const first = useRef({ piece: -1, at: 0 })
  return (piece: number): boolean => {
    const at = performance.now()
    if (piece === first.current.piece && at - first.current.at < DOUBLE_TOUCH_MS) return true
    first.current = { piece, at }
    return false
  }
}
