import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'

const START = -42
const MOVE_MS = 980
const REST_MS = 120

/** Light that runs over a word said well, again and again. */
export function HangulShine({ visible, isCompact }: { visible: boolean; isCompact: boolean }) {
  if (!visible) return null
  const at = (translateX: number) => ({ transform: [{ translateX }, { rotate: '16deg' }] })
  const end = at(isCompact ? 120 : 150)
  return (
    <View style={styles.window}>
      <Animated.View
        style={[
          styles.band,
          {
            animationName: {
              '0%': at(START),
              [`${Math.round((MOVE_MS / (MOVE_MS + REST_MS)) * 100)}%`]: end,
              '100%': end,
            },
            animationDuration: `${MOVE_MS + REST_MS}ms`,
            animationTimingFunction: 'ease-out',
            animationIterationCount: 'infinite',
          },
        ]}
      />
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
