import { useEffect, useState } from 'react'

const RETRY_MS = 2500

/** For a picture from afar: one that doesn't arrive is asked for again as long as its place is shown. */
export function useRetriedPicture() {
  const [failures, setFailures] = useState(0)
  const [attempt, setAttempt] = useState(0)
  useEffect(() => {
    if (failures === attempt) return
    const timer = setTimeout(() => setAttempt(failures), RETRY_MS)
    return () => clearTimeout(timer)
  }, [failures, attempt])
  return { key: attempt, onError: () => setFailures(attempt + 1) }
}
