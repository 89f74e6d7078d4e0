import { useEffect, useState } from 'react'
import { asyncStore } from '@/platform/asyncStore'
import { useInterruption } from './interruptions'

export const markAsShown = (keys: readonly string[]) =>
  Promise.all(keys.map((key) => asyncStore.set(key, 'true')))

/** Becomes true when it is due, none of the keys is set and nothing else is shown. A store that can't be read shows nothing. */
export function useUnlessMarked(keys: readonly string[], isDue: boolean) {
  const [visible, setVisible] = useState(false)
  useEffect(() => {
    if (!isDue) return
    let isCurrent = true
    Promise.all(keys.map((key) => asyncStore.get(key))).then(
      (marks) => isCurrent && !marks.some(Boolean) && setVisible(true),
      () => {},
    )
    return () => {
      isCurrent = false
    }
  }, [keys, isDue])
  return [useInterruption(visible && isDue), () => setVisible(false)] as const
}

/** What an installation shows once. It counts as shown as soon as it appears. */
export function useShownOnce(keys: readonly string[], isDue: boolean) {
  const [visible, close] = useUnlessMarked(keys, isDue)
  useEffect(() => {
    if (visible) markAsShown(keys).catch(() => {})
  }, [visible, keys])
  return { visible, close }
}
