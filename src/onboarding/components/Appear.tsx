import { useEffect, useRef } from 'react'
import { Animated, Easing } from 'react-native'
import { motion } from '@/ui/tokens'
import { type AppearProps, PAUSE_MS, RISE } from './appearing'

/** Fades in while it rises a little. It can be pressed from the first moment. */
export function Appear({ place = 0, style, ...rest }: AppearProps) {
  const progress = useRef(new Animated.Value(0)).current
  useEffect(() => {
    Animated.timing(progress, {
      toValue: 1,
      delay: place * PAUSE_MS,
      duration: motion.fade,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start()
  }, [progress, place])
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [RISE, 0] })
  return <Animated.View {...rest} style={[style, { opacity: progress, transform: [{ translateY }] }]} />
}
