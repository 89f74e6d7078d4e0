import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { still } from '@/ui/moving'
import { motion } from '@/ui/tokens'

type Props = {
  children?: ReactNode
  /** Points that it comes up by. */
  rise?: number
  delayMs?: number
  style?: StyleProp<ViewStyle>
}

/** Fades in when it is first drawn. */
export function Appear({ children, rise = 0, delayMs = 0, style }: Props) {
  const [shown] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const duration = still ? 0 : rise ? motion.sheet : motion.quick
    const easing = Easing.out(Easing.cubic)
    const animation = Animated.timing(shown, {
      toValue: 1,
      delay: delayMs,
      duration,
      easing,
      useNativeDriver: true,
    })
    animation.start()
    return () => animation.stop()
  }, [shown, delayMs, rise])
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [rise, 0] })
  return (
    <Animated.View style={[style, { opacity: shown, transform: [{ translateY }] }]}>{children}</Animated.View>
  )
}
