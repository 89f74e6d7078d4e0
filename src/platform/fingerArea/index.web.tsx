import { type PointerEvent, useRef } from 'react'
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import type { FingerAreaProps } from './types'

/** The browser's own events are enough here, and spare the page the gesture library. */
export function FingerArea({ isEnabled, onDown, onMove, style, onLayout }: FingerAreaProps) {
  const finger = useRef<number | null>(null)
  const move = ({ pointerId, nativeEvent }: PointerEvent) => {
    if (pointerId === finger.current) onMove(nativeEvent.offsetX, nativeEvent.offsetY)
  }
  const end = ({ pointerId }: PointerEvent) => {
    if (pointerId === finger.current) finger.current = null
  }
  const listeners = {
    onPointerDown(event: PointerEvent) {
      if (!isEnabled || finger.current !== null || event.button !== 0) return
      finger.current = event.pointerId
      // It is followed beyond the area's edge, too.
      event.currentTarget.setPointerCapture(event.pointerId)
      onDown()
      move(event)
    },
    onPointerMove: move,
    onPointerUp(event: PointerEvent) {
      move(event)
      end(event)
    },
    onPointerCancel: end,
  }
  return <View {...(listeners as unknown as ViewProps)} style={[styles.area, style]} onLayout={onLayout} />
}

const styles = StyleSheet.create({
  // A finger that writes must neither scroll the page nor select its text.
  area: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
})
