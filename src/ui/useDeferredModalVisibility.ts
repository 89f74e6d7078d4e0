import { useEffect, useState } from 'react'
import { interactions } from '@/platform/interactions'

/** Follows `visible`. With `deferOnOpen` it opens only when nothing else moves; it always closes at once. */
export function useDeferredModalVisibility(visible: boolean, { deferOnOpen = false } = {}): boolean {
  const [shown, setShown] = useState(visible && !deferOnOpen)
  useEffect(() => {
    if (!visible || !deferOnOpen) {
      setShown(visible)
      return
    }
    let frame = 0
    const cancel = interactions.after(() => {
      frame = requestAnimationFrame(() => setShown(true))
    })
    return () => {
      cancel()
      cancelAnimationFrame(frame)
    }
  }, [visible, deferOnOpen])
  return shown && (visible || !deferOnOpen)
}
