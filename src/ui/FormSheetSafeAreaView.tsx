import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

export interface FormSheetSafeAreaViewProps {
  children: ReactNode
  backgroundColor?: string
  /** The whole height of the sheet with the children at its bottom, or as high as they are. */
  sizing?: 'fill' | 'content'
}

export function FormSheetSafeAreaView({
  children,
  backgroundColor = '#FFFFFF',
  sizing = 'fill',
}: FormSheetSafeAreaViewProps) {
  const { bottom } = useSafeAreaInsets()
  return (
    <View
      style={[sizing === 'fill' ? styles.fill : styles.content, { backgroundColor, paddingBottom: bottom }]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'flex-end' },
  content: { width: '100%' },
})
