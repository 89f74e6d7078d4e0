import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BouncingDot } from './BouncingDot'

interface LoadingDotsProps {
  dotSize?: number
  gap?: number
  color?: string
  duration?: number
  style?: StyleProp<ViewStyle>
}

/** Three dots that bounce in turn. */
export function LoadingDots({
  dotSize = 10,
  gap = 6,
  color = '#E24F4C',
  duration = 400,
  style,
}: LoadingDotsProps) {
  return (
    <View style={[styles.row, style]}>
      {[0, 1, 2].map((place) => (
        <BouncingDot
          key={place}
          size={dotSize}
          gap={gap}
          color={color}
          duration={duration}
          delay={(place * duration) / 3}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
})
