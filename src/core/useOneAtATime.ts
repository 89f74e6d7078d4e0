import { useCallback, useRef, useState } from 'react'
import { useLatestRef } from './useLatestRef'

/**
 * What a press sets off, one press at a time: while it is under way, further ones do nothing and get `undefined`.
 * However it ends, the next press counts again. The function stays the same and does what the latest render would.
 * `given` is what the press under way was called with; nothing without one.
 */
export function useOneAtATime<Args extends unknown[], Result>(
  task: (...args: Args) => Promise<Result>,
): [press: (...args: Args) => Promise<Result | undefined>, isBusy: boolean, given: Args | never[]] {
  const latest = useLatestRef(task)
  const isTaken = useRef(false)
  const [given, setGiven] = useState<Args | null>(null)

  const press = useCallback(
    async (...args: Args) => {
      if (isTaken.current) return undefined
      isTaken.current = true
      setGiven(args)
      try {
        return await latest.current(...args)
      } finally {
        isTaken.current = false
        setGiven(null)
      }
    },
    [latest],
  )
  return [press, given !== null, given ?? []]
}
