import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Button, type ButtonProps } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'

/** The way on, below what scrolls. */
export function NextBar(props: ButtonProps) {
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, spacing.lg) }]}>
      <Button {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: spacing.md,
    paddingHorizontal: spacing.screen,
    borderTopWidth: 1,
    borderTopColor: semanticColors.line,
    backgroundColor: semanticColors.white,
  },
})
