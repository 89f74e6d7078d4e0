import { useEffect, useRef } from 'react'
import { Animated, Easing } from 'react-native'
import type { BouncingDotProps } from './bouncingDotProps'

/** One dot: it waits, rises and falls without end. */
export function BouncingDot({ size, gap, color, duration, delay }: BouncingDotProps) {
  const value = useRef(new Animated.Value(0)).current
  useEffect(() => {
    const move = (toValue: number, easing: (t: number) => number) =>
      Animated.timing(value, { toValue, duration, easing, useNativeDriver: true })
    const loop = Animated.loop(
      Animated.sequence([
        Animated.delay(delay),
        move(1, Easing.out(Easing.quad)),
        move(0, Easing.in(Easing.quad)),
      ]),
    )
    value.setValue(0)
    loop.start()
    return () => loop.stop()
  }, [value, duration, delay])
  return (
    <Animated.View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        marginHorizontal: gap / 2,
        backgroundColor: color,
        opacity: value.interpolate({ inputRange: [0, 1], outputRange: [0.4, 1] }),
        transform: [{ translateY: value.interpolate({ inputRange: [0, 1], outputRange: [0, -6] }) }],
      }}
    />
  )
}
