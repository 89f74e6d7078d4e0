import { StyleSheet } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { LONGEST_ATTEMPT_MS } from '../model/assessment'
import { FillingCircle } from './FillingCircle'

const FULL_AFTER_MS = LONGEST_ATTEMPT_MS - 500
const STROKE = 3

/** Fills once round while a recording goes on. */
export function RecordingRing({ side, color }: { side: number; color: string }) {
  const radius = (side - STROKE) / 2
  const length = 2 * Math.PI * radius
  const circle = { cx: side / 2, cy: side / 2, r: radius, strokeWidth: STROKE, fill: 'none' }
  return (
    <Svg width={side} height={side} style={[styles.ring]}>
      <Circle {...circle} stroke={`${color}33`} />
      <FillingCircle
        {...circle}
        stroke={color}
        strokeLinecap="round"
        length={length}
        durationMs={FULL_AFTER_MS}
        transform={`rotate(-90 ${side / 2} ${side / 2})`}
      />
    </Svg>
  )
}

const styles = StyleSheet.create({ ring: { position: 'absolute', pointerEvents: 'none' } })
