import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { spacing } from './tokens'
import { useAppWindow } from './useAppWindow'

/** Two buttons side by side, or in a column for learners whose large letters would break their words. */
export function ButtonPair({ children }: { children: ReactNode }) {
  const isRow = useAppWindow().fontScale <= 1
  return (
    <View style={[styles.pair, isRow && styles.row]}>
      {Children.map(children, (button) => (
        <View style={isRow && styles.half}>{button}</View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  pair: { gap: spacing.md },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
})
