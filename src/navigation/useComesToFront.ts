import { useCallback, useEffect, useRef } from 'react'
import { wait } from '@/core/wait'
import type { LegacyNavigation } from './legacyNavigationAdapter'

const POLL_MS = 200

/** For a screen that leads on after a while, when the learner may be elsewhere. */
export function useComesToFront(navigation: Pick<LegacyNavigation, 'isFocused'>) {
  const hasLeft = useRef(false)
  const leave = useCallback(() => {
    hasLeft.current = true
  }, [])
  useEffect(() => {
    hasLeft.current = false
    return leave
  }, [leave])

  const comesToFront = useCallback(async () => {
    while (!hasLeft.current && !navigation.isFocused()) await wait(POLL_MS)
    return !hasLeft.current
  }, [navigation])

  return {
    /** Waits while something lies over the screen, and is false once the learner has left it. */
    comesToFront,
    /** The learner goes, though the screen is still there. */
    leave,
  }
}
