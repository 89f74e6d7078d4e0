import { type RefObject, useLayoutEffect, useRef } from 'react'

/** The value of the latest completed render, for timers and callbacks that outlive theirs. */
export function useLatestRef<T>(value: T): RefObject<T> {
  const ref = useRef(value)
  useLayoutEffect(() => {
    ref.current = value
  }, [value])
  return ref
}
