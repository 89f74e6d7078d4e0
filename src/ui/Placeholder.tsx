import { type DimensionValue, View } from 'react-native'
import { semanticColors } from './semanticColors'
import { radius } from './tokens'

/** A grey block that holds the place of something that is on its way. */
export function Placeholder({ width, height }: { width?: DimensionValue; height: number }) {
  return <View style={{ width, height, borderRadius: radius.md, backgroundColor: semanticColors.disabled }} />
}
