import Bell from 'lucide-react-native/icons/bell'
import { useRef } from 'react'
import { Animated, Easing, Pressable, StyleSheet } from 'react-native'
import { icon } from '@/ui/icons'
import { still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius } from '@/ui/tokens'

const BellIcon = icon(Bell)
const RING_MS = 1000
const SWINGS = [0, -18, 18, -14, 14, -8, 8, 0]

/** A bell that swings and sends out a ring when it is pressed. */
export function RingingBell({ label, onPress }: { label: string; onPress: () => void }) {
  const time = useRef(new Animated.Value(0)).current
  const at = <Value extends number | string>(inputRange: number[], outputRange: Value[]) =>
    time.interpolate({ inputRange, outputRange, extrapolate: 'clamp' })
  const ring = () => {
    onPress()
    if (still) return
    time.setValue(0)
    const motion = { toValue: RING_MS, duration: RING_MS, easing: Easing.linear, useNativeDriver: true }
    Animated.timing(time, motion).start()
  }
  const pulse = {
    opacity: at([0, 100, 500, RING_MS], [0, 0.5, 0.5, 0]),
    transform: [{ scale: at([0, 250, 600], [0.5, 1.9, 2.5]) }],
  }
  const rotate = at(
    SWINGS.map((_, turn) => turn * 60),
    SWINGS.map((degrees) => `${degrees}deg`),
  )
  const scale = at([0, 140, 240, 640, 820, RING_MS], [1, 1.26, 1.2, 1.2, 0.97, 1])
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={ring}
      style={styles.area}
      testID="btn-course-bell"
    >
      <Animated.View style={[styles.pulse, pulse]} />
      <Animated.View style={[styles.bell, { transform: [{ rotate }, { scale }] }]}>
        <BellIcon size={32} color={semanticColors.point} fill="#FFD1D6" />
      </Animated.View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  area: { alignSelf: 'center', width: 88, height: 88, alignItems: 'center', justifyContent: 'center' },
  pulse: {
    ...StyleSheet.absoluteFill,
    borderRadius: radius.full,
    backgroundColor: semanticColors.point,
    pointerEvents: 'none',
  },
  bell: {
    width: 72,
    height: 72,
    borderWidth: 2,
    borderColor: semanticColors.point,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: semanticColors.pointSoft,
  },
})
