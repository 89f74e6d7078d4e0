import { useMemo } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import type { FingerAreaProps } from './types'

/** Follows one finger from its first touch on. */
export function FingerArea({ isEnabled, onDown, onMove, ...view }: FingerAreaProps) {
  const pan = useMemo(() => {
    const move = ({ x, y }: { x: number; y: number }) => onMove(x, y)
    return Gesture.Pan()
      .runOnJS(true)
      .minDistance(0)
      .maxPointers(1)
      .enabled(isEnabled)
      .onBegin((event) => {
        onDown()
        move(event)
      })
      .onUpdate(move)
      .onEnd(move)
  }, [isEnabled, onDown, onMove])
  return (
    <GestureDetector gesture={pan}>
      <View {...view} />
    </GestureDetector>
  )
}
