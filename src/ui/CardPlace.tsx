import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { spacing } from './tokens'

/** Holds a card in the middle of its layer. Where the window is too low for it, the card scrolls. */
export function CardPlace({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.place, style]}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.screen },
})
