import { StyleSheet, View } from 'react-native'
import { MovingView, moving, still } from '@/ui/moving'

const START = -42
const MOVE_MS = 980
const REST_MS = 120

const at = (translateX: number) => ({ transform: [{ translateX }, { rotate: '16deg' }] })

const passing = (end: number) =>
  moving({
    animationName: {
      '0%': at(START),
      [`${Math.round((MOVE_MS / (MOVE_MS + REST_MS)) * 100)}%`]: at(end),
      '100%': at(end),
    },
    animationDuration: `${MOVE_MS + REST_MS}ms`,
    animationTimingFunction: 'ease-out',
    animationIterationCount: 'infinite',
  })
const passingShort = passing(120)
const passingLong = passing(150)

/** Light that runs over a word said well, again and again. */
export function HangulShine({ visible, isCompact }: { visible: boolean; isCompact: boolean }) {
  if (!visible || still) return null
  return (
    <View style={styles.window}>
      <MovingView style={[styles.band, isCompact ? passingShort : passingLong]} />
    </View>
  )
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  band: {
    position: 'absolute',
    top: -12,
    bottom: -12,
    width: 34,
    backgroundColor: 'rgba(255, 255, 255, 0.48)',
  },
})
