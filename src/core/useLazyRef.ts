import { type RefObject, useRef } from 'react'

/** A reference whose value is made on the first render only. */
export function useLazyRef<T>(init: () => T): RefObject<T> {
  const ref = useRef<T | null>(null)
  if (ref.current === null) ref.current = init()
  return ref as RefObject<T>
}
