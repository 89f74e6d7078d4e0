import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { BouncingDotProps } from './bouncingDotProps'
import { prefersStillness } from './webMotion'

const bounces = new Map<string, ViewStyle>()

/** One turn of a dot as a style rule: the browser moves it, also while scripts load. */
function bounce(duration: number, delay: number): ViewStyle {
  const key = `${duration} ${delay}`
  const known = bounces.get(key)
  if (known) return known
  const turn = delay + 2 * duration
  const percent = (ms: number) => `${((ms / turn) * 100).toFixed(2)}%`
  const rest = { opacity: 0.4, transform: 'translateY(0px)' }
  const top = { opacity: 1, transform: prefersStillness() ? rest.transform : 'translateY(-6px)' }
  const { dot } = StyleSheet.create({
    dot: {
      animationDuration: `${turn}ms`,
      animationIterationCount: 'infinite',
      animationTimingFunction: 'ease-in-out',
      animationKeyframes: {
        '0%': rest,
        [percent(delay)]: rest,
        [percent(delay + duration)]: top,
        '100%': rest,
      },
    } as ViewStyle,
  })
  bounces.set(key, dot)
  return dot
}

export function BouncingDot({ size, gap, color, duration, delay }: BouncingDotProps) {
  return (
    <View
      style={[
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          marginHorizontal: gap / 2,
          backgroundColor: color,
        },
        bounce(duration, delay),
      ]}
    />
  )
}
