import { useEffect, useRef } from 'react'
import { Animated, Easing, type ViewProps } from 'react-native'
import { motion } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'

/** A panel that slides in from below when it is first shown. */
export function RisingPanel({ style, ...rest }: ViewProps) {
  const { height } = useAppWindow()
  const offset = useRef(new Animated.Value(height)).current
  useEffect(() => {
    Animated.timing(offset, {
      toValue: 0,
      duration: motion.sheet,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start()
  }, [offset])
  return <Animated.View {...rest} style={[style, { transform: [{ translateY: offset }] }]} />
}
