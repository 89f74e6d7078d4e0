import { useCallback, useRef, useState } from 'react'
import { useLatestRef } from './useLatestRef'

/**
 * What a press sets off, one press at a time: while it is under way, further ones do nothing and get `undefined`.
 * However it ends, the next press counts again. The function stays the same and does what the latest render would.
 */
export function useOneAtATime<Args extends unknown[], Result>(
  task: (...args: Args) => Promise<Result>,
): [press: (...args: Args) => Promise<Result | undefined>, isBusy: boolean] {
  const latest = useLatestRef(task)
  const isTaken = useRef(false)
  const [isBusy, setBusy] = useState(false)

  const press = useCallback(
    async (...args: Args) => {
      if (isTaken.current) return undefined
      isTaken.current = true
      setBusy(true)
      try {
        return await latest.current(...args)
      } finally {
        isTaken.current = false
        setBusy(false)
      }
    },
    [latest],
  )
  return [press, isBusy]
}
