import { type ComponentType, type ReactNode, useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, LinearGradient, Stop, Defs as SvgDefs } from 'react-native-svg'
import { AppText } from '@/ui/AppText'
import { zoomIn } from '@/ui/entrances'
import { MovingView } from '@/ui/moving'
import { radius } from '@/ui/tokens'
import { CORRECT_ANSWER_THRESHOLD } from '../types'

const Defs = SvgDefs as unknown as ComponentType<{ children: ReactNode }>
const SIDE = 120
const RADIUS = 54
const STROKE = 12
const LENGTH = 2 * Math.PI * RADIUS

function getBand(score: number): [string, string] {
  if (score >= CORRECT_ANSWER_THRESHOLD) return ['#10B981', '#34D399']
  return score >= 40 ? ['#FB923C', '#FBBF24'] : ['#EF4444', '#FB923C']
}

/** The score in a ring that it fills. */
export function PronunciationScoreDisplay({ pronScore }: { pronScore: number }) {
  const score = Math.round(pronScore)
  const [from, to] = getBand(score)
  // Colons would end the reference to the gradient.
  const gradient = `score-${useId().replaceAll(':', '')}`
  const circle = { cx: SIDE / 2, cy: SIDE / 2, r: RADIUS, strokeWidth: STROKE, fill: 'none' }
  return (
    <MovingView
      role="img"
      accessible
      accessibilityLabel={String(score)}
      style={[styles.ring, zoomIn]}
      testID="pronunciation-score"
    >
      <Svg width={SIDE} height={SIDE} style={[StyleSheet.absoluteFill]}>
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={from} />
            <Stop offset="1" stopColor={to} />
          </LinearGradient>
        </Defs>
        <Circle {...circle} stroke="rgba(255, 255, 255, 0.1)" />
        {score > 0 && (
          <Circle
            {...circle}
            stroke={`url(#${gradient})`}
            strokeLinecap="round"
            strokeDasharray={LENGTH}
            strokeDashoffset={LENGTH * (1 - score / 100)}
            transform={`rotate(-90 ${SIDE / 2} ${SIDE / 2})`}
          />
        )}
      </Svg>
      <View style={styles.disc}>
        <AppText weight="semibold" style={styles.number}>
          {score}
        </AppText>
      </View>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  ring: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: '#1C1C1E',
    boxShadow: '0px 10px 28px rgba(0, 0, 0, 0.45)',
  },
  disc: { width: 96, height: 96, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: 38, lineHeight: 48, color: '#FFFFFF' },
})
