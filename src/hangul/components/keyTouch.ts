import type { ViewProps } from 'react-native'
import { screenReaderPress } from '@/ui/screenReaderPress'

/**
 * Handlers of one key. A key answers at touch-down and to its own finger alone: the usual buttons take
 * turns, so that with two thumbs the second of two quick presses would be lost.
 */
export function keyTouch(press: () => void, setHeld: (isHeld: boolean) => void): ViewProps {
  return {
    onTouchStart: () => {
      setHeld(true)
      press()
    },
    onTouchEnd: () => setHeld(false),
    onTouchCancel: () => setHeld(false),
    ...screenReaderPress(press),
  }
}
