import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  Easing,
  useAnimatedProps,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Path } from 'react-native-svg'
import { easing, play } from '@/ui/keyframes'
import { semanticColors } from '@/ui/semanticColors'

const AnimatedPath = Animated.createAnimatedComponent(Path)

const CHECK = 'M4 12.5L9.5 18L20 6'
const CHECK_LENGTH = 24
const GLOW = '255, 93, 93'

/** A ring that flashes and flies outwards. */
const flash = (delayMs: number) =>
  play(
    {
      0: { opacity: 0, transform: [{ scale: 1 }], animationTimingFunction: easing.quadInOut },
      80: { opacity: 0.5, transform: [{ scale: 1.1 }], animationTimingFunction: easing.quadOut },
      480: { opacity: 0, transform: [{ scale: 1.4 }] },
    },
    delayMs,
  )

/** A light behind the circle that swells and goes out. */
const glow = (delayMs: number) =>
  play(
    {
      0: { boxShadow: `0px 0px 0px rgba(${GLOW}, 0)`, animationTimingFunction: easing.quadOut },
      300: { boxShadow: `0px 0px 12px rgba(${GLOW}, 0.6)`, animationTimingFunction: easing.quadIn },
      700: { boxShadow: `0px 0px 0px rgba(${GLOW}, 0)` },
    },
    delayMs,
  )

const fill = (delayMs: number) =>
  play({ 0: { opacity: 0, animationTimingFunction: easing.cubicOut }, 400: { opacity: 1 } }, delayMs)

export function CheckMark({ size, delayMs }: { size: number; delayMs?: number }) {
  const hidden = useSharedValue(delayMs === undefined ? 0 : CHECK_LENGTH)
  useEffect(() => {
    if (delayMs === undefined) return
    hidden.value = withDelay(delayMs, withTiming(0, { duration: 300, easing: Easing.out(Easing.quad) }))
  }, [hidden, delayMs])
  const stroke = useAnimatedProps(() => ({ strokeDashoffset: hidden.value }))
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <AnimatedPath
        animatedProps={stroke}
        d={CHECK}
        fill="none"
        stroke="white"
        strokeDasharray={[CHECK_LENGTH]}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={3.5}
      />
    </Svg>
  )
}

/** Today's day of the streak, being ticked off. */
export function AnimatedCheckCircle({ size, delayMs }: { size: number; delayMs: number }) {
  const isStill = useReducedMotion()
  const round = { width: size, height: size, borderRadius: size / 2 }
  const disc = [styles.layer, round, { backgroundColor: semanticColors.point }]
  return (
    <View style={[styles.middle, round, { backgroundColor: semanticColors.line }]}>
      {!isStill && <Animated.View style={[styles.layer, styles.ring, round, flash(delayMs + 350)]} />}
      <Animated.View style={[disc, !isStill && fill(delayMs)]} />
      {!isStill && <Animated.View style={[styles.layer, round, glow(delayMs + 350)]} />}
      <View>
        <CheckMark size={size * 0.53} delayMs={isStill ? undefined : delayMs + 450} />
      </View>
    </View>
  )
}

/** The picture of a character; on the day that unlocks it, it lights up. */
export function AnimatedMilestoneCircle({
  size,
  isToday,
  delayMs,
  children,
}: {
  size: number
  isToday: boolean
  delayMs: number
  children: ReactNode
}) {
  const isStill = useReducedMotion()
  const round = { width: size, height: size, borderRadius: size / 2 }
  if (!isToday || isStill) return <View style={[styles.middle, round]}>{children}</View>
  return (
    <View style={[styles.middle, round]}>
      <Animated.View style={[styles.layer, styles.ring, round, flash(delayMs)]} />
      <Animated.View style={[styles.layer, round, glow(delayMs)]} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute', top: 0, left: 0 },
  ring: { borderWidth: 2, borderColor: semanticColors.point },
})
