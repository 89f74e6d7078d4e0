import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'

const GAP = spacing.md

/** Size of one of two tiles side by side. */
export function useTileSize(compact = false) {
  const { columnWidth } = useAppWindow()
  const room = columnWidth - 2 * spacing.screen
  const half = Math.floor((room - GAP) / 2)
  return compact ? { width: half } : { width: half, minHeight: room * 0.45 }
}

/** Answers in rows of two. */
export function OptionGrid({ children }: { children: ReactNode }) {
  return (
    <View role="radiogroup" style={styles.grid}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
})
