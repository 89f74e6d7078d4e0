import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { springy, unlessStill } from '../cardMotion'

const arrive = unlessStill({
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.85 }] },
    '55%': { opacity: 1 },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: '320ms',
  animationTimingFunction: springy,
})

/** A message that pops up where it was written. */
export function AnimatedBubble({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return <MovingView style={[styles.bubble, style, arrive]}>{children}</MovingView>
}

const TURN_MS = 980
const STAGGER_MS = 180
const GROW_MS = 280

const breathe = (place: number) => {
  const at = (ms: number) => `${(((place * STAGGER_MS + ms) / TURN_MS) * 100).toFixed(1)}%`
  const small = { transform: [{ scale: 0.6 }] }
  return unlessStill({
    animationName: {
      '0%': small,
      [at(0)]: small,
      [at(GROW_MS)]: { transform: [{ scale: 1 }] },
      [at(2 * GROW_MS)]: small,
      '100%': small,
    },
    animationDuration: `${TURN_MS}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  })
}
const DOTS = [0, 1, 2].map(breathe)

/** Somebody is writing. */
export function TypingIndicator({ color = '#666666' }: { color?: string }) {
  return (
    <View style={styles.dots}>
      {DOTS.map((breathing, place) => (
        <MovingView key={place} style={[styles.dot, { backgroundColor: color }, breathing]} />
      ))}
    </View>
  )
}

/** How a line sounds and what it means. */
export function MessageMeta({
  romanization = '',
  translation = '',
}: {
  romanization?: string
  translation?: string
}) {
  const roman = romanization.trim()
  const meaning = translation.trim()
  if (!roman && !meaning) return null
  return (
    <View style={styles.meta}>
      {!!roman && (
        <AppText variant="label" color="inkSoft" weight="regular" style={styles.roman}>
          {roman}
        </AppText>
      )}
      {!!roman && !!meaning && <View style={styles.divider} />}
      {!!meaning && (
        <AppText variant="label" color="inkSoft" weight="regular">
          {meaning}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bubble: { flexShrink: 1, paddingHorizontal: 14, paddingVertical: 10, borderRadius: 20 },
  dots: { height: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  meta: { marginTop: 3, gap: 3 },
  roman: { fontStyle: 'italic' },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: semanticColors.lineStrong },
})
