import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Circle } from 'react-native-svg'
import { LONGEST_ATTEMPT_MS } from '../model/assessment'

const AnimatedCircle = Animated.createAnimatedComponent(Circle)
const FULL_AFTER_MS = LONGEST_ATTEMPT_MS - 500
const STROKE = 3

/** Fills once round while a recording goes on. */
export function RecordingRing({ side, color }: { side: number; color: string }) {
  const radius = (side - STROKE) / 2
  const length = 2 * Math.PI * radius
  const progress = useSharedValue(0)
  useEffect(() => {
    progress.value = withTiming(1, {
      duration: FULL_AFTER_MS,
      easing: Easing.linear,
      reduceMotion: ReduceMotion.Never,
    })
  }, [progress])
  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - progress.value) }))
  const circle = { cx: side / 2, cy: side / 2, r: radius, strokeWidth: STROKE, fill: 'none' }
  return (
    <Svg width={side} height={side} style={[styles.ring]}>
      <Circle {...circle} stroke={`${color}33`} />
      <AnimatedCircle
        {...circle}
        animatedProps={arc}
        stroke={color}
        strokeLinecap="round"
        strokeDasharray={length}
        transform={`rotate(-90 ${side / 2} ${side / 2})`}
      />
    </Svg>
  )
}

const styles = StyleSheet.create({ ring: { position: 'absolute', pointerEvents: 'none' } })
