import { useState } from 'react'
import { Animated } from 'react-native'
import type { SheetPull } from './SheetHandle'

interface Options {
  /** Moves the sheet, where it already has a value that does. */
  offset?: Animated.Value
  /** Points that it has to be pulled down to close. */
  distance?: number
  /** A faster pull closes it at once, in points per millisecond. */
  speed?: number
}

/** A sheet in place follows its handle downwards, and closes or springs back when it is let go. */
export function useSheetPull(
  onClose: () => void,
  { offset: given, distance: far = 80, speed: fast = 0.5 }: Options = {},
) {
  const [own] = useState(() => new Animated.Value(0))
  const offset = given ?? own
  const pull: SheetPull = {
    onMove: (distance) => offset.setValue(Math.max(0, distance)),
    onRelease: (distance, speed) => {
      if (distance > far || (distance > 0 && speed > fast)) onClose()
      else Animated.spring(offset, { toValue: 0, damping: 22, stiffness: 240, useNativeDriver: true }).start()
    },
  }
  return { offset, pull }
}
