import type { ViewProps } from 'react-native'

/** Handlers of one key: it answers at touch-down, whatever other fingers do. */
export function keyTouch(press: () => void, setHeld: (isHeld: boolean) => void): ViewProps {
  const handlers = {
    onPointerDown: (event: { button: number }) => {
      if (event.button !== 0) return
      setHeld(true)
      press()
    },
    onPointerUp: () => setHeld(false),
    onPointerLeave: () => setHeld(false),
    onPointerCancel: () => setHeld(false),
    // The focus stays where it was, so that a space typed next is not taken for another press.
    onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
    // Screen readers click without touching.
    onClick: (event: { detail: number }) => {
      if (event.detail === 0) press()
    },
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (event.key !== 'Enter' && event.key !== ' ') return
      event.preventDefault()
      press()
    },
  }
  return handlers as unknown as ViewProps
}
