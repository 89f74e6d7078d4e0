import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { easing, play } from '@/ui/keyframes'
import { MovingView, still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'

const CHECK = 'M4 12.5L9.5 18L20 6'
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

/** It is drawn from left to right, as a hand would. */
const draw = (size: number, delayMs: number) =>
  play({ 0: { width: 0, animationTimingFunction: easing.quadOut }, 300: { width: size } }, delayMs)

export function CheckMark({ size, delayMs }: { size: number; delayMs?: number }) {
  return (
    <MovingView style={[styles.drawn, { width: size }, delayMs !== undefined && draw(size, delayMs)]}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        <Path
          d={CHECK}
          fill="none"
          stroke="white"
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={3.5}
        />
      </Svg>
    </MovingView>
  )
}

/** Today's day of the streak, being ticked off. */
export function AnimatedCheckCircle({ size, delayMs }: { size: number; delayMs: number }) {
  const round = { width: size, height: size, borderRadius: size / 2 }
  const disc = [styles.layer, round, { backgroundColor: semanticColors.point }]
  return (
    <View style={[styles.middle, round, { backgroundColor: semanticColors.line }]}>
      {!still && <MovingView style={[styles.layer, styles.ring, round, flash(delayMs + 350)]} />}
      <MovingView style={[disc, !still && fill(delayMs)]} />
      {!still && <MovingView style={[styles.layer, round, glow(delayMs + 350)]} />}
      <View style={{ width: size * 0.53 }}>
        <CheckMark size={size * 0.53} delayMs={still ? undefined : delayMs + 450} />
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
  const round = { width: size, height: size, borderRadius: size / 2 }
  if (!isToday || still) return <View style={[styles.middle, round]}>{children}</View>
  return (
    <View style={[styles.middle, round]}>
      <MovingView style={[styles.layer, styles.ring, round, flash(delayMs)]} />
      <MovingView style={[styles.layer, round, glow(delayMs)]} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  drawn: { overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute', top: 0, left: 0 },
  ring: { borderWidth: 2, borderColor: semanticColors.point },
})
