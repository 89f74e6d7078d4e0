import { type RefObject, useEffect, useState } from 'react'

const POLL_MS = 50
/** A reference that stands still for so long has been stopped. */
const STILL_LIMIT_MS = 2000

/** Follows the recording that the host plays; null while it is quiet. Seconds on the host's clock. */
export function useReferenceClock(
  isEnabled: boolean,
  timeRef: RefObject<number> | undefined,
  endTime: number | undefined,
): number | null {
  const [time, setTime] = useState<number | null>(null)
  useEffect(() => {
    if (!isEnabled || !timeRef || endTime === undefined) return setTime(null)
    let last = { time: timeRef.current, at: Date.now() }
    const follow = () => {
      const now = timeRef.current
      if (now !== last.time) last = { time: now, at: Date.now() }
      const isSpeaking = now < endTime - 0.05 && Date.now() - last.at < STILL_LIMIT_MS
      setTime(isSpeaking ? Math.max(0, now) : null)
    }
    follow()
    const timer = setInterval(follow, POLL_MS)
    return () => clearInterval(timer)
  }, [isEnabled, timeRef, endTime])
  return time
}
