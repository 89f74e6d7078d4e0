import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { Line } from 'react-native-svg'

/** Width of the strip that holds the dashed line and the dots. */
export const RAIL = 48

/** A piece of the dashed line that joins the items. */
export function Connector({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View aria-hidden style={[styles.rail, style ?? styles.piece]}>
      <Svg width={2} height="100%">
        <Line x1={1} x2={1} y1={0} y2="100%" stroke="#D1D5DB" strokeWidth={1.5} strokeDasharray="4 4" />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  rail: { width: RAIL, alignItems: 'center' },
  piece: { height: 24 },
})
