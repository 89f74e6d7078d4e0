import type { ReactElement } from 'react'
import { create, type ReactTestRenderer } from 'react-test-renderer'

let renderer: ReactTestRenderer | undefined

/** Draws in React's own time, as on a phone: the router waits for its layouts before it shows anything. */
export function render(element: ReactElement) {
  renderer = create(element)
  return renderer
}

/** As after a real touch, what `work` changes is drawn before the next touch is heard. */
export function drawAtOnce<T>(work: () => T): T {
  let result!: T
  const { unstable_flushSync } = renderer as unknown as { unstable_flushSync: (work: () => void) => void }
  unstable_flushSync(() => {
    result = work()
  })
  return result
}

/** Throws as long as nothing is drawn. */
export const drawn = () => renderer!.root
export const cleanup = () => renderer?.unmount()
