import { View, type ViewStyle } from 'react-native'
import type { BouncingDotProps } from './bouncingDotProps'

const rest = { opacity: 0.4, transform: [{ translateY: 0 }] }
const top = { opacity: 1, transform: [{ translateY: -6 }] }

/** The browser moves the dot itself, so it keeps moving while scripts load. */
export function BouncingDot({ size, gap, color, duration, delay }: BouncingDotProps) {
  const turn = delay + 2 * duration
  const percent = (ms: number) => `${((ms / turn) * 100).toFixed(2)}%`
  const motion = {
    animationDuration: `${turn}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
    animationKeyframes: {
      '0%': rest,
      [percent(delay)]: rest,
      [percent(delay + duration)]: top,
      '100%': rest,
    },
  }
  return (
    <View
      style={[
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          marginHorizontal: gap / 2,
          backgroundColor: color,
          opacity: 0.4,
        },
        motion as ViewStyle,
      ]}
    />
  )
}
