import { useState } from 'react'
import { Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { play } from '@/ui/keyframes'
import { MovingView, still } from '@/ui/moving'
import { useAppWindow } from '@/ui/useAppWindow'

const COLORS = ['#FF5D5D', '#FFB1B1', '#FF9B9B', '#FFD700', '#FF85A2', '#FFA07A', '#87CEEB', '#98FB98']
const PIECES = Array.from({ length: 40 }, (_, place) => place)
const FRAMES = 24

const fall = Easing.bezier(0.25, 0.1, 0.25, 1)
const slowDown = Easing.out(Easing.quad)
const swing = Easing.inOut(Easing.quad)
const between = (from: number, to: number, part: number) => from + (to - from) * part
const clamp = (part: number) => Math.min(1, Math.max(0, part))

/** Its movements have different curves but share one transform, so the way is drawn frame by frame. */
function drawFlight(width: number, height: number): ViewStyle {
  const x0 = Math.random() * width - width / 2
  const x1 = x0 + (Math.random() - 0.5) * 150
  const delayMs = Math.random() * 400
  const durationMs = 2000 + Math.random() * 1000
  const bottom = 0.7 * height + Math.random() * 200
  const turns = 360 * (2 + Math.random() * 3)
  const frameAt = (part: number) => {
    const ms = part * durationMs
    const scale =
      ms < 200 ? between(1, 1.2, swing(ms / 200)) : between(1.2, 0.8, swing((ms - 200) / (durationMs - 200)))
    return {
      opacity: 1 - swing(clamp((part - 0.6) / 0.4)),
      transform: [
        { translateX: between(x0, x1, slowDown(part)) },
        { translateY: between(-20, bottom, fall(part)) },
        { rotate: `${between(0, turns, swing(part))}deg` },
        { scale },
      ],
    }
  }
  return play(
    Object.fromEntries(
      Array.from({ length: FRAMES + 1 }, (_, step) => [(step / FRAMES) * durationMs, frameAt(step / FRAMES)]),
    ),
    delayMs,
  )
}

/** For learners who have asked for stillness: the paper lies scattered along the upper edge. */
function drawRest(place: number, width: number): ViewStyle {
  const x = ((place + 0.5) / PIECES.length - 0.5) * width
  const reach = 24 + Math.abs(x / width) * 150
  return {
    transform: [
      { translateX: x },
      { translateY: ((place * 37) % 10) * (reach / 10) },
      { rotate: `${(place * 67) % 180}deg` },
    ],
  }
}

function drawShape(place: number): ViewStyle {
  const size = 6 + Math.random() * 8
  const isDot = Math.random() > 0.5
  return {
    width: size,
    height: isDot ? size : size * 2.5,
    borderRadius: isDot ? size : 2,
    backgroundColor: COLORS[place % COLORS.length],
  }
}

function ConfettiPiece({ place }: { place: number }) {
  const { width, height } = useAppWindow()
  const [shape] = useState(() => drawShape(place))
  const [flight] = useState(() => (still ? drawRest(place, width) : drawFlight(width, height)))
  return <MovingView style={[styles.piece, shape, flight]} />
}

/** One burst of coloured paper over the whole screen, which stays in use below it. */
export function ConfettiEffect() {
  return (
    <View aria-hidden style={styles.layer}>
      {PIECES.map((place) => (
        <ConfettiPiece key={place} place={place} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 100, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0, left: '50%' },
})
