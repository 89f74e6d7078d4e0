import { useNavigation } from 'expo-router'
import { useEffect, useRef } from 'react'

/** A screen that doesn't slide in never reports the end of it. */
const LONGEST_TRANSITION_MS = 600

/** Runs the task once the screen has slid in. The function it returns is called when the screen leaves. */
export function useAfterTransition(task: () => () => void): void {
  const navigation = useNavigation()
  const latest = useRef(task)
  useEffect(() => {
    let stop: (() => void) | null = null
    const begin = () => {
      stop ??= latest.current()
    }
    const limit = setTimeout(begin, LONGEST_TRANSITION_MS)
    // Only stacks that animate natively know this event.
    const listen = navigation.addListener as (event: string, listener: () => void) => () => void
    const unsubscribe = listen('transitionEnd', begin)
    return () => {
      clearTimeout(limit)
      unsubscribe()
      stop?.()
    }
  }, [navigation])
}
