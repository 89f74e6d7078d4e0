import { type ComponentProps, useEffect } from 'react'
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { Circle } from 'react-native-svg'

const AnimatedCircle = Animated.createAnimatedComponent(Circle)

type FillingCircleProps = ComponentProps<typeof Circle> & { length: number; durationMs: number }

/** A line that is drawn once round. It tells the time, so it moves for everybody. */
export function FillingCircle({ length, durationMs, ...circle }: FillingCircleProps) {
  const progress = useSharedValue(0)
  useEffect(() => {
    progress.value = withTiming(1, {
      duration: durationMs,
      easing: Easing.linear,
      reduceMotion: ReduceMotion.Never,
    })
  }, [progress, durationMs])
  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - progress.value) }))
  return <AnimatedCircle {...circle} animatedProps={arc} strokeDasharray={length} />
}
