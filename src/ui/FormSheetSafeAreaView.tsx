import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

interface FormSheetSafeAreaViewProps {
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
  const isFilled = sizing === 'fill'
  // An iPhone adds the room of its home bar to a sheet that is as high as its content.
  const paddingBottom = isFilled || Platform.OS !== 'ios' ? bottom : 0
  return (
    <View style={[isFilled ? styles.fill : styles.content, { backgroundColor, paddingBottom }]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'flex-end' },
  content: { width: '100%', flexShrink: 1 },
})
