import { useCallback, useRef, useState } from 'react'
import { useLatestRef } from './useLatestRef'

type Held<T> = { userId: string; value: T | null; hasFailed: boolean }

/**
 * Something of one learner that a screen reads again and again. What was read stays while the next read runs and
 * when it fails; the answer of an older read is dropped, and nobody sees what was read for somebody else.
 * Nothing is read before `refresh`, which never fails.
 */
export function useLatestRead<T>(userId: string | undefined, read: (userId: string) => Promise<T>) {
  const [held, setHeld] = useState<Held<T> | null>(null)
  const latestRead = useLatestRef(read)
  const begun = useRef(0)

  const refresh = useCallback(async () => {
    begun.current += 1
    const own = begun.current
    if (!userId) return
    const keep = (change: Partial<Held<T>>) => {
      if (own !== begun.current) return
      setHeld((before) => ({
        userId,
        value: before?.userId === userId ? before.value : null,
        hasFailed: false,
        ...change,
      }))
    }
    keep({})
    await latestRead.current(userId).then(
      (value) => keep({ value }),
      () => keep({ hasFailed: true }),
    )
  }, [userId, latestRead])

  const { value = null, hasFailed = false } = held && held.userId === userId ? held : {}
  return { value, hasFailed, refresh }
}
