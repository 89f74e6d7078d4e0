import { type ReactNode, useState } from 'react'
import { PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { radius } from './tokens'

/** What follows the finger on a handle, in points from where it went down. Upwards is negative. */
export interface SheetPull {
  onMove: (distance: number) => void
  /** The speed is in points per millisecond. A pull that was broken off counts as none. */
  onRelease: (distance: number, speed: number) => void
}

interface Props {
  /** Without it the handle is a sign only, for sheets that the system moves. */
  pull?: SheetPull
  color?: string
  /** The sheet's head: it can be pulled too, and its buttons go on working. */
  children?: ReactNode
}

/** A finger that goes less far has touched a button. */
const TOUCH_SLOP = 4

/** The bar at a sheet's upper edge, and the pull that it promises. */
export function SheetHandle({ pull, color = 'rgba(140, 130, 130, 0.45)', children }: Props) {
  const latest = useLatestRef(pull)
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > Math.max(TOUCH_SLOP, Math.abs(dx)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx, dy }) => {
        if (Math.abs(dy) > Math.abs(dx)) latest.current?.onMove(dy)
      },
      onPanResponderRelease: (_, { dx, dy, vy }) => {
        if (Math.abs(dy) > Math.abs(dx)) latest.current?.onRelease(dy, vy)
        else latest.current?.onRelease(0, 0)
      },
      onPanResponderTerminate: () => latest.current?.onRelease(0, 0),
    }),
  )
  return (
    <View {...(pull && panHandlers)} style={pull && styles.pulled}>
      <View style={styles.strip}>
        <View style={[styles.bar, { backgroundColor: color }]} />
      </View>
      {children}
    </View>
  )
}

export const SHEET_HANDLE_HEIGHT = 24

const styles = StyleSheet.create({
  // Else a browser takes the finger for its own scrolling.
  pulled: { touchAction: 'none', cursor: 'grab' } as unknown as ViewStyle,
  strip: { height: SHEET_HANDLE_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 40, height: 5, borderRadius: radius.full },
})
