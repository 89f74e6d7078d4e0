import { useCallback, useRef, useState } from 'react'
import { useLatestRef } from './useLatestRef'

type IsWanted = () => boolean
const always: IsWanted = () => true
const stayAlways = () => always

/**
 * What a press sets off, one press at a time: while it is under way, further ones do nothing and get `undefined`.
 * However it ends, the next press counts again. The function stays the same and does what the latest render would.
 * `given` is what the press under way was called with; nothing without one.
 *
 * For what the learner may give up by going elsewhere, `stay` is that of `navigation/useHere`: then the next press
 * counts though the last one has not ended.
 */
export function useOneAtATime<Args extends unknown[], Result>(
  task: (...args: Args) => Promise<Result>,
  stay: () => IsWanted = stayAlways,
): [press: (...args: Args) => Promise<Result | undefined>, isBusy: boolean, given: Args | never[]] {
  const latest = useLatestRef({ task, stay })
  const underWay = useRef<{ args: Args; isWanted: IsWanted } | null>(null)
  const [shown, setShown] = useState<typeof underWay.current>(null)

  const press = useCallback(
    async (...args: Args) => {
      if (underWay.current?.isWanted()) return undefined
      const own = { args, isWanted: latest.current.stay() }
      underWay.current = own
      setShown(own)
      try {
        return await latest.current.task(...args)
      } finally {
        if (underWay.current === own) {
          underWay.current = null
          setShown(null)
        }
      }
    },
    [latest],
  )
  const given = shown?.isWanted() ? shown.args : null
  return [press, given !== null, given ?? []]
}
