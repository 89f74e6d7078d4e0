import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LinearGradient } from './LinearGradient'

const COLORS = ['rgba(0, 0, 0, 0.6)', 'rgba(0, 0, 0, 0)']

/** Darkens the top of films and pictures, which are often pale, so that a white clock can be read. */
export function ClockShade() {
  const { top } = useSafeAreaInsets()
  return <LinearGradient colors={COLORS} style={[styles.shade, { height: 2 * top }]} />
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2, pointerEvents: 'none' },
})
